import dayjs from 'dayjs';
import { dateUnit } from '@/texts/DateUtil';
import type { DateRange } from './filter';

/** The instants of a period that ends today, or nothing for a unit that names no such period. */
export function getDateRangeByPeriod(
  unit?: dateUnit,
): Required<Pick<DateRange, 'fromDate' | 'toDate'>> | undefined {
  const now = dayjs();
  switch (unit) {
    case dateUnit.day:
      return { fromDate: now.startOf('day'), toDate: now.endOf('day') };
    case dateUnit.yesterday: {
      const yesterday = now.subtract(1, 'day');
      return { fromDate: yesterday.startOf('day'), toDate: yesterday.endOf('day') };
    }
    case dateUnit.week:
      return { fromDate: now.subtract(6, 'day').startOf('day'), toDate: now };
    case dateUnit.month:
      return { fromDate: now.subtract(29, 'day').startOf('day'), toDate: now };
    default:
      return undefined;
  }
}

/** Gives a range that holds its unit alone the instants of today's calendar. */
export const withDates = (range: DateRange): DateRange =>
  range.fromDate || range.toDate ? range : { ...range, ...getDateRangeByPeriod(range.unit) };

/** The same period as of now: "today" was another day when the list was last loaded. */
export const renewDates = (range?: DateRange): DateRange | undefined =>
  range && { ...range, ...getDateRangeByPeriod(range.unit) };
