import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { isRequestStateError, productInfoLoader, RequestState } from '@/server/loaders';
import { productAC } from '@/store/actionCreatorIndex';
import { isSame } from '@/store/requests/layOver';
import { getCurrentProductInfo, getProductId, selectRequestState } from '@/store/selectorIndex';
import { useLoadInFront } from './useLoadInFront';

const getInfoState = selectRequestState(productInfoLoader.key);

interface Options {
  /** Of the card's own request. */
  requestState: RequestState;
  delay?: number;
  load: () => void;
}

/** Loads a card that can ask only once the exchange's services are known. Where those fail, the card fails too. */
export function useProductCard({ requestState, delay, load }: Options) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const productInfo = useSelector(getCurrentProductInfo);
  const infoState = useSelector(getInfoState);
  // Read again and still the same, it changes no card.
  const [known, setKnown] = useState(productInfo);
  if (productInfo && !isSame(known, productInfo)) setKnown(productInfo);
  const isAsked = useLoadInFront({ about: productInfo && known, delay, load });

  if (productId && !productInfo && isRequestStateError(infoState)) {
    return {
      requestState: RequestState.error,
      onRetry: () => dispatch(productAC.startLoadProductInfo({ productId, loader: productInfoLoader })),
    };
  }
  return { requestState: isAsked ? requestState : RequestState.in_progress, onRetry: load };
}
