import { ignoreElements, tap } from 'rxjs';
import {
  callRecordListCycleOptions,
  getSpeechToTextServiceStateQueryOptions,
  voiceMailListCycleOptions,
} from '@/server/operations/queryBuilderIndex';
import type { CycleOptions } from '@/server/requestOptions';
import { TrackPlayer } from '@/services/player/TrackPlayer';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { CallRecordListActions, FiltersActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import { toHistoryReport, withoutFullStatuses } from '../history/historyReport';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { type RootEpic, report, sendLatest } from '../requests/requestEpics';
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
      screen satisfies
        | IHistoryScreensNames.WidgetHistory
        | IHistoryScreensNames.WATSHistory
        | IHistoryScreensNames.UserHistory;
      return undefined;
  }
}

const SOUND_LISTS: readonly IHistoryScreensNames[] = [
  IHistoryScreensNames.CallRecordList,
  IHistoryScreensNames.VoiceMailList,
];

/** What plays may be missing in the list that comes. A further page takes nothing away. */
const stopPlayerEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(FiltersActions.SetFilters),
    tap(({ payload: { screen, isWidget, offset } }) => {
      if (!isWidget && !offset && SOUND_LISTS.includes(screen)) TrackPlayer.reset();
    }),
    ignoreElements(),
  );

const setFilterSuccessEpic = report(FiltersActions.SetFilters, ({ payload }, state) =>
  toListReport(payload.screen, state),
);

const getSpeechToTextServiceStateEpic = sendLatest(
  CallRecordListActions.GetSpeechToTextServiceState,
  ({ payload }) => getSpeechToTextServiceStateQueryOptions(payload),
);

export const filtersEpics = ofChosenProduct(
  stopPlayerEpic,
  setFilterSuccessEpic,
  getSpeechToTextServiceStateEpic,
);
