/*
 * Checks which dates, statuses and paging a history filter asks the server for. `ask` passes the
 * filter through `withoutFullStatuses` and `toHistoryReport` against a made-up state, then reads
 * the arguments back from the request's hash.
 */
import dayjs from 'dayjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { CallsHistoryData, Product } from '@/server/operations/models';
import { argumentsOf } from '@/testing/argumentsOf';
import { stateWith } from '@/testing/stateWith';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames, TCallStatus } from '@/texts/enumIndex';
import type { HistoryFilter } from './filter';
import { toHistoryReport, withoutFullStatuses } from './historyReport';

// Ten minutes past midnight sets the two ends apart: a start counted back in days keeps 00:10:00,
// while the end is the last second of its day.
beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2024-03-11T00:10:00') });
});
afterEach(() => {
  vi.useRealTimers();
});

const screen = IHistoryScreensNames.History;

/** What the server is asked for, by a product that keeps its calls for so many days. */
const ask = (filter: Partial<HistoryFilter>, days: number | null = 30, history?: CallsHistoryData) => {
  // A null limit arrives here as null, since the default of 30 replaces just undefined;
  // `toHistoryReport` then falls back to 180 days.
  const state = stateWith(
    { productInfo: { 1: { id: '1', calls_history_period_limit_days: days } }, History: history },
    { product: { product: { id: '1' } as Product } },
  );
  const report = toHistoryReport(withoutFullStatuses({ screen, ...filter }), state);
  return argumentsOf(report?.hashRequest ?? '');
};

// Thirty days before 11 March 2024 is 10 February, as that February has 29 days; 365 is cut to
// 180, which gives 13 September.
it.each([
  ['the days that the product keeps', 30, '2024-02-10 00:10:00'],
  ['half a year at most', 365, '2023-09-13 00:10:00'],
  ['half a year when nothing else is known', null, '2023-09-13 00:10:00'],
])('a filter without a period covers %s', (_, days, start_date) => {
  expect(ask({}, days)).toMatchObject({ start_date, end_date: '2024-03-11 23:59:59' });
});

it('a period that names its unit alone is that of today', () => {
  expect(ask({ dateRange: { unit: dateUnit.day } })).toMatchObject({
    start_date: '2024-03-11 00:00:00',
    end_date: '2024-03-11 23:59:59',
  });
});

it('a further page after midnight ends where the first one did', () => {
  const endDate = dayjs('2024-03-10').endOf('day');
  const loaded = { callsHistoryResult: { data: [] }, previousFilter: { endDate } };

  // A non-zero offset takes the end from `previousFilter`; an offset of 0 counts as a first page,
  // so the clock decides.
  expect(ask({ offset: 100 }, 30, loaded)).toMatchObject({ end_date: '2024-03-10 23:59:59', offset: 100 });
  expect(ask({ offset: 0 }, 30, loaded)).toMatchObject({ end_date: '2024-03-11 23:59:59' });
});

const all = Object.values(TCallStatus);

it.each([
  ['all statuses narrow nothing', { statuses: all }, undefined],
  ['six of seven do', { statuses: all.slice(1) }, all.slice(1)],
  ["the dashboard's list keeps its own", { statuses: all, isWidget: true }, all],
])('%s', (_, filter, expected) => {
  // A full choice is emptied beforehand, and an empty one leaves `call_statuses` out of the
  // request.
  expect(ask(filter).call_statuses).toEqual(expected);
});
