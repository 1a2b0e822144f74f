import { useEffect, useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useAndroidBackButton, useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { getCallbackServiceStatusLoader, ILoaderName, Loader, RequestState } from '@/server/loaders';
import { historyAC } from '@/store/actionCreatorIndex';
import { useOtherExchange } from '@/store/hooks/useOtherExchange';
import { getHistoryOnes, getIsBlocked, getProductId, selectRequestState } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { HistoryDetailView } from './HistoryDetailView';

const recallLoader = new Loader(ILoaderName.HistoryDetailRecall);

/** The call with the exchange that it belongs to. Both stay while the account is read again, and none is chosen. */
function useCall(id: string) {
  const found = useSelector(getHistoryOnes).get(id);
  const chosenId = useSelector(getProductId);
  const [known, setKnown] = useState({ id, call: found, productId: chosenId });
  if (known.id !== id || (!known.productId && chosenId)) {
    setKnown({ id, call: found, productId: chosenId });
  } else if (found && found !== known.call) setKnown({ ...known, call: found });
  return known;
}

/** One call in full: from the lists of calls as they hold it, from elsewhere asked for. */
export function HistoryDetail({ navigation, route }: ScreenProps<'HistoryDetail' | 'WATSHistoryDetail'>) {
  const { id, changeNeedUpdate } = route.params;
  const dispatch = useDispatch();
  const chosenId = useSelector(getProductId);
  const calls = useSelector(getHistoryOnes);
  const { call, productId } = useCall(id);
  const recallId = call?.recall_context_id;
  const callLoader = useMemo(() => new Loader(ILoaderName.HistoryDetailCall, { contextId: id }), [id]);
  const callState = useSelector(selectRequestState(callLoader.key));
  const recallState = useSelector(selectRequestState(recallLoader.key));
  const isBlocked = useSelector((state: RootState) => Boolean(call && getIsBlocked(state, call)));

  const load = useHandler((contextId: string, loader: Loader) => {
    if (productId) dispatch(historyAC.loadCallStart({ productId, contextId, loader }));
  });
  // A known call may have got its recording since, or somebody has called back.
  const loadCall = useHandler(() => load(id, callLoader));

  // biome-ignore lint/correctness/useExhaustiveDependencies: without an exchange nobody can be asked yet
  useEffect(loadCall, [loadCall, id, Boolean(productId)]);
  useEffect(() => {
    if (recallId) load(recallId, recallLoader);
  }, [load, recallId]);
  // Without an answer the call's menu only lacks one entry.
  useEffect(() => {
    if (!chosenId) return;
    dispatch(
      historyAC.getCallbackServiceStatusStart({
        productId: chosenId,
        loader: getCallbackServiceStatusLoader,
      }),
    );
  }, [dispatch, chosenId]);

  const goBack = () => {
    changeNeedUpdate?.(false);
    navigation.goBack();
  };
  useAndroidBackButton(goBack);
  useOtherExchange(() => navigation.goBack());

  return (
    <HistoryDetailView
      call={call}
      recall={recallId ? calls.get(recallId) : undefined}
      productId={productId}
      state={callState}
      isRecallLoading={Boolean(recallId) && recallState === RequestState.in_progress}
      isBlocked={isBlocked}
      onRetry={loadCall}
      goBack={goBack}
    />
  );
}

export const WATSHistoryDetail = HistoryDetail;
