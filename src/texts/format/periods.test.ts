/*
 * Checks the line that names a report's days, with the clock held at 3 June 2026.
 */
import dayjs from 'dayjs';
import { afterEach, expect, it, vi } from 'vitest';
import { calculateSubtitle } from '.';

afterEach(() => {
  vi.useRealTimers();
});

it.each([
  ['day', 'Сегодня, 3 июня'],
  ['week', 'Неделя, 28 мая — 3 июня'],
  ['month', 'Месяц, 5 мая — 3 июня'],
  ['period', 'Период, 1.02.26 — 14.03.26'],
  [7, ''],
])('tells the days of %s', (unit, text) => {
  // Months count from 0, so 5 is June. Timers other than Date stay real.
  vi.useFakeTimers({ now: new Date(2026, 5, 3, 12), toFake: ['Date'] });
  const range = { fromDate: dayjs('2026-02-01'), toDate: dayjs('2026-03-14') };
  expect(calculateSubtitle(unit, range)).toBe(text);
});
