/*
 * Builds the options for loading call history in two steps: a first request returns a hash, and
 * mapperRequest puts that hash into the query for the result. dataMapper then merges the answer
 * with what is stored. The general history is kept as sections by day, an employee's calls as one
 * flat list under the member key, and single calls in a record by context id. The offset decides
 * whether a page of the first two replaces the stored calls or follows them.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { HistoryActions } from '@/store/actionTypeIndex';
import type { MemberCallsLoad } from '@/store/employees/actions';
import { historyLimits } from '@/store/history/limits';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import type { IHistoryScreensNames, TCallStatus } from '@/texts/enumIndex';
import { ILoaderName, Loader } from '../loaders';
import type { CycleOptions } from '../requestOptions';
import { cycle, field, ifGiven, listOf, num, query, selectionOf, str, word } from './document';
import type { CallHistoryEntry, CallLeg, HistorySection, MemberHistoryData } from './models';

/**
 * Keys are the fields to ask for, and a value lists the subfields, as for call_end_reason. The
 * satisfies clause makes the compiler demand every field of CallLeg but the two omitted, so a
 * field added to that type must be added here too.
 */
const LEG = {
  call_type: '',
  call_icon_type: '',
  call_status_desc: '',
  call_abonent_info: '',
  call_start_time: '',
  call_duration: '',
  talk_duration: '',
  dial_duration: '',
  call_record_blob_id: '',
  call_end_reason: 'code description',
  DirectionInbound: '',
  DirectionOutbound: '',
  ModeConversation: '',
  ModeListen: '',
  ModePrompt: '',
  ModeConference: '',
  ModeGroup: '',
  RecordInbound: '',
  RecordOutbound: '',
  BlindTransfer: '',
  ConsultTransfer: '',
  ClirAtBaseCall: '',
  ClirAtOutCall: '',
  OutboundDialing: '',
  Intercepted: '',
  IvrNotUsed: '',
} satisfies Record<keyof Omit<CallLeg, 'conference_id' | 'members'>, string>;

/**
 * Each of the context_calls asks for its members with the plain LEG, which has no members of its
 * own, so the nesting ends after one level. As with LEG, the compiler checks the keys against the
 * type.
 */
const CALL = selectionOf({
  context_id: '',
  icon_type: '',
  context_type: '',
  context_status: '',
  external_number: '',
  external_number_desc: '',
  internal_number_desc: '',
  context_start_time: '',
  talk_duration: '',
  context_cost: '',
  recall_context_id: '',
  context_init_type: '',
  caller_name: '',
  context_calls: selectionOf({ ...LEG, conference_id: '', members: selectionOf(LEG) }),
} satisfies Record<keyof CallHistoryEntry, string>);

export const callsHistoryQuery = ({ product_id, hash }: { product_id: string | number; hash: string }) =>
  query(
    field(
      'callsHistoryResult',
      { product_id, hash },
      `status errorCode data {
        list { ${CALL} } period total_calls_duration total_calls_cost total_calls_count
      }`,
    ),
  );

export const callsHistoryOneQuery = ({ hash, productId }: { hash: string; productId: string | number }) =>
  query(
    field('callsHistoryOneCallResult', { hash, product_id: productId }, `status errorCode data { ${CALL} }`),
  );

/**
 * A missing or zero offset means a first page. With isWidget set, limit is ignored and the result
 * is stored under the widget's key instead of screen.
 */
export interface CallsHistoryRequest {
  productId: string;
  startDate: Dayjs;
  endDate: Dayjs;
  memberIds?: string[];
  callStatuses?: TCallStatus[];
  searchString?: string;
  limit?: number;
  offset?: number;
  screen: IHistoryScreensNames;
  isWidget?: boolean;
}

const WIDGET_LIMIT = 5;

/** The server may know a day and fail to tell its calls: the others are shown all the same. */
const toSections = (page: HistorySection[] | null) => Object.values(page ?? {}).filter(({ list }) => list);

/** A day cut by the end of a page goes on in its section; its totals were whole from the start. */
const joinSections = (
  stored: readonly HistorySection[],
  page: readonly HistorySection[],
): HistorySection[] => {
  // Sections keep their stored order, because setting a key again does not move it in a Map; days
  // not seen before are added after them.
  const sections = new Map(stored.map((section) => [section.period, section]));
  for (const section of page) {
    // Both lists can be spread because toSections has already removed the days without one. The
    // new object keeps the stored section from being changed.
    const earlier = sections.get(section.period);
    sections.set(
      section.period,
      earlier ? { ...earlier, list: [...earlier.list, ...section.list] } : section,
    );
  }
  return [...sections.values()];
};

export const callsHistoryCycleOptions = (request: CallsHistoryRequest): CycleOptions => {
  const { productId, memberIds, callStatuses, searchString, limit, offset = 0, screen, isWidget } = request;
  // Takes in the whole last day: an end at 10:15 becomes 23:59:59. The same stretched date
  // replaces the original in previousFilter, so the remembered filter matches what was asked.
  const endDate = request.endDate.endOf('day');
  const toTime = (date: Dayjs) => str(date.format(texts.dateFormat.historyFilter.dateRange));
  return {
    hashRequest: cycle('callsHistoryRequest', {
      product_id: num(productId),
      limit: num(isWidget ? WIDGET_LIMIT : limit),
      offset: num(offset),
      call_statuses: callStatuses?.length ? listOf(word, callStatuses) : undefined,
      member_ids: memberIds?.length ? listOf(num, memberIds) : undefined,
      start_date: toTime(request.startDate),
      end_date: toTime(endDate),
      search_string: ifGiven((search: string) => str(search.replace(/\s/g, '')), searchString),
    }),
    // Runs once the first request has answered, since the result can be asked for only with the
    // hash it returned.
    mapperRequest: ({ callsHistoryRequest }) =>
      callsHistoryQuery({ product_id: productId, hash: callsHistoryRequest.hash }),
    resultKey: 'callsHistoryResult',
    stateKey: isWidget ? 'widgetsWATSCalls' : screen,
    loader: new Loader(isWidget ? ILoaderName.HistoryWidget : ILoaderName.History),
    // A list that closes stops its own request, not the dashboard's.
    takeUntil: isWidget ? undefined : HistoryActions.StopLoadHistoryFilter,
    extraData: { previousFilter: { ...request, endDate } },
    // For a first page the stored sections are ignored, so calls from an earlier filter cannot mix
    // with the new ones. A null page adds nothing.
    dataMapper: (stored: HistorySection[] | undefined, page: HistorySection[] | null) =>
      joinSections(offset === 0 ? [] : (stored ?? []), toSections(page)),
  };
};

/** The calls of one employee since a month ago, as one list that grows by pages. */
export const getMemberHistoryCycleOptions = ({
  productId,
  memberId,
  offset = 0,
}: MemberCallsLoad): CycleOptions => {
  // Several ids make one joint key: 7 and 12 give '7,12'. The order of the ids matters, as another
  // order makes another key.
  const memberKey = memberId.join(',');
  // The time is cut off because the range is sent as plain days. Going back a month from 31 March
  // gives 29 February in 2024, as dayjs stops at the last day of a shorter month.
  const today = dayjs().startOf('day');
  const toDay = (date: Dayjs) => str(date.format(DateUtil.BACK_FULL_DATE_FORMAT));
  return {
    hashRequest: cycle('callsHistoryRequest', {
      product_id: num(productId),
      start_date: toDay(today.subtract(1, 'month')),
      end_date: toDay(today),
      member_ids: listOf(num, memberId),
      limit: num(historyLimits.pageSize),
      offset: num(offset),
    }),
    mapperRequest: ({ callsHistoryRequest }) =>
      callsHistoryQuery({ product_id: productId, hash: callsHistoryRequest.hash }),
    resultKey: 'callsHistoryResult',
    stateKey: 'memberHistoryData',
    loader: new Loader(ILoaderName.History),
    takeUntil: HistoryActions.StopLoadHistoryFilter,
    dataMapper: (
      stored: MemberHistoryData['callsHistoryResult']['data'] | undefined,
      page: HistorySection[] | null,
    ) => {
      // Calls stored under another key are not picked up, so a further page for a new key starts
      // from an empty list.
      const earlier = offset > 0 ? (stored?.[memberKey] ?? []) : [];
      // Each call that has come since moves one of them to the next page.
      const known = new Set(earlier.map(({ context_id }) => context_id));
      // Days lose their borders here, and the calls keep the order of the page. If a and b are
      // stored and the page brings b and c, only c passes the filter.
      const calls = toSections(page)
        .flatMap(({ list }) => list)
        .filter(({ context_id }) => !known.has(context_id));
      // The returned object has this key alone; lists stored under other keys are not copied into
      // it.
      return { [memberKey]: [...earlier, ...calls] };
    },
  };
};

/** One call with all its legs, kept beside those opened before. */
export const callHistoryOneCycleOptions = ({
  productId,
  contextId,
  loader,
  takeUntil,
}: {
  productId: string;
  contextId: string;
  loader: Loader;
  takeUntil?: string;
}): CycleOptions => ({
  hashRequest: cycle('callsHistoryOneCallRequest', {
    product_id: num(productId),
    context_id: num(contextId),
  }),
  // The hash comes from callsHistoryOneCallRequest, so the name must match the one given to cycle
  // above.
  mapperRequest: ({ callsHistoryOneCallRequest }) =>
    callsHistoryOneQuery({ hash: callsHistoryOneCallRequest.hash, productId }),
  resultKey: 'callsHistoryOneCallResult',
  stateKey: 'historyOnes',
  loader,
  takeUntil,
  // The new call is spread in last, so opening the same call again replaces its earlier copy and
  // leaves the others alone.
  dataMapper: (stored: Record<string, CallHistoryEntry> | undefined, call: CallHistoryEntry) => ({
    ...stored,
    [contextId]: call,
  }),
});
