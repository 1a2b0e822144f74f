/*
 * Checks the two chart selectors on hand-made reports: how columns are named for each period, and
 * where a press on a segment of missed calls leads.
 */
import dayjs from 'dayjs';
import { afterEach, expect, it, vi } from 'vitest';
import { NavigationService } from '@/navigation/NavigationService';
import { stateWith } from '@/testing/stateWith';
import { getCallsChartData, getMissedChartData } from '../selectorIndex';

// Only one test fakes the clock, and restoring it here works even when that test fails.
afterEach(() => {
  vi.useRealTimers();
});

it.each([
  ['day', '09:00', 'понедельник, 05.02 09:00'],
  ['week', 'ПН', 'понедельник, 05.02'],
  ['month', '05.02', '05.02 понедельник'],
  ['year', undefined, undefined],
])('labels the columns of a %s', (period, title, tooltipTitle) => {
  const rows = [
    { period: '2024-02-05 09:00:00', inb_succ_cnt: 3, inb_fail_cnt: 1 },
    { period: '2024-02-05 10:00:00', inb_succ_cnt: 0, inb_fail_cnt: 2 },
  ];
  // Totals add up both rows: 3 + 0 accepted and 1 + 2 missed.
  const chart = getCallsChartData(
    stateWith({ calls: { callMonitoringResult: { data: rows }, filter: { period } } }),
  );

  expect(chart).toMatchObject({ totalSuccess: 3, totalMissed: 3 });
  // For a year there is no format, so `title` is undefined and so is the first column, while the
  // totals above still hold.
  expect(chart?.cols[0]).toEqual(
    title && { title, tooltipTitle, values: [3, 1], period: rows[0].period, index: 0 },
  );
  expect(chart?.period[0]).toBe(title);
});

it('opens the missed calls that a segment counts', () => {
  // A fixed clock makes the dates of the filter predictable: a week back from 5 February, today
  // included, starts on 30 January.
  vi.useFakeTimers({ now: new Date('2024-02-05T12:00:00') });
  const navigate = vi.spyOn(NavigationService, 'navigate').mockReturnValue();
  const rows = [1, 2].map((count) => ({
    period: '2024-02-05',
    success_callbacks_cnt: count,
    failed_callbacks_cnt: 0,
    no_callbacks_cnt: 10 * count,
  }));

  const chart = getMissedChartData(
    stateWith({ missed: { missedCallsResult: { data: rows }, filter: { period: 'week' } } }),
  );
  // The second segment counts 0 calls and still opens the history.
  chart?.values[1].onPress();

  // Sums over both rows: 1 + 2, 0 + 0 and 10 + 20, together 33.
  expect(chart).toMatchObject({ total: 33, values: [{ value: 3 }, { value: 0 }, { value: 30 }] });
  expect(navigate).toHaveBeenCalledExactlyOnceWith('WATSHistory', {
    title: 'Не дозвонились',
    filter: {
      statuses: ['INCOMING_FAILED_RECALL_FAILED'],
      dateRange: { fromDate: dayjs('2024-01-30'), toDate: dayjs('2024-02-05T12:00:00') },
    },
  });
});
