import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import type { MonthWindow } from '@/server/operations/models';
import { DateUtil } from '@/texts/DateUtil';
import { capitalize } from '@/texts/format';

export interface Month {
  /** Its first day. */
  period: string;
  /** Such as "Май", or "Декабрь 2023" for another year. */
  dateFormatted: string;
}

/** The same for all days of a month. */
export const getMonthKey = (date: ConfigType): string =>
  dayjs(date).format(DateUtil.SHORT_YEAR_AND_MONTH_FORMAT);

/** The months of all pages asked for, the current one first, back to the one in which the account began. */
export function listMonths({ limit, offset }: MonthWindow, maxSearchDate?: Dayjs): Month[] {
  const current = dayjs().startOf('month');
  const months: Month[] = [];
  for (let ago = 0; ago < limit * (offset + 1); ago++) {
    const month = current.subtract(ago, 'month');
    if (maxSearchDate && month.isBefore(maxSearchDate)) break;
    const isThisYear = month.isSame(current, 'year');
    const format = isThisYear ? DateUtil.ONLY_MONTH_FORMAT : DateUtil.FULL_MONTH_AND_YEAR_FORMAT;
    months.push({
      period: month.format(DateUtil.BACK_FULL_DATE_FORMAT),
      dateFormatted: capitalize(month.format(format)),
    });
  }
  return months;
}
