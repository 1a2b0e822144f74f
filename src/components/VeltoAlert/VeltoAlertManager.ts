import type { Store } from 'redux';
import { showAlert } from '@/platform/dialogs/dialogs';
import type { DialogButton } from '@/platform/dialogs/dialogs.types';
import { alertAC } from '@/store/actionCreatorIndex';
import type { AlertPayload } from '@/store/alert/AlertPayload';

let store: Pick<Store, 'dispatch'> | undefined;

/** Opens dialogs from anywhere. Before the store is known every call is silently ignored. */
export const VeltoAlertManager = {
  setStore: (value: Pick<Store, 'dispatch'>) => {
    store = value;
  },
  addAlert: (payload: AlertPayload) => {
    store?.dispatch(alertAC.addAlert(payload));
  },
  closeAllAlerts: () => {
    store?.dispatch(alertAC.closeAllAlerts());
  },
  /** The system's own dialog, past the queue. */
  openIOSNativeAlert: (
    title: string,
    message?: string,
    buttons?: DialogButton[],
    options?: { cancelable?: boolean },
  ) => showAlert({ title, message, buttons, isCancelable: options?.cancelable }),
};
