/*
 * Shows notifications as browser notes; a click passes the message to whichever listener is set at
 * that moment, and to nobody while there is none.
 */
import type { LocalNotifications } from './localNotifications.types';
import type { PushMessage } from './push.types';
import { closeNotes, showNote } from './webNotes';

let listener: ((message: PushMessage) => void) | undefined;

export const localNotifications: LocalNotifications = {
  show: async ({ channel, ...message }) => showNote(message, () => listener?.(message), !channel.hasSound),
  removeAll: async () => closeNotes(),
  onOpened: (given) => {
    listener = given;
    return () => {
      listener = undefined;
    };
  },
};
