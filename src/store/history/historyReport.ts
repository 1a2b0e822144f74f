import dayjs from 'dayjs';
import { callsHistoryCycleOptions } from '@/server/operations/queryBuilderIndex';
import type { CycleOptions } from '@/server/requestOptions';
import { getCurrentProductInfo, type HistoryScreen } from '../selectorIndex';
import type { RootState } from '../state';
import { withDates } from './dateRange';
import type { HistoryFilter } from './filter';
import { defaultChosenStatuses, historyLimits } from './limits';

/** All statuses chosen mean the same as none. The dashboard's list keeps its own choice. */
export const withoutFullStatuses = <Filter extends Pick<HistoryFilter, 'statuses' | 'isWidget'>>(
  filter: Filter,
): Filter =>
  filter.isWidget || (filter.statuses && filter.statuses.length < defaultChosenStatuses.length)
    ? filter
    : { ...filter, statuses: [] };

/** Later pages end where the first one did, also after midnight. */
function getEnd({ screen, offset, dateRange }: HistoryFilter, { graphAPI }: RootState) {
  if (dateRange?.toDate) return dateRange.toDate;
  const previous = offset ? graphAPI.data[screen as HistoryScreen]?.previousFilter : undefined;
  return (previous as HistoryRequest | undefined)?.endDate ?? dayjs();
}

type HistoryRequest = Parameters<typeof callsHistoryCycleOptions>[0];

/** The report that a filter asks for; none before the product and its services are known. */
export function toHistoryReport(given: HistoryFilter, state: RootState): CycleOptions | undefined {
  const productInfo = getCurrentProductInfo(state);
  if (!productInfo) return undefined;

  const filter = { ...given, dateRange: given.dateRange && withDates(given.dateRange) };
  const endDate = getEnd(filter, state);
  const { maxDayLimit, pageSize } = historyLimits;
  const days = Math.min(productInfo.calls_history_period_limit_days ?? maxDayLimit, maxDayLimit);
  const { isWidget, employees, statuses, searchString, limit, offset, screen } = filter;
  return callsHistoryCycleOptions({
    isWidget,
    productId: productInfo.id,
    startDate: filter.dateRange?.fromDate ?? endDate.subtract(days, 'day'),
    endDate,
    memberIds: employees,
    callStatuses: statuses,
    searchString,
    limit: limit || pageSize,
    offset,
    screen,
  });
}
