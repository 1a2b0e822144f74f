import { useRef } from 'react';
import { useSelector } from 'react-redux';
import { ToastService } from '@/components';
import { useChange } from '@/components/hooks';
import { isRequestStateLoading, type Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { getProductId, selectRequestState } from '@/store/selectorIndex';
import { useSend } from '@/store/useSend';
import texts from '@/texts/catalogue';

interface Options {
  loader: Loader;
  /** The chosen exchange has the plan or tariff already. */
  isInUse: boolean;
  readAgain: () => AnyAction[];
  onDone: () => void;
}

/** Switches to a plan or tariff, once a press, also when the screen was left and opened again before the answer. */
export function useSwitch({ loader, isInUse, readAgain, onDone }: Options) {
  const productId = useSelector(getProductId);
  const isRunning = isRequestStateLoading(useSelector(selectRequestState(loader.key)));
  const last = useRef({ productId, hasFailed: false });

  const { send, isSending } = useSend({
    loader,
    readAgain,
    onDone,
    onFailed: () => {
      last.current.hasFailed = true;
      ToastService.getInstance().showError(texts.global.errorMessage);
    },
  });
  // Only the answer was lost: what is read afterwards tells that the change was made.
  useChange(isInUse, () => {
    if (isInUse && last.current.hasFailed && last.current.productId === productId) onDone();
  });

  return {
    isBusy: isSending || isRunning,
    switchTo: (action: AnyAction) => {
      if (isRunning) return;
      last.current = { productId, hasFailed: false };
      send(action);
    },
  };
}
