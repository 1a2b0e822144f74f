import { useRef } from 'react';
import { useSelector } from 'react-redux';
import { ToastService } from '@/components';
import { useChange } from '@/components/hooks';
import { isRequestStateLoading, type Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { useSend } from '@/store/hooks/useSend';
import { getProductId, selectRequestState } from '@/store/selectorIndex';

interface Options {
  loader: Loader;
  /** Of the request that tells what is in use and what is offered. */
  infoLoader: Loader;
  /** The chosen exchange has the plan or tariff already. */
  isInUse: boolean;
  /** Begins the request of the `infoLoader` among others. */
  readAgain: () => AnyAction[];
  onDone: () => void;
}

/** Switches to a plan or tariff, once a press, also when the screen was left and opened again before the answer. */
export function useSwitch({ loader, infoLoader, isInUse, readAgain, onDone }: Options) {
  const productId = useSelector(getProductId);
  const isRunning = isRequestStateLoading(useSelector(selectRequestState(loader.key)));
  const infoState = useSelector(selectRequestState(infoLoader.key));
  const failed = useRef<{ productId?: string; isTold: boolean }>(undefined);

  const { send, isSending } = useSend({
    loader,
    readAgain,
    onDone,
    onFailed: () => {
      failed.current = { productId, isTold: false };
    },
  });
  // Perhaps only the answer was lost: what is read afterwards tells whether the change was made.
  useChange(infoState, () => {
    const last = failed.current;
    if (!last || isRequestStateLoading(infoState)) return;
    if (isInUse && last.productId === productId) {
      failed.current = undefined;
      onDone();
    } else if (!last.isTold) {
      last.isTold = true;
      ToastService.getInstance().showError();
    }
  });

  return {
    infoState,
    isBusy: isSending || isRunning,
    switchTo: (action: AnyAction) => {
      if (isRunning) return;
      failed.current = undefined;
      send(action);
    },
  };
}
