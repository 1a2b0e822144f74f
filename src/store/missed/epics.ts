import { mergeMap } from 'rxjs';
import { missedCycleOptions } from '@/server/operations/queryBuilderIndex';
import { CallsActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import { startCallsReport } from '../calls/callsReport';
import type { RootEpic } from '../requests/requestEpics';

/** The missed calls follow the period of the chart beside them. */
export const missedFilterEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(CallsActions.SetCallsFilter),
    mergeMap(({ payload }) => startCallsReport(missedCycleOptions, state$.value, payload.period)),
  );
