/*
 * Shows browser notes and remembers them in a set, so that closeNotes can close them together.
 * Without the browser's support or the user's permission, showNote does nothing.
 */
import type { PushMessage } from './push.types';

/** The browser's own notifications; some browsers have none. */
const Note: typeof Notification | undefined = globalThis.Notification;

/**
 * Where there are no notifications, undefined is compared, which gives false.
 */
export const askToShowNotes = async () => (await Note?.requestPermission()) === 'granted';

const notes = new Set<Notification>();

export const closeNotes = () => {
  for (const note of notes) note.close();
  notes.clear();
};

export function showNote({ title = '', body }: PushMessage, onOpened: () => void, isSilent = false) {
  if (Note?.permission !== 'granted') return;
  const note = new Note(title, { body, silent: isSilent });
  notes.add(note);
  note.onclick = () => {
    globalThis.focus();
    note.close();
    onOpened();
  };
}
