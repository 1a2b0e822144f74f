import {
  callRecordListCycleOptions,
  getSpeechToTextServiceStateQueryOptions,
  voiceMailListCycleOptions,
} from '@/server/operations/queryBuilderIndex';
import type { CycleOptions } from '@/server/requestOptions';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { CallRecordListActions, FiltersActions } from '../actionTypeIndex';
import { toHistoryReport, withoutFullStatuses } from '../history/historyReport';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { report, sendLatest } from '../requestEpics';
import { getFilters } from '../selectorIndex';
import type { RootState } from '../state';

/** The report that fills a list, by the filter that the store now holds for it. */
function toListReport(screen: IHistoryScreensNames, state: RootState): CycleOptions | undefined {
  const filter = getFilters(state)[screen];
  const dateRange = filter?.isWidget ? filter.widgetDateRange : filter?.dateRange;
  switch (screen) {
    case IHistoryScreensNames.VoiceMailList:
      return voiceMailListCycleOptions({ ...filter, dateRange });
    case IHistoryScreensNames.CallRecordList:
      return callRecordListCycleOptions({ ...filter, dateRange });
    case IHistoryScreensNames.History:
      return toHistoryReport(withoutFullStatuses({ ...filter, dateRange, screen }), state);
    default:
      return undefined;
  }
}

const setFilterSuccessEpic = report(FiltersActions.SetFilters, ({ payload }, state) =>
  toListReport(payload.screen, state),
);

const getSpeechToTextServiceStateEpic = sendLatest(
  CallRecordListActions.GetSpeechToTextServiceState,
  ({ payload }) => getSpeechToTextServiceStateQueryOptions(payload),
);

export const filtersEpics = ofChosenProduct(setFilterSuccessEpic, getSpeechToTextServiceStateEpic);
