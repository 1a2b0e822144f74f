import type { PushMessage } from './push.types';

export interface LocalNotification extends PushMessage {
  /** Where the user sets the notification's sound in the system's settings. */
  channel: { id: string; name: string; hasSound: boolean };
}

export interface LocalNotifications {
  show: (notification: LocalNotification) => Promise<void>;
  /** Takes all that the system still lists, pushes too. */
  removeAll: () => Promise<void>;
  /** Tells which of them the user taps, and ends with the answer. */
  onOpened: (listener: (message: PushMessage) => void) => () => void;
}
