import { ToastService } from '@/components';
import { useChange } from '@/components/hooks';
import texts from '@/texts/catalogue';

const DURATION = 4000;

/** Without a word the user would wait for a code that was never sent. */
export const useFailedResend = (isFailed: boolean) =>
  useChange(isFailed, () => {
    if (isFailed) ToastService.getInstance().showError(texts.global.errorMessage, DURATION);
  });
