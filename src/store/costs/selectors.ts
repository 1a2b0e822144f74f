import { createSelector } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import type { CostRow } from '@/server/operations/models';
import { DateUtil } from '@/texts/DateUtil';
import { addAmounts } from '@/texts/format';
import { getAccount } from '../account/selectors';
import { getToday } from '../base/today';
import type { RootState } from '../state';
import { getMonthKey, listMonths, type Month } from './months';

interface CostSums {
  total: number;
  callsSum: number;
  servicesSum: number;
}

/** The costs of one month or day. */
export interface FormattedCost extends CostRow, CostSums {
  dateFormatted: string;
}

/** One month of the list; a month without costs has no amounts of the server. */
export interface CostSection
  extends Month,
    CostSums,
    Partial<Pick<CostRow, 'calls_expenses' | 'services_expenses' | 'currency'>> {
  /** By days; none until the month was opened. */
  costs?: FormattedCost[];
}

const formatCost = (row: CostRow): FormattedCost => ({
  ...row,
  total: addAmounts(row.calls_expenses, row.services_expenses),
  callsSum: Number(row.calls_expenses),
  servicesSum: Number(row.services_expenses),
  dateFormatted: dayjs(row.period).format(DateUtil.FULL_DAY_AND_MONTH_FORMAT),
});

export const getCosts = createSelector(
  [({ graphAPI }: RootState) => graphAPI.data.costs.expensesReportResult?.data],
  (rows) => rows?.map(formatCost),
);

/** The days of the months that were opened, by the month's first day. */
export const getCostsByMonthData = ({ graphAPI }: RootState) =>
  graphAPI.data.costsByMonth.expensesReportResult?.data;

export const getCostsLimit = ({ graphAPI }: RootState) => graphAPI.data.costs.limit;

export const getCostsOffset = ({ graphAPI }: RootState) => graphAPI.data.costs.offset;

/** The costs month by month, as far as pages were asked for. */
export const getCostSections = createSelector(
  [
    getCosts,
    getCostsByMonthData,
    getCostsLimit,
    getCostsOffset,
    (state: RootState) => getAccount(state)?.maxSearchDate,
    getToday,
  ],
  (costs, days, limit, offset, maxSearchDate): CostSection[] | undefined => {
    if (!costs) return undefined;
    // Pages share a month: its first row counts.
    const rows = new Map([...costs].reverse().map((row) => [getMonthKey(row.period), row]));
    return listMonths({ limit, offset }, maxSearchDate).map((month) => ({
      costs: days?.[month.period]?.map(formatCost),
      total: 0,
      callsSum: 0,
      servicesSum: 0,
      ...rows.get(getMonthKey(month.period)),
      ...month,
    }));
  },
);

/** The first day of the month whose section is open. */
export const getOpenedCost = ({ costs }: RootState) => costs.openedCost;
