import { useSelector } from 'react-redux';
import { isRequestStateLoading, isRequestStateSuccess, type Loader } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { selectRequestState } from '../selectorIndex';
import { useLoadDataByAction } from './useLoadDataByAction';

/** Reads a list that should have come with the exchange, if it hasn't. */
export function useMissingList(loader: Loader, read: () => AnyAction) {
  const known = useSelector(selectRequestState(loader.key));
  return useLoadDataByAction({
    dispatchFn: read,
    loader,
    loadOnStart: !isRequestStateSuccess(known) && !isRequestStateLoading(known),
    saveDataOnUnmount: true,
  });
}
