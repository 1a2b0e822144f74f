/*
 * Builds the queries for expense reports, grouped by day or by month. Both cycles first send a
 * date range and get a hash, then read the rows with that hash through costsQuery. Days are merged
 * into a record keyed by month, while pages of months go to a state key of their own, along with
 * their limit and offset.
 */
import dayjs from 'dayjs';
import { CostsActions } from '@/store/actionTypeIndex';
import { DateUtil } from '@/texts/DateUtil';
import { getMonthCostsLoader, ILoaderName, Loader } from '../loaders';
import type { CycleOptions } from '../requestOptions';
import { cycle, field, query, str, word } from './document';
import type { CostRow, MonthWindow } from './models';

const COST_ROWS = 'status errorCode data { calls_expenses services_expenses currency period }';

export const costsQuery = ({ hash }: { hash: string }) =>
  query(field('expensesReportResult', { hash }, COST_ROWS));

/**
 * Skips the first step: with no arguments, field writes no brackets and the result is asked for
 * without a hash.
 */
export const weekAccountCostsQuery = () => query(field('expensesReportResult', {}, COST_ROWS));

/** The days of one month, which is named by its first one. They join those of the months asked for earlier. */
export const monthCostsCycleOptions = (period: string): CycleOptions => ({
  hashRequest: cycle('expensesReportRequest', {
    start_date: str(period),
    end_date: str(dayjs(period).endOf('month').format(DateUtil.BACK_FULL_DATE_FORMAT)),
    period_group: word('DAY'),
  }),
  mapperRequest: ({ expensesReportRequest }) => costsQuery(expensesReportRequest),
  resultKey: 'expensesReportResult',
  stateKey: 'costsByMonth',
  // Loading a month again replaces its days and leaves the other months as they were.
  dataMapper: (months: Record<string, CostRow[]>, days: CostRow[]) => ({ ...months, [period]: days }),
  loader: getMonthCostsLoader(period),
});

/** The costs by month. A page ends in the month where the page before it began. */
export const costsCycleOptions = ({ limit, offset }: MonthWindow): CycleOptions => {
  // Offset counts pages, not months. In June 2024 with a limit of 6, page 0 runs from 2023-12-01
  // to 2024-06-01 and page 1 from 2023-06-01 to 2023-12-01. Going to the first of the month before
  // subtracting keeps the day the same in months of any length.
  const monthsAgo = (months: number) =>
    str(dayjs().startOf('month').subtract(months, 'month').format(DateUtil.BACK_FULL_DATE_FORMAT));
  return {
    hashRequest: cycle('expensesReportRequest', {
      start_date: monthsAgo((offset + 1) * limit),
      end_date: monthsAgo(offset * limit),
      period_group: word('MONTH'),
    }),
    mapperRequest: ({ expensesReportRequest }) => costsQuery(expensesReportRequest),
    resultKey: 'expensesReportResult',
    stateKey: 'costs',
    extraData: { limit, offset },
    loader: new Loader(ILoaderName.Costs),
    takeUntil: CostsActions.SetOpenedCost,
  };
};
