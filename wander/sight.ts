import type { Named } from './byName';

/** Something that can be pressed or typed into. */
export interface Control {
  role: string;
  name: string;
  x: number;
  y: number;
  isField: boolean;
  isOff: boolean;
}

/** What a user has before him, told alike by a browser and by a phone. */
export interface Sight {
  /** The uppermost screen. */
  route: string;
  /** Changes with whatever the user would call another screen or another state of it. */
  state: string;
  controls: Control[];
  isEmpty: boolean;
  /** Something says that it is still loading. */
  isTurning: boolean;
  /** So many points stand beside the screen. */
  overflow: number;
}

/** What a walker needs of the thing that runs the application. Time passes only when it is told to. */
export interface Device {
  look: () => Promise<Sight>;
  press: (control: Control, times?: number) => Promise<void>;
  /** Replaces what the field holds. A final "\n" is the return key. */
  type: (field: Control, text: string) => Promise<void>;
  scroll: (distance: number) => Promise<void>;
  back: () => Promise<void>;
  /** Ends the application and starts it anew with what it has kept. */
  restart: () => Promise<void>;
  pass: (milliseconds: number) => Promise<void>;
  /** Opens a screen over the one that is shown. */
  openByName: (screen: Named) => Promise<void>;
  /** Whether an answer is still to come. */
  isWaiting: () => boolean;
  /** Exceptions and errors in the console so far. */
  errors: readonly string[];
}
