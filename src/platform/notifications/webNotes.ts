import type { PushMessage } from './push.types';

/** The browser's own notifications; some browsers have none. */
const Note: typeof Notification | undefined = globalThis.Notification;

export const askToShowNotes = async () => (await Note?.requestPermission()) === 'granted';

export function showNote({ title = '', body }: PushMessage, onOpened: () => void, isSilent = false) {
  if (Note?.permission !== 'granted') return;
  const note = new Note(title, { body, silent: isSilent });
  note.onclick = () => {
    globalThis.focus();
    note.close();
    onOpened();
  };
}
