/*
 * Checks the dates of filter periods and the Russian date texts. The clock is faked around each
 * test, so "today" is whatever `setSystemTime` was given.
 */
import dayjs from 'dayjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DateUtil, type dateUnit } from './DateUtil';
import { getPlayerDateFormatted } from './format';

beforeEach(() => {
  vi.useFakeTimers();
});
// Runs after a failed test too, so a set date doesn't leak into the next one.
afterEach(() => {
  vi.useRealTimers();
});

// Today counts as a day: a week on 31.03 goes back 6 days to 25.03, a month 29 days to 02.03. The
// last row crosses 29 February, so 29 days before 01.03 is 01.02.
it.each<[string, dateUnit, string, string, string]>([
  ['2024-03-31T23:59', 'day', '31.03.2024', '31.03.2024', 'HOUR'],
  ['2024-03-31T12:00', 'week', '25.03.2024', '31.03.2024', 'DAY'],
  ['2024-03-31T12:00', 'twoWeek', '18.03.2024', '31.03.2024', 'DAY'],
  ['2024-03-31T00:00', 'month', '02.03.2024', '31.03.2024', 'DAY'],
  ['2025-01-02T00:01', 'week', '27.12.2024', '02.01.2025', 'DAY'],
  ['2024-03-01T12:00', 'month', '01.02.2024', '01.03.2024', 'DAY'],
])('on %s the period "%s" goes from %s to %s by %s', (now, unit, startDate, endDate, periodGroup) => {
  // A date-time without an offset is read as local time, so the expected days don't depend on the
  // machine's zone.
  vi.setSystemTime(new Date(now));
  expect(DateUtil.getParamsByFilterPeriod(unit)).toEqual({ startDate, endDate, periodGroup });
});

it('knows no dates for a period of the user', () => {
  expect(DateUtil.getParamsByFilterPeriod('period')).toBeUndefined();
});

it('reads and writes dates in Russian', () => {
  // `getTime` takes only the day from this clock; 15:45:30 must leave no seconds in 09:05:00.
  vi.setSystemTime(new Date('2024-02-29T15:45:30'));
  expect(DateUtil.getTime('09:05').format(DateUtil.BACK_FULL_DATE_TIME_FORMAT_S)).toBe('2024-02-29 09:05:00');
  expect(DateUtil.getDate('05.11.2023').format(DateUtil.BACK_FULL_DATE_FORMAT)).toBe('2023-11-05');
  expect(DateUtil.getFullDate(dayjs('2024-02-05'))).toBe('5 февраля 2024');
  expect(DateUtil.getDateStringShortMonth('2024-01-05')).toBe('5 Янв 2024');
  expect(getPlayerDateFormatted(dayjs('2024-02-05T04:07'))).toBe('Пн, 05.02.2024 в 04:07');
});
