/*
 * Checks the request arguments and the data mappers of the call history and missed-call analytics,
 * along with the captions of history periods. The options are built directly and no server is
 * involved: argumentsOf reads the arguments back from hashRequest, and dataMapper is called by
 * hand with stored data and a page. A fixed clock makes the relative dates repeatable.
 */
import dayjs from 'dayjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { argumentsOf } from '@/testing/argumentsOf';
import { IHistoryScreensNames, TCallStatus } from '@/texts/enumIndex';
import { missedCallsReasonsCycleOptions, missedCallsReasonsHistoryCycleOptions } from './analytics';
import { callsHistoryCycleOptions, getMemberHistoryCycleOptions } from './callHistory';
import { formatHistoryPeriod } from './formatHistoryPeriod';
import { type CallHistoryEntry, EMissCategory, type HistorySection } from './models';

// Months count from zero here, so the clock stands at 10:00 on 31 March 2024, local time. The last
// day of a long month also exercises the step back to a shorter one.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2024, 2, 31, 10) }));
afterEach(() => void vi.useRealTimers());

const request = {
  productId: '1',
  startDate: dayjs('2024-03-01 00:00:00'),
  endDate: dayjs('2024-03-02 10:15:00'),
  limit: 100,
  screen: IHistoryScreensNames.History,
};

/**
 * The cast lets a call consist of its id alone, which is the field that the joining of an
 * employee's pages compares.
 */
const call = (context_id: string) => ({ context_id }) as CallHistoryEntry;

/**
 * The fixed count of 9 makes it visible whether a joined section kept its stored total.
 */
const section = (period: string, ...ids: string[]): HistorySection => ({
  period,
  total_calls_count: 9,
  list: ids.map(call),
});

test('the history is asked only for what the filter holds', () => {
  // The request ends at 10:15, yet end_date is expected at 23:59:59. Empty filters must leave no
  // argument behind.
  const plain = { product_id: 1, limit: 100, offset: 0, start_date: '2024-03-01 00:00:00' };
  const none = { callStatuses: [], memberIds: [], searchString: '' };
  const end_date = '2024-03-02 23:59:59';
  expect(argumentsOf(callsHistoryCycleOptions({ ...request, ...none }).hashRequest)).toEqual({
    ...plain,
    end_date,
  });
  // The widget flag outranks the requested limit of 100 and gives 5. The member id becomes a
  // number, and the search loses its spaces, from '8 916 1' to '89161'.
  const filter = {
    callStatuses: [TCallStatus.INTERNAL],
    memberIds: ['7'],
    searchString: '8 916 1',
    isWidget: true,
  };
  expect(argumentsOf(callsHistoryCycleOptions({ ...request, ...filter }).hashRequest)).toEqual({
    ...plain,
    end_date,
    limit: 5,
    call_statuses: ['INTERNAL'],
    member_ids: [7],
    search_string: '89161',
  });
});

test('a day cut by the end of a page goes on in its section, and a first page replaces all', () => {
  const stored = [section('2024-03-02', 'a'), section('2024-03-01', 'b')];
  // The page reports a total of 1 for a day already stored with 9. The expected section holds 9,
  // so the stored total must win.
  const page = [{ ...section('2024-03-01', 'c'), total_calls_count: 1 }, section('2024-02-29', 'd')];
  const next = callsHistoryCycleOptions({ ...request, offset: 2 }).dataMapper?.(stored, page);
  expect(next).toEqual([stored[0], section('2024-03-01', 'b', 'c'), page[1]]);
  // The stored section must still have its single call, which shows that joining did not change it
  // in place.
  expect(stored[1]?.list).toHaveLength(1);
  // Without an offset the request is for a first page, so the stored days are dropped; a null page
  // then leaves an empty list.
  expect(callsHistoryCycleOptions(request).dataMapper?.(stored, page)).toEqual(page);
  expect(callsHistoryCycleOptions(request).dataMapper?.(stored, null)).toEqual([]);
  // A day whose list is null is dropped, and the rest of the page is kept.
  const withGap = [{ period: '2024-03-02', list: null }, ...page];
  expect(callsHistoryCycleOptions(request).dataMapper?.(stored, withGap)).toEqual(page);
});

test("an employee's last month ends today and becomes one list", () => {
  const options = getMemberHistoryCycleOptions({ productId: '1', memberId: ['42'] });
  // A month before 31 March would be 31 February, so dayjs settles on the last day of that month,
  // the 29th in 2024.
  expect(argumentsOf(options.hashRequest)).toMatchObject({
    start_date: '2024-02-29',
    end_date: '2024-03-31',
  });
  expect(options.dataMapper?.(undefined, [section('2', 'a'), section('1', 'b')])).toEqual({
    '42': [call('a'), call('b')],
  });

  // Somebody has called since the first page: its last call stands on the second one, too.
  const next = getMemberHistoryCycleOptions({ productId: '1', memberId: ['42'], offset: 2 });
  expect(argumentsOf(next.hashRequest)).toMatchObject({ offset: 2 });
  // The repeated 'b' is recognised by its context_id and dropped, while 'c' is added.
  expect(next.dataMapper?.({ '42': [call('a'), call('b')] }, [section('1', 'b', 'c')])).toEqual({
    '42': [call('a'), call('b'), call('c')],
  });
});

test.each([
  ['2024-03-31', 'Сегодня'],
  ['2024-03-30', 'Вчера'],
  ['2024-03-05', '05 марта'],
  ['2023-12-31', '31 декабря 2023'],
  ['', '—'],
])('%s is captioned %s', (period, caption) => {
  // Captions are relative to the fixed clock, so 31 March is today. The date in 2023 carries its
  // year, while 5 March 2024 does not.
  expect(formatHistoryPeriod(period)).toBe(caption);
});

test('analytics take whole days, real groups, and hours for one day alone', () => {
  const period = {
    product_id: '1',
    start_date: '01.03.2024',
    end_date: '02.03.2024',
    group_ids: ['7', 'none', '12'],
  };
  // The dates stay the same and the unit alone varies, so the presence of period_group depends on
  // the unit: HOUR for 'day', nothing for 'week'.
  const asked = (unit: string) =>
    argumentsOf(missedCallsReasonsCycleOptions({ ...period, period: unit }).hashRequest);
  expect(asked('day')).toEqual({
    product_id: 1,
    start_date: '2024-03-01 00:00:00',
    end_date: '2024-03-02 00:00:00',
    lines: [],
    group_ids: ['7', '12'],
    period_group: 'HOUR',
  });
  expect(asked('week')).not.toHaveProperty('period_group');
});

test('a further page of missed calls follows the stored ones', () => {
  const period = { product_id: '1', start_date: '01.03.2024', end_date: '02.03.2024' };
  const options = missedCallsReasonsHistoryCycleOptions({
    ...period,
    limit: 100,
    offset: 1,
    miss_category: EMissCategory.IVR,
    end_reason: 12,
  });
  // The totals are expected from the new page, not from the stored one, while the lists are joined
  // with the stored call first.
  const page = { total_count: 2, total_duration: 5, list: [call('b')] };
  expect(options.dataMapper?.({ total_count: 1, list: [call('a')] }, page)).toEqual({
    ...page,
    list: [call('a'), call('b')],
  });
});
