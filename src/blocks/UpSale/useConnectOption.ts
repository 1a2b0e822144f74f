import { useRef } from 'react';
import { useStore } from 'react-redux';
import { ToastService } from '@/components';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import type { Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { productAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import { getProduct, getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';

/** Reads an exchange anew, with all its options. One that isn't chosen any more is read when it is chosen. */
export const reloadProduct = (state: RootState, productId?: string): AnyAction[] => {
  const product = getProduct(state);
  return product && product.id === productId ? [productAC.setProduct(product)] : [];
};

interface Options {
  loader: Loader;
  /** Of a screen that closes when the option is connected. */
  navigation?: Pick<ScreenNavigation, 'goBack'>;
  onEnd?: (isConnected: boolean) => void;
  failedText?: string;
}

/** Buys a paid option, once a press. */
export function useConnectOption({
  loader,
  navigation,
  onEnd,
  failedText = texts.global.paidServiceError,
}: Options) {
  const { getState } = useStore<RootState>();
  const productId = useRef<string>(undefined);
  const { send, isSending } = useSend({
    loader,
    // A lost answer may have been a yes, too.
    readAgain: () => reloadProduct(getState(), productId.current),
    onDone: () => {
      onEnd?.(true);
      ToastService.getInstance().show(texts.global.paidServiceConfirm);
      navigation?.goBack();
    },
    onFailed: () => {
      onEnd?.(false);
      ToastService.getInstance().showError(failedText);
    },
  });

  const connect = (action: AnyAction) => {
    productId.current = getProductId(getState());
    send(action);
  };
  return { connect, isConnecting: isSending };
}
