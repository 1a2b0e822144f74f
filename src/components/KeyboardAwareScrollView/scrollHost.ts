import { createContext } from 'react';

export interface ScrollHost {
  /** How far it is scrolled now. */
  getOffset: () => number;
  /** Calls back with its place on the page. */
  measure: (onMeasured: (top: number, height: number) => void) => void;
  /** Moves by as much as there is left of the way, at once, and tells how much that was. */
  scrollBy: (way: number) => number;
  /** While held it doesn't answer the finger. */
  hold: (isHeld: boolean) => void;
}

/** For what moves the scroll view it stands in: something that a finger drags along. */
export const ScrollHostContext = createContext<ScrollHost | undefined>(undefined);
