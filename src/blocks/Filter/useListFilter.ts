import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { callRecordListAC, filtersAC, historyAC, voiceMailAC } from '@/store/actionCreatorIndex';
import type { ListFilterChange } from '@/store/history/filter';
import { historyLimits } from '@/store/history/limits';
import { getHistoryFilterSelector, getProductId } from '@/store/selectorIndex';
import type { IHistoryScreensNames } from '@/texts/enumIndex';

export type FilterHost =
  | IHistoryScreensNames.History
  | IHistoryScreensNames.WATSHistory
  | IHistoryScreensNames.CallRecordList
  | IHistoryScreensNames.VoiceMailList;

/** What empties a list before it loads anew; lists of calls do so by themselves. */
const CLEARINGS = {
  History: undefined,
  WATSHistory: undefined,
  CallRecordList: callRecordListAC.clearCallRecordList,
  VoiceMailList: voiceMailAC.clearVoiceMailList,
} satisfies Record<FilterHost, unknown>;

/** Lists of records and messages, whose filters the store keeps apart from those of the calls. */
export const isRecordHost = (screen: FilterHost) => Boolean(CLEARINGS[screen]);

/** What a list shows, and a way to change a part of it, which loads the list anew. */
export function useListFilter(screen: FilterHost) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const filter: Partial<ListFilterChange> | undefined = useSelector(getHistoryFilterSelector(screen));

  const changeFilter = useHandler((change: Partial<ListFilterChange>) => {
    const next = { ...filter, ...change, screen, offset: 0 };
    const clear = CLEARINGS[screen];
    if (!clear) {
      dispatch(historyAC.setFilter({ ...next, limit: historyLimits.pageSize }));
      return;
    }
    dispatch(clear());
    dispatch(filtersAC.setFilters({ ...next, productId }));
  });

  return { filter, changeFilter };
}
