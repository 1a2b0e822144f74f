/*
 * Names today and yesterday in words and gives other days as dates, in one of two formats
 * depending on whether they fall in the current year.
 */
import dayjs, { type Dayjs } from 'dayjs';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';

/** The caption of one day's calls or records. */
export const formatHistoryPeriod = (period: Dayjs | Date | string): string => {
  const date = dayjs(period);
  const today = DateUtil.getNow();
  if (date.isSame(today, 'day')) {
    return texts.global.today;
  }
  // Going back a whole calendar day holds across the end of a year: on 1 January, 31 December is
  // yesterday.
  if (date.isSame(today.subtract(1, 'day'), 'day')) {
    return texts.global.yesterday;
  }
  return date.format(date.isSame(today, 'year') ? DateUtil.DAY_YEAR_FORMAT : DateUtil.DAY_MONTH_YEAR_FORMAT);
};
