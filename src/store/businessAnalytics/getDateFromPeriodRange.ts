import dayjs from 'dayjs';
import { DateUtil, dateUnit } from '@/texts/DateUtil';
import type { BusinessAnalyticFilter } from '../filters/state';

/** The first and last day that the analytics reports cover, as the server writes days. */
export function getDateFromPeriodRange(
  period: dateUnit,
  { dateRange }: Pick<BusinessAnalyticFilter, 'dateRange'>,
  isMonth = false,
) {
  if (period === dateUnit.period && dateRange?.toDate) {
    // After a restart the range is made of texts.
    const toDay = (date?: Parameters<typeof dayjs>[0]) => dayjs(date).format(DateUtil.API_DATE_FORMAT);
    return { startDateFilter: toDay(dateRange.fromDate), endDateFilter: toDay(dateRange.toDate) };
  }
  const unit = period === dateUnit.period ? dateUnit.day : period;
  const dates = DateUtil.getParamsByFilterPeriod(isMonth ? dateUnit.month : unit);
  return { startDateFilter: dates?.startDate ?? '', endDateFilter: dates?.endDate ?? '' };
}
