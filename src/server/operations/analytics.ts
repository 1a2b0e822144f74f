/*
 * Describes the analytics reports for the polling cycle, and the switch that turns the service on
 * or off. Each report is a pair: a first request that carries the filters and returns a hash, and
 * a result query that is repeated with this hash until the status says it is ready. The options
 * tie the two together and name the store key, the loader, the action in takeUntil and the way new
 * rows meet the stored ones. The helpers at the top write the filters that the reports have in
 * common.
 */
import type { Dayjs } from 'dayjs';
import { BusinessAnalyticsActions } from '@/store/actionTypeIndex';
import texts from '@/texts/catalogue';
import { DateUtil, dateUnit } from '@/texts/DateUtil';
import {
  incomingMissedTimeLoader,
  incomingRecalls,
  missedCallsReasonsHistory,
  missedCallsReasonsLoader,
  outgoingQualityCallsLoader,
  switchBALoader,
  widgetIncomingRecalls,
} from '../loaders';
import type { CycleOptions, QueryOptions } from '../requestOptions';
import {
  bool,
  cycle,
  field,
  listOf,
  literal,
  mutation,
  num,
  query,
  str,
  type Written,
  word,
} from './document';
import {
  type AnalyticsRequest,
  ECallsWeekday,
  EPeriodGroup,
  type IncomingRecallsRequest,
  type MissedReasonsHistory,
  type MissedReasonsHistoryRequest,
  type MissedReasonsRequest,
  type MissedTimeRequest,
  type QualityCallsRequest,
} from './models';
import { OUTCOME_BY_FIELD } from './selections';

interface ResultRequest {
  product_id: string;
  hash: string;
}

/**
 * Strings are parsed first, so both kinds of date leave in the one format from the texts.
 */
const toPeriod = ({ start_date, end_date }: AnalyticsRequest) => {
  const toTime = (date: Dayjs | string) =>
    str(
      (typeof date === 'string' ? DateUtil.getDate(date) : date).format(
        texts.dateFormat.historyFilter.dateRange,
      ),
    );
  return { start_date: toTime(start_date), end_date: toTime(end_date) };
};

/**
 * Groups that aren't numbers are dropped, so ['12', 'x'] sends 12 alone, while lines go as they
 * are. The defaults stand in for undefined but not for null.
 */
const toNumbers = ({ lines = [], group_ids = [] }: AnalyticsRequest) => ({
  lines: listOf(str, lines),
  group_ids: listOf(str, group_ids.map(Number).filter(Number.isFinite)),
});

const ALL_WEEKDAYS = listOf(word, Object.values(ECallsWeekday));

/**
 * product_id comes already written, because the reports differ: outgoing quality calls take it as
 * a string, the others here as a number.
 */
const resultQuery = (name: string, product_id: Written, hash: string, selection: string) =>
  query(field(name, { product_id, hash }, selection));

/** Keeps the rows alone, without the outcome of the request for them. */
const replaceStored = (_stored: unknown, received: unknown) => received;

/**
 * The selection must keep status: the poll takes an answer without one for a failure and stops.
 */
export const outgoingQualityCallsCycleQuery = ({ product_id, hash }: ResultRequest) =>
  resultQuery(
    'outgoingQualityCallsResult',
    str(product_id),
    hash,
    `status data {
      quality_calls_qty quality_calls_percent low_quality_calls_qty low_quality_calls_percent
      missed_calls_qty missed_calls_percent
      list_by_date { date quality_calls_qty low_quality_calls_qty missed_calls_qty }
      list_members {
        name total_calls quality_calls_qty quality_calls_percent low_quality_calls_qty missed_calls_qty
      }
    }`,
  );

/**
 * byMembers changes nothing in the request, only the store key, so both variants can be kept side
 * by side. They share the loader and the action in takeUntil.
 */
export const outgoingQualityCallsCycleOptions = (request: QualityCallsRequest): CycleOptions => ({
  hashRequest: cycle('outgoingQualityCallsRequest', {
    product_id: str(request.product_id),
    ...toPeriod(request),
    call_duration: num(request.call_duration),
    ...toNumbers(request),
    unique_calls: bool(Boolean(request.unique_calls)),
  }),
  // The hash is found under the name of the first request, so this name and the one given to cycle
  // must change together. The same holds for the other reports.
  mapperRequest: ({ outgoingQualityCallsRequest }) =>
    outgoingQualityCallsCycleQuery({
      product_id: request.product_id,
      hash: outgoingQualityCallsRequest.hash,
    }),
  resultKey: 'outgoingQualityCallsResult',
  stateKey: request.byMembers ? 'outgoingQualityCallsDataByMembers' : 'outgoingQualityCallsData',
  loader: outgoingQualityCallsLoader,
  takeUntil: BusinessAnalyticsActions.StopOutgoingQualityCalls,
  dataMapper: replaceStored,
});

export const incomingMissedTimeCycleQuery = ({ product_id, hash }: ResultRequest) =>
  resultQuery(
    'incomingMissedTimeResult',
    num(product_id),
    hash,
    'status hash data { hour served_avg abandoned_avg total_calls_avg }',
  );

/**
 * The weekdays are sent in full, so the caller can't narrow them. A missing calls_voice_menu is
 * sent as false.
 */
export const incomingMissedTimeCycleOptions = (request: MissedTimeRequest): CycleOptions => ({
  hashRequest: cycle('incomingMissedTimeRequest', {
    product_id: num(request.product_id),
    ...toPeriod(request),
    ...toNumbers(request),
    calls_voice_menu: bool(Boolean(request.calls_voice_menu)),
    calls_weekday: ALL_WEEKDAYS,
  }),
  mapperRequest: ({ incomingMissedTimeRequest }) =>
    incomingMissedTimeCycleQuery({ product_id: request.product_id, hash: incomingMissedTimeRequest.hash }),
  resultKey: 'incomingMissedTimeResult',
  stateKey: 'incomingMissedTimeData',
  loader: incomingMissedTimeLoader,
  takeUntil: BusinessAnalyticsActions.StopIncomingMissedTime,
  dataMapper: replaceStored,
});

const MISS_STAGES = ['dial', 'ivr', 'group', 'member'];

/**
 * Repeats one selection for the four stages: 'count' becomes 'dial { count } ivr { count } group {
 * count } member { count }'.
 */
const byStage = (selection: string) => MISS_STAGES.map((stage) => `${stage} { ${selection} }`).join(' ');

/**
 * The stages sit directly in each period of the list, but under reasons in info, where the inner
 * list is called details.
 */
export const missedCallsReasonsCycleQuery = ({ product_id, hash }: ResultRequest) =>
  resultQuery(
    'missedCallsReasonsResult',
    num(product_id),
    hash,
    `status hash data {
      list { period period_count ${byStage('count reasons { code description count }')} }
      info { total_count reasons { ${byStage('count details { code description count }')} } }
    }`,
  );

/**
 * A period of one day is grouped by hour. For any other period period_group stays undefined, and
 * no grouping is chosen here.
 */
export const missedCallsReasonsCycleOptions = (request: MissedReasonsRequest): CycleOptions => ({
  hashRequest: cycle('missedCallsReasonsRequest', {
    product_id: num(request.product_id),
    ...toPeriod(request),
    ...toNumbers(request),
    period_group: request.period === dateUnit.day ? word(EPeriodGroup.HOUR) : undefined,
  }),
  mapperRequest: ({ missedCallsReasonsRequest }) =>
    missedCallsReasonsCycleQuery({ product_id: request.product_id, hash: missedCallsReasonsRequest.hash }),
  resultKey: 'missedCallsReasonsResult',
  stateKey: 'missedCallsReasonsData',
  loader: missedCallsReasonsLoader,
  takeUntil: BusinessAnalyticsActions.StopMissedCallsReasons,
  dataMapper: replaceStored,
});

/**
 * These pieces are shared by the levels of a call below, so a field added here is asked for at
 * each level that uses the piece.
 */
const LEG = 'call_type call_icon_type call_status_desc call_abonent_info call_start_time';
const DURATIONS = 'call_duration talk_duration dial_duration';
const END_REASON = 'call_end_reason { code description }';

/**
 * GraphQL has no recursive selections, so the nesting is written out: calls, their members and the
 * members of those. Anything deeper isn't asked for.
 */
export const missedCallsReasonsHistoryCycleQuery = ({ product_id, hash }: ResultRequest) =>
  resultQuery(
    'missedCallsReasonsHistoryResult',
    num(product_id),
    hash,
    `status hash data {
      total_count total_duration
      list {
        context_id icon_type context_type context_status external_number external_number_desc
        internal_number_desc caller_name context_start_time call_duration dial_duration talk_duration
        ${END_REASON}
        context_calls {
          ${LEG}
          members { ${LEG} members { ${LEG} ${END_REASON} ${DURATIONS} } ${DURATIONS} }
          ${END_REASON} ${DURATIONS}
        }
      }
    }`,
  );

/**
 * The one report here that is read in pages. Limit and offset belong to the first request, so each
 * page has its own hash and its own round of polling.
 */
export const missedCallsReasonsHistoryCycleOptions = (
  request: MissedReasonsHistoryRequest,
): CycleOptions => ({
  hashRequest: cycle('missedCallsReasonsHistoryRequest', {
    product_id: num(request.product_id),
    limit: num(request.limit),
    offset: num(request.offset),
    ...toPeriod(request),
    ...toNumbers(request),
    miss_category: word(request.miss_category),
    end_reason: literal(request.end_reason),
  }),
  mapperRequest: ({ missedCallsReasonsHistoryRequest }) =>
    missedCallsReasonsHistoryCycleQuery({
      product_id: request.product_id,
      hash: missedCallsReasonsHistoryRequest.hash,
    }),
  resultKey: 'missedCallsReasonsHistoryResult',
  stateKey: 'missedCallsReasonsHistoryData',
  loader: missedCallsReasonsHistory,
  takeUntil: BusinessAnalyticsActions.MissedCallsReasonsHistory,
  // An offset of exactly 0 starts the list anew; any other adds to it. With 20 rows stored, a page
  // of 20 at offset 20 makes 40, while the totals are those of the new page. Loading the same page
  // twice would repeat its rows.
  dataMapper: (stored: MissedReasonsHistory | undefined, page: MissedReasonsHistory) =>
    request.offset === 0 ? page : { ...page, list: [...(stored?.list ?? []), ...(page?.list ?? [])] },
});

/**
 * errorCode is selected here so that a failed report can be told by its own text. Without a known
 * code the general one is shown.
 */
export const incomingRecallsCycleQuery = ({ product_id, hash }: ResultRequest) =>
  resultQuery(
    'incomingRecallsResult',
    num(product_id),
    hash,
    `status errorCode data {
      date total recalled answered notanswered notcalled recalled_rate answered_rate notcalled_rate
      recall_avg
    }`,
  );

/**
 * Both checks are on unless the caller says false, since ?? replaces null and undefined but keeps
 * false.
 */
export const incomingRecallsRequestCycleOptions = (request: IncomingRecallsRequest): CycleOptions => ({
  hashRequest: cycle('incomingRecallsRequest', {
    product_id: num(request.product_id),
    ...toPeriod(request),
    ...toNumbers(request),
    check_voice_menu: bool(request.check_voice_menu ?? true),
    check_auto_recalls: bool(request.check_auto_recalls ?? true),
    weekdays: ALL_WEEKDAYS,
  }),
  // The widget differs in store key and loader, not in the query, so its figures don't overwrite
  // those of the full report. The action in takeUntil is the same for both.
  mapperRequest: ({ incomingRecallsRequest }) =>
    incomingRecallsCycleQuery({ product_id: request.product_id, hash: incomingRecallsRequest.hash }),
  resultKey: 'incomingRecallsResult',
  stateKey: request.isWidget ? 'widgetsWATSIncomingRecallsData' : 'incomingRecallsData',
  loader: request.isWidget ? widgetIncomingRecalls : incomingRecalls,
  takeUntil: BusinessAnalyticsActions.IncomingRecalls,
  dataMapper: replaceStored,
});

interface ServiceSwitch {
  productId: string;
  status: boolean;
}

/**
 * A plain mutation without a hash or polling: the answer brings the outcome and the new status of
 * the service at once.
 */
export const switchBAQuery = ({ productId, status }: ServiceSwitch) =>
  mutation(
    field(
      'switchBALite',
      { product_id: num(productId), status },
      `${OUTCOME_BY_FIELD} BALiteService { status }`,
    ),
  );

export const switchBAOptions = (change: ServiceSwitch): QueryOptions => ({
  query: switchBAQuery(change),
  resultKey: 'switchBALite',
  loader: switchBALoader,
  // The outcome is stored whole under the mutation's name, whatever was there before.
  dataMapper: (_state, { switchBALite }) => ({ switchBALite }),
});
