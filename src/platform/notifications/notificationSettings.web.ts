import { askToShowNotes } from './webNotes';

/** No page may open the browser's settings, but every page may ask. */
export const NotificationSettingsOpener = {
  open: async (): Promise<void> => {
    await askToShowNotes();
  },
};
