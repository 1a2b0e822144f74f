import type { ShowAlert, SystemDialog } from '@/platform/dialogs/dialogs.types';

/** The system's dialogs that nobody has answered yet. */
export const openDialogs: SystemDialog[] = [];

export const showAlert: ShowAlert = (dialog) => {
  openDialogs.push(dialog);
};
