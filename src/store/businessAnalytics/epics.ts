/*
 * Starts the requests behind the business analytics screens. Actions with a finished request go
 * straight to its options through `report` or `sendLatest`. Those with a filter go through
 * `reportFiltered`: `toRequest` completes the filter from the current state, a mapper adds what
 * the particular report needs, and a `cycleStart` action carries the options on. `SetFilter` feeds
 * two of these epics, so one change of the filter renews two reports.
 */
import { combineEpics } from 'redux-observable';
import { mergeMap } from 'rxjs';
import type { AnalyticsRequest } from '@/server/operations/models';
import {
  incomingMissedTimeCycleOptions,
  incomingRecallsRequestCycleOptions,
  missedCallsReasonsCycleOptions,
  missedCallsReasonsHistoryCycleOptions,
  outgoingQualityCallsCycleOptions,
  switchBAOptions,
} from '@/server/operations/queryBuilderIndex';
import type { CycleOptions } from '@/server/requestOptions';
import { dateUnit } from '@/texts/DateUtil';
import { cycleAC } from '../actionCreatorIndex';
import { BusinessAnalyticsActions } from '../actionTypeIndex';
import { type ActionOfType, ofAction } from '../base/action';
import { initialFilters } from '../filters/state';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { type RootEpic, report, sendLatest } from '../requests/requestEpics';
import { getProductId } from '../selectorIndex';
import type { RootState } from '../state';
import { getDateFromPeriodRange } from './getDateFromPeriodRange';
import { getGroupsAndNumbers } from './getGroupsAndNumbers';

const SwitchBALiteEpic = sendLatest(BusinessAnalyticsActions.SwitchBALite, ({ payload }) =>
  switchBAOptions(payload),
);

const IncomingMissedTimeEpic = report(BusinessAnalyticsActions.IncomingMissedTime, ({ payload }) =>
  incomingMissedTimeCycleOptions(payload),
);

const IncomingRecallsRequestEpic = report(BusinessAnalyticsActions.IncomingRecalls, ({ payload }) =>
  incomingRecallsRequestCycleOptions(payload),
);

const MissedCallsReasonsEpic = report(BusinessAnalyticsActions.MissedCallsReasons, ({ payload }) =>
  missedCallsReasonsCycleOptions(payload),
);

const MissedCallsReasonsHistoryEpic = report(
  BusinessAnalyticsActions.MissedCallsReasonsHistory,
  ({ payload }) => missedCallsReasonsHistoryCycleOptions(payload),
);

const OutgoingQualityCallsEpic = report(BusinessAnalyticsActions.OutgoingQualityCalls, ({ payload }) =>
  outgoingQualityCallsCycleOptions(payload),
);

type Filtered =
  | BusinessAnalyticsActions.SetFilter
  | BusinessAnalyticsActions.GetMissedReasons
  | BusinessAnalyticsActions.GetQualityCalls
  | BusinessAnalyticsActions.GetRecalls
  | BusinessAnalyticsActions.GetQualityCallsByMembers;
/**
 * A union of full and partial filters, so code that takes it must expect any field to be missing
 * that one of them leaves optional.
 */
type Filter = ActionOfType<Filtered>['payload'];

/**
 * An empty choice means no restriction: orAll([], ['1', '2']) gives ['1', '2'], while orAll(['2'],
 * ['1', '2']) gives ['2'].
 */
const orAll = (chosen: string[] | undefined, all: string[]) => (chosen?.length ? chosen : all);

/** What a filter leaves open is asked for whole: all numbers, all groups, a month. */
function toRequest(filter: Filter, state: RootState, isMonth?: boolean): AnalyticsRequest | undefined {
  // With no product chosen there is nothing to ask about, and `reportFiltered` then emits nothing.
  const product_id = getProductId(state);
  if (!product_id) return undefined;
  // From here on the period is the one that getGroupsAndNumbers gives back, as a partial filter
  // may have none.
  const { numbers, groups, period } = getGroupsAndNumbers(state, filter.period);
  // `isMonth` widens a day to a month, but a range of the user's own with an end date still wins
  // over it.
  const { startDateFilter, endDateFilter } = getDateFromPeriodRange(period, filter, isMonth);
  return {
    product_id,
    start_date: startDateFilter,
    end_date: endDateFilter,
    lines: orAll(filter.numbers, numbers.numbers),
    group_ids: orAll(filter.group_ids, groups.numbers),
  };
}

/** Starts a report for each filter of a type. */
const reportFiltered =
  (
    type: Filtered,
    toOptions: (request: AnalyticsRequest, filter: Filter) => CycleOptions,
    isMonth?: boolean,
  ): RootEpic =>
  (action$, state$) =>
    action$.pipe(
      ofAction(type),
      mergeMap(({ payload }) => {
        // Read as the action arrives, when the reducers have already handled it, so the request
        // sees the state after the change.
        const request = toRequest(payload, state$.value, isMonth);
        // `ofProduct` is written last so that the options can't override it. The empty list makes
        // mergeMap emit no action.
        return request ? [cycleAC.cycleStart({ ...toOptions(request, payload), ofProduct: true })] : [];
      }),
    );

/**
 * `??` replaces only a missing duration, so a chosen 0 stays 0.
 */
const toQuality = (request: AnalyticsRequest, { call_duration, isUnique = false }: Filter) => ({
  ...request,
  call_duration: call_duration ?? initialFilters.BusinessAnalytic.call_duration,
  unique_calls: isUnique,
});

const QualityCallsMembersEpic = reportFiltered(
  BusinessAnalyticsActions.GetQualityCallsByMembers,
  (request, filter) => outgoingQualityCallsCycleOptions({ ...toQuality(request, filter), byMembers: true }),
);

/**
 * Shared by the filter and by the separate request for this report, so that a repeat after a
 * failure asks for the same thing in the same way.
 */
const toQualityOptions = (request: AnalyticsRequest, filter: Filter) =>
  outgoingQualityCallsCycleOptions(toQuality(request, filter));

const BusinessAnalyticsFilterEpic = reportFiltered(BusinessAnalyticsActions.SetFilter, toQualityOptions);

const QualityCallsEpic = reportFiltered(BusinessAnalyticsActions.GetQualityCalls, toQualityOptions);

/**
 * The default fills only the `period` field of the request; the dates were already worked out in
 * `toRequest`.
 */
const BusinessAnalyticsMissedFilterEpic = reportFiltered(
  BusinessAnalyticsActions.GetMissedReasons,
  (request, { period = dateUnit.month }) => missedCallsReasonsCycleOptions({ ...request, period }),
);

const toRecallOptions = (request: AnalyticsRequest) =>
  incomingRecallsRequestCycleOptions({ ...request, check_voice_menu: true, check_auto_recalls: true });

/**
 * The second listener to `SetFilter`. The final `true` is `isMonth`: with a filter set to a day,
 * the quality report asks for that day and this one for a month.
 */
const BusinessAnalyticsIncomingRecallsFilterEpic = reportFiltered(
  BusinessAnalyticsActions.SetFilter,
  toRecallOptions,
  true,
);

/**
 * Must pass the same `true` as the epic above, or a repeated report would cover other dates than
 * the first.
 */
const RecallsEpic = reportFiltered(BusinessAnalyticsActions.GetRecalls, toRecallOptions, true);

/**
 * Epics whose payload is already a finished request are wrapped in `ofChosenProduct`. The filtered
 * ones stay outside, as they take the product from the state and mark their options with
 * `ofProduct`. A new report belongs in the group that matches its payload.
 */
export const businessAnalyticsEpics = combineEpics(
  SwitchBALiteEpic,
  QualityCallsEpic,
  RecallsEpic,
  QualityCallsMembersEpic,
  BusinessAnalyticsFilterEpic,
  BusinessAnalyticsMissedFilterEpic,
  BusinessAnalyticsIncomingRecallsFilterEpic,
  ofChosenProduct(
    IncomingMissedTimeEpic,
    IncomingRecallsRequestEpic,
    MissedCallsReasonsEpic,
    MissedCallsReasonsHistoryEpic,
    OutgoingQualityCallsEpic,
  ),
);
