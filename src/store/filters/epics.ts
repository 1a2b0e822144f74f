/*
 * Turns a change of a list's filter into the report that fills the list, and stops the player when
 * a list with sound is loaded anew. Both hang on the same action but work independently. A
 * separate epic asks for the state of the speech-to-text service.
 */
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
import type { ListFilterChange } from '../history/filter';
import { toHistoryReport, withoutFullStatuses } from '../history/historyReport';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { type RootEpic, report, sendLatest } from '../requests/requestEpics';
import { getFilters } from '../selectorIndex';
import type { RootState } from '../state';

/** The report that fills a list, by the filter that the store now holds for it. A card of the home screen has its own. */
function toListReport(change: ListFilterChange, state: RootState): CycleOptions | undefined {
  const { screen, isWidget } = change;
  // A card's filter is taken from the action, since the reducer doesn't store it. Spreading a
  // filter that was never set gives an empty object, so the builders always get one.
  const filter = isWidget ? change : { ...getFilters(state)[screen] };
  switch (screen) {
    case IHistoryScreensNames.VoiceMailList:
      return voiceMailListCycleOptions(filter);
    case IHistoryScreensNames.CallRecordList:
      return callRecordListCycleOptions(filter);
    case IHistoryScreensNames.History:
      // The screen is put in explicitly, because a stored filter may lack it, as after a reset.
      return toHistoryReport(withoutFullStatuses({ ...filter, screen }), state);
    default:
      // Checked at compile time only: a new screen name that has neither a case above nor a place
      // here fails to compile.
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
      // An offset of 0 counts as the first page just like a missing one, so either stops the
      // player, while an offset of 20 lets it play on.
      if (!isWidget && !offset && SOUND_LISTS.includes(screen)) TrackPlayer.reset();
    }),
    ignoreElements(),
  );

const setFilterSuccessEpic = report(FiltersActions.SetFilters, ({ payload }, state) =>
  toListReport(payload, state),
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
