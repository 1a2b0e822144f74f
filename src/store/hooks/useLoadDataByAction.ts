import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { type Loader, RequestState } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { graphAPIAC } from '../actionCreatorIndex';
import { getLoadersRequestError, selectRequestState } from '../selectorIndex';
import type { RootState } from '../state';

interface Options {
  /** Gives the action that starts the request. */
  dispatchFn: () => AnyAction;
  loader: Loader;
  /** Loads as soon as the screen shows. */
  loadOnStart?: boolean;
  onSuccessLoad?: () => void;
  onFailureLoad?: (error: unknown) => void;
  /** Leaves the outcome to the next screen that reads the same loader. */
  saveDataOnUnmount?: boolean;
}

/** Lets a screen load something, follow how it goes and leave no trace of it when it closes. */
export function useLoadDataByAction({
  dispatchFn,
  loader,
  loadOnStart,
  onSuccessLoad,
  onFailureLoad,
  saveDataOnUnmount,
}: Options) {
  const dispatch = useDispatch();
  const requestState = useSelector(selectRequestState(loader.key));
  const requestError = useSelector((state: RootState) => getLoadersRequestError(state, loader.key));

  const loadData = useHandler(() => {
    dispatch(dispatchFn());
  });
  const start = useHandler(() => {
    if (loadOnStart) loadData();
  });
  const tell = useHandler((state: RequestState) => {
    if (state === RequestState.error) onFailureLoad?.(requestError);
    if (state === RequestState.success) onSuccessLoad?.();
  });
  const leave = useHandler(() => {
    const hasEnded = requestState === RequestState.success || requestState === RequestState.error;
    if (hasEnded && !saveDataOnUnmount) dispatch(graphAPIAC.loaderClear(loader));
  });

  // What an earlier screen left behind is no outcome of the load that starts now.
  const isStale = useRef(loadOnStart);
  useEffect(start, [start]);
  useEffect(() => {
    if (!isStale.current) tell(requestState);
    isStale.current = false;
  }, [tell, requestState]);
  useEffect(() => leave, [leave]);

  return {
    loadData,
    requestState,
    requestError,
    isLoading: requestState === RequestState.in_progress,
    isSuccess: requestState === RequestState.success,
  };
}
