import { useChange } from '@/components/hooks';
import { ToastService } from '@/components/ToastService';
import { RequestState } from '@/server/loaders';
import texts from '@/texts/catalogue';

const DURATION = 4000;

/** Without a word the user would wait for a code that was never sent. */
export const useFailedResend = (state: RequestState) =>
  useChange(state, () => {
    if (state !== RequestState.error) return;
    ToastService.getInstance().showError(texts.global.errorMessage, DURATION);
  });
