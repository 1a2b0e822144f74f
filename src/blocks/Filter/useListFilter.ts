import { useDispatch, useSelector } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { callRecordListAC, filtersAC, historyAC, voiceMailAC } from '@/store/actionCreatorIndex';
import type { ListFilterChange } from '@/store/history/filter';
import { historyLimits } from '@/store/history/limits';
import { getHistoryFilterSelector, getProductId } from '@/store/selectorIndex';
import { IHistoryScreensNames } from '@/texts/enumIndex';

export type FilterHost =
  | IHistoryScreensNames.History
  | IHistoryScreensNames.WATSHistory
  | IHistoryScreensNames.CallRecordList
  | IHistoryScreensNames.VoiceMailList;

/** Lists of records and messages, whose filters the store keeps apart from those of the calls. */
export const isRecordHost = (screen: FilterHost) =>
  screen === IHistoryScreensNames.CallRecordList || screen === IHistoryScreensNames.VoiceMailList;

/** What a list shows, and a way to change a part of it, which loads the list anew. */
export function useListFilter(screen: FilterHost) {
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const filter: Partial<ListFilterChange> | undefined = useSelector(getHistoryFilterSelector(screen));

  const changeFilter = useHandler((change: Partial<ListFilterChange>) => {
    const next = { ...filter, ...change, screen, offset: 0, isWidget: false };
    if (!isRecordHost(screen)) {
      dispatch(historyAC.setFilter({ ...next, limit: historyLimits.pageSize }));
      return;
    }
    dispatch(
      screen === IHistoryScreensNames.CallRecordList
        ? callRecordListAC.clearCallRecordList()
        : voiceMailAC.clearVoiceMailList(),
    );
    dispatch(filtersAC.setFilters({ ...next, productId }));
  });

  return { filter, changeFilter };
}
