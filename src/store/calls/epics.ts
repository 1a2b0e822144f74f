/*
 * Turns a chosen period into a report on calls, and a subscription into a link to the web cabinet.
 * Neither epic waits for an answer: the first only emits the start of a cycle, which the cycle
 * epic then runs.
 */
import { combineEpics } from 'redux-observable';
import { map, mergeMap } from 'rxjs';
import { callsCycleOptions } from '@/server/operations/queryBuilderIndex';
import { ConfigService } from '@/services/ConfigService';
import { dateUnit } from '@/texts/DateUtil';
import { appAC } from '../actionCreatorIndex';
import { CallsActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import type { RootEpic } from '../requests/requestEpics';
import type { ICallSubscriptionActions } from './actions';
import { startCallsReport } from './callsReport';

/**
 * The period is passed twice: as chosen, for the request, and with a month as fallback, for the
 * dates. A missing product gives an empty list, so nothing is emitted.
 */
const callsFilterEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(CallsActions.SetCallsFilter),
    mergeMap(({ payload: { period } }) =>
      startCallsReport(callsCycleOptions, state$.value, period, period || dateUnit.month),
    ),
  );

/**
 * The Record demands a page for each kind of subscription, so a new kind does not compile without
 * one.
 */
const CABINET_PAGES: Record<ICallSubscriptionActions, string> = {
  record: '&redirect_controller=call-recording&redirect_action=overview',
  callback: '&redirect_controller=members&redirect_action=grouped',
};

const subscribeCallEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(CallsActions.SubscribeCall),
    map(({ payload }) =>
      appAC.openLinkWithAuthorization(ConfigService.getEnvConfig().CLIENT_URL, CABINET_PAGES[payload]),
    ),
  );

export const callsEpics = combineEpics(callsFilterEpic, subscribeCallEpic);
