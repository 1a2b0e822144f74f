/*
 * Runs the history selectors on made-up states and checks both what they return and when they
 * return the same object again. `call`, `day` and `history` build the server's answer from the
 * inside out, and `stateWith` puts it into a state. The cases cover formatting and joining of
 * days, the filter and the last page, and the lookup of single calls. Identity matters here
 * because the lists rely on it to leave unchanged rows alone.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { ILoaderName, Loader } from '@/server/loaders';
import type { CallHistoryEntry, CallsHistoryData, HistorySection } from '@/server/operations/models';
import { stateWith } from '@/testing/stateWith';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { graphAPIAC, historyAC } from '../actionCreatorIndex';
import { rootReducer } from '../root/rootReducer';
import {
  getHistory,
  getHistoryFilter,
  getHistoryOnes,
  getHistoryPreviewCall,
  getIsAllHistoryLoaded,
} from '../selectorIndex';

/**
 * `fields` comes last, so a case can override the shared start time.
 */
const call = (context_id: string, fields: Partial<CallHistoryEntry> = {}): CallHistoryEntry => ({
  context_id,
  context_start_time: '2024-02-05 09:07:30',
  ...fields,
});

const day = (period: string, ...list: CallHistoryEntry[]): HistorySection => ({ period, list });

const history = (...data: HistorySection[]): CallsHistoryData => ({ callsHistoryResult: { data } });

/**
 * Reduces each section to its period followed by the ids of its calls, so that order and grouping
 * can be compared at once.
 */
const shown = (state: Parameters<typeof getHistory>[0]) =>
  getHistory(state)?.map(({ period, data }) => [period, ...data.map(({ context_id }) => context_id)]);

// Some cases set the clock; without this the fake time would leak into the next ones.
afterEach(() => {
  vi.useRealTimers();
});

describe('the list of calls', () => {
  // The cases share these call objects on purpose: formatted days are found again by the identity
  // of their first call, so equal copies would not do.
  const [first, second, third, fourth] = ['1', '2', '3', '4'].map((id) => call(id));
  const monday = day('2024-02-05', first);
  const sunday = day('2024-02-04', second, third);

  it('formats only what a further page brought', () => {
    const before = getHistory(stateWith({ History: history(monday, sunday) }));

    // The day is a new section object, yet it begins with the same `second`, which leads
    // `formatDay` to the mapper that already holds the first two calls.
    const grown = day(sunday.period, second, third, fourth);
    const after = getHistory(stateWith({ History: history(monday, grown, day('2024-02-03', call('5'))) }));

    expect(after?.map(({ data }) => data.length)).toEqual([1, 3, 1]);
    // The section object itself is unchanged, so its whole formatted result is reused.
    expect(after?.[0]).toBe(before?.[0]);
    expect(after?.[1].data[1]).toBe(before?.[1].data[1]);
    // The longer day must be a new array; growing the old one would change a list that is already
    // on screen.
    expect(before?.[1].data).toHaveLength(2);
  });

  it('shows what a shorter or another list holds, whatever was there before', () => {
    // Fills the mapper of the day that starts with `second`, so that the shorter lists below meet
    // remembered results.
    getHistory(stateWith({ History: history(monday, sunday) }));

    expect(shown(stateWith({ History: history(day(sunday.period, second)) }))).toEqual([['2024-02-04', '2']]);
    // Here `fourth` stands where `third` was: a result reused by position alone would show the
    // wrong call.
    expect(shown(stateWith({ History: history(day(sunday.period, second, fourth)) }))).toEqual([
      ['2024-02-04', '2', '4'],
    ]);
    expect(shown(stateWith({ History: null }))).toBeUndefined();
  });

  it('stays the same list when something else happens', () => {
    const state = stateWith({ History: history(monday) });
    const next = rootReducer(state, graphAPIAC.loaderStart({ loader: new Loader(ILoaderName.Costs) }));

    // Proves that the action did change the branch which the selector reads from; otherwise the
    // next check would pass without testing anything.
    expect(next.graphAPI).not.toBe(state.graphAPI);
    expect(getHistory(next)).toBe(getHistory(state));
  });

  it('joins what one page brings of one day in two pieces', () => {
    // The later piece joins the place of the first, because setting an existing key of a Map keeps
    // its position. Monday therefore stays ahead of Sunday.
    expect(shown(stateWith({ History: history(monday, sunday, day(monday.period, fourth)) }))).toEqual([
      ['2024-02-05', '1', '4'],
      ['2024-02-04', '2', '3'],
    ]);
  });

  it('calls today yesterday after midnight', () => {
    vi.useFakeTimers({ now: new Date('2024-02-05T23:59:00') });
    // Both states get the same history object, so the new label can come from nothing but the
    // changed day.
    const data = { History: history(monday) };
    expect(getHistory(stateWith(data))?.[0].formattedPeriod).toBe('Сегодня');

    vi.setSystemTime(new Date('2024-02-06T00:01:00'));
    expect(getHistory(stateWith(data))?.[0].formattedPeriod).toBe('Вчера');
  });
});

it('numbers the legs of a call with their members and writes its times', () => {
  // 36,000 seconds are exactly ten hours, which checks a two-digit hour and zero seconds.
  const leg = { call_start_time: '2024-02-05 09:07:35', talk_duration: 36_000 };
  // One `leg` object serves three times. The levels still differ, because they come from a counter
  // that runs through the call and not from the leg.
  const legs = [{ ...leg, members: [leg, leg] }, leg];
  const state = stateWith({
    History: history(
      day(
        '2024-02-05',
        call('1', { context_calls: legs, talk_duration: 3725, context_cost: 1234.5 }),
        call('2'),
      ),
    ),
  });

  const [withLegs, bare] = getHistory(state)?.[0].data ?? [];

  // The counter gives the first leg 1, its members 2 and 3, and the second leg 4, which is also
  // the total. The 3725 seconds split into 1 hour, 2 minutes and 5 seconds.
  expect(withLegs).toMatchObject({
    levels: 4,
    context_calls: [
      { level: 1, members: [{ level: 2 }, { level: 3 }] },
      { level: 4, members: undefined },
    ],
    formattedConextStartTime: '09:07',
    formattedTalkDuration: { hours: 1, hoursString: '01', minutesString: '02', secondsString: '05' },
    formattedContextCost: { beforeComma: '1\u00a0234', afterComma: '50' },
  });
  expect(withLegs.context_calls[1].formattedTalkDuration).toMatchObject({
    hoursString: '10',
    secondsString: '00',
  });
  // A call without legs, duration or cost still gets an empty list and a zero duration.
  expect(bare).toMatchObject({
    levels: 0,
    context_calls: [],
    formattedTalkDuration: { minutesString: '00' },
  });
});

describe('the filter of the calls', () => {
  const screen = IHistoryScreensNames.History;

  it('begins with the day on which it is read', () => {
    vi.useFakeTimers({ now: new Date('2024-02-05T12:00:00') });
    const state = stateWith({});
    expect(getHistoryFilter(state)?.dateRange?.fromDate?.format('DD.MM HH:mm')).toBe('05.02 00:00');

    vi.setSystemTime(new Date('2024-02-06T12:00:00'));
    // The copy is a new root object, so an answer remembered for the earlier state cannot be
    // returned in its place.
    expect(getHistoryFilter({ ...state })?.dateRange?.toDate?.format('DD.MM HH:mm')).toBe('06.02 23:59');
  });

  // An offset of 2 and a limit of 2 ask for calls up to the fourth: three loaded fall short of it,
  // four do not.
  it.each([
    ['a short page is the last', 3, { offset: 2, limit: 2 }, true],
    ['a full page may be followed', 4, { offset: 2, limit: 2 }, false],
    ['nothing is known without a page size', 1, {}, false],
  ])('%s', (_, loaded, page, isAll) => {
    // The calls are spread over two days, so the count has to add up the sections. With one call
    // the second day is empty.
    const calls = Array.from({ length: loaded }, (_call, index) => call(String(index)));
    const data = {
      History: history(day('2024-02-05', ...calls.slice(0, 1)), day('2024-02-04', ...calls.slice(1))),
    };
    // The reducer stores this payload as the screen's filter, which is where the selector finds
    // the offset and the limit.
    const state = rootReducer(stateWith(data), historyAC.setFilterSuccess({ screen, ...page }));

    expect(getIsAllHistoryLoaded(state)).toBe(isAll);
  });
});

// Call 2 is in both places with different names, 3 was asked for but came back null, and 4 is
// nowhere.
it('finds a call among the loaded ones, better one that was asked for by itself', () => {
  const previewOf = (contextId: string) => ({
    ...stateWith({}).history,
    historyPreview: {
      productId: '7',
      contextId,
      loader: new Loader(ILoaderName.HistoryDetailPreview),
      takeUntil: 'CloseHistoryPreview',
    },
  });
  const data = {
    History: history(day('2024-02-05', call('1'), call('2', { caller_name: 'Список' }))),
    historyOnes: {
      callsHistoryOneCallResult: { data: { 2: call('2', { caller_name: 'Отдельно' }), 3: null as never } },
    },
  };

  const calls = getHistoryOnes(stateWith(data));

  expect(['1', '2', '3', '4'].map((id) => calls.get(id)?.context_id)).toEqual([
    '1',
    '2',
    undefined,
    undefined,
  ]);
  expect(calls.get('2')?.caller_name).toBe('Отдельно');
  expect(getHistoryPreviewCall(stateWith(data, { history: previewOf('1') }))).toMatchObject({
    context_id: '1',
  });
  // A preview may be open before its call is loaded; the answer is then undefined, just as with no
  // preview at all.
  expect(getHistoryPreviewCall(stateWith(data, { history: previewOf('4') }))).toBeUndefined();
  expect(getHistoryPreviewCall(stateWith(data))).toBeUndefined();
});
