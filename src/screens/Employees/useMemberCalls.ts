import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useChange } from '@/components/hooks';
import { ILoaderName, isRequestStateLoading, Loader, RequestState } from '@/server/loaders';
import { employeesAC } from '@/store/actionCreatorIndex';
import { historyLimits } from '@/store/history/limits';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { getMemberHistoryData, getProductId } from '@/store/selectorIndex';

/** An employee's calls of the last month, the newest first. */
export function useMemberCalls(memberId: string) {
  const productId = useSelector(getProductId) ?? '';
  const dispatch = useDispatch();
  const held = useSelector(getMemberHistoryData);
  const calls = held?.callsHistoryResult?.data?.[memberId];
  const { loadData, requestState } = useLoadDataByAction({
    dispatchFn: () => employeesAC.getMemberHistory({ productId, memberId: [memberId] }),
    // The lists of calls turn the same loader, and read it when one comes back to them.
    loader: new Loader(ILoaderName.History),
    loadOnStart: true,
    saveDataOnUnmount: true,
  });
  const [hasEnded, setHasEnded] = useState(false);
  useChange(requestState, (previous) => setHasEnded(isRequestStateLoading(previous)));

  const getState = () => {
    if (calls) return RequestState.success;
    // A list of calls that was left can end this request too: without an answer.
    return hasEnded && !isRequestStateLoading(requestState) ? RequestState.error : RequestState.in_progress;
  };
  const loadMore = () =>
    dispatch(employeesAC.getMemberHistory({ productId, memberId: [memberId], offset: calls?.length }));

  return {
    calls,
    state: getState(),
    load: calls ? loadMore : loadData,
    loadMore,
    moreState: requestState,
    hasMore: Boolean(held?.isLastNotEmpty) && Number(calls?.length) >= historyLimits.pageSize,
  };
}
