import { showAlert } from '@/platform/dialogs/dialogs';
import texts from '@/texts/catalogue';

interface Failure {
  error?: { message?: string };
  retryFunc?: () => void;
  /** It has been read. */
  onClose?: () => void;
}

/** Tells a failure that has no screen of its own to show it. */
export const ErrorHandler = {
  alert: ({ error, retryFunc, onClose }: Failure = {}) => {
    const { error: title, errorMessage, ok, retry } = texts.global;
    const buttons = retryFunc ? [{ text: ok }, { text: retry, onPress: retryFunc }] : [{ text: ok }];
    showAlert({ title, message: error ? error.message : errorMessage, buttons, onClose });
  },
};
