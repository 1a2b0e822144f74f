/*
 * Builds the heading of a report from a period's name and its first and last day, counted back
 * from today or taken from the given range.
 */
import dayjs, { type Dayjs } from 'dayjs';
import texts from '../catalogue';
import { DateUtil } from '../DateUtil';
import { capitalize } from './words';

const { today, week, month, period } = texts.periods;

const LABELS: Partial<Record<string, string>> = { day: today, week, month, period };
/** How many days before today a period begins. */
const DAYS_BEFORE: Partial<Record<string, number>> = { day: 0, week: 6, month: 29 };

const toDay = (date: Dayjs) => date.format(DateUtil.FULL_DAY_AND_MONTH_FORMAT);

/** What a report covers: "Неделя, 11 июня — 17 июня". */
export function calculateSubtitle(unit: unknown, range?: { fromDate?: Dayjs; toDate?: Dayjs }): string {
  // Anything but a known name gives an empty text.
  const label = typeof unit === 'string' && LABELS[unit];
  if (!label) return '';
  const now = dayjs();
  const days = DAYS_BEFORE[unit];
  // Compared with undefined because 0 is a valid count: "day" shows today alone, as its false
  // first end is filtered out.
  const ends =
    days === undefined
      ? [range?.fromDate, range?.toDate].map((date) => date?.format('D.MM.YY'))
      : [days > 0 && toDay(now.subtract(days, 'day')), toDay(now)];
  // Missing ends are dropped, so a period without dates shows just its label.
  return [capitalize(label), ends.filter(Boolean).join(' — ')].filter(Boolean).join(', ');
}
