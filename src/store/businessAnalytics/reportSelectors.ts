import { createSelector } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import type {
  CallHistoryEntry,
  IncomingRecallsRow,
  MissCategoryKey,
  MissReason,
  QualityCallsMember,
} from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { dateUnit } from '@/texts/DateUtil';
import { capitalize } from '@/texts/format';
import type { RootState } from '../state';
import { filterScreenPeriod } from './selectors';

const { hourMinutes, weekDay, weekDayFull, day } = texts.dateFormat.callWidget;

/** One bar of a report, from the bottom up. */
export interface ReportColumn {
  title: string;
  tooltipTitle: string;
  values: number[];
}

const LABELS: Partial<Record<dateUnit, string>> = {
  [dateUnit.day]: hourMinutes,
  [dateUnit.week]: weekDay,
  [dateUnit.month]: day,
  [dateUnit.period]: day,
};

/** What stands under a bar: the hour of a day, the weekday of a week, else the date. */
export const getColumnLabel = (date: string, period: dateUnit) =>
  dayjs(date)
    .format(LABELS[period] ?? day)
    .toUpperCase();

/** Such as "Вторник, 05.03". */
export const getDayTitle = (date: string) => capitalize(dayjs(date).format(`${weekDayFull}, ${day}`));

const getQualityResult = ({ graphAPI }: RootState) =>
  graphAPI.data.outgoingQualityCallsData?.outgoingQualityCallsResult?.data;
const noMembers: QualityCallsMember[] = [];

/** The days of the report on quality; none before the first answer. */
export const getQualityCallsReportChartData = (state: RootState) => getQualityResult(state)?.list_by_date;

export const getQualityCallsReportByMember = (state: RootState) =>
  getQualityResult(state)?.list_members ?? noMembers;

const noRecalls: IncomingRecallsRow[] = [];

/** The first row sums up the others, which are days. */
export const getIncomingRecallsChartData = ({ graphAPI }: RootState) =>
  graphAPI.data.incomingRecallsData?.incomingRecallsResult?.data ?? noRecalls;

const toHour = (hour: number) => `${String(hour % 24).padStart(2, '0')}:00`;

/** How many calls are lost in each hour, on average. */
export const getIncomingMissedTimeReportChartData = createSelector(
  [({ graphAPI }: RootState) => graphAPI.data.incomingMissedTimeData?.incomingMissedTimeResult?.data],
  (rows) => {
    const cols = (rows ?? []).map(({ hour, abandoned_avg }): ReportColumn => {
      const [title] = String(hour).split(':');
      const from = Number(title);
      return {
        title: title.padStart(2, '0'),
        tooltipTitle: `${toHour(from)} - ${toHour(from + 1)}`,
        values: [Number(abandoned_avg ?? 0)],
      };
    });
    return { cols, total: cols.reduce((sum, { values }) => sum + values[0], 0) };
  },
);

/** Where calls get lost, in the order of every list and chart. */
export const unitReasons: readonly MissCategoryKey[] = ['dial', 'group', 'ivr', 'member'];

const { reasons: reasonNames } =
  texts.dashboard.businessAnalytics.businessAnalyticsMain.missedCallsReasonsReport;

const getReasonsResult = ({ graphAPI }: RootState) =>
  graphAPI.data.missedCallsReasonsData?.missedCallsReasonsResult?.data;

/** The missed calls of each category; no total before the first answer. */
export const getMissedCallsReasonsReportChartData = createSelector([getReasonsResult], (report) => {
  const values = unitReasons.map((reasonCode) => ({
    reasonCode,
    reason: reasonNames[reasonCode],
    value: Number(report?.info?.reasons?.[reasonCode]?.count ?? 0),
  }));
  return { values, total: report && values.reduce((sum, { value }) => sum + value, 0) };
});

const isSameDay = (one: string, other: string) => one.slice(0, 10) === other.slice(0, 10);

/** The same for each hour of a day, or for each day. */
export const getMissedCallsReasonsReportStackedBarChartData = createSelector(
  [getReasonsResult, filterScreenPeriod],
  (report, period) => {
    const rows = report?.list ?? [];
    // Until the next answer the rows are those of the period before.
    const [first, second] = rows.filter((row) => row.period);
    const isHourly = second !== undefined && isSameDay(first.period, second.period);
    const unit = isHourly ? dateUnit.day : period === dateUnit.day ? dateUnit.month : period;
    return rows.map((row): ReportColumn => {
      const title = getColumnLabel(row.period, unit);
      return {
        title,
        tooltipTitle: isHourly ? title : getDayTitle(row.period),
        values: unitReasons.map((reason) => Number(row[reason]?.count ?? 0)),
      };
    });
  },
);

const noReasons: MissReason[] = [];

/** Why the calls of one category got lost. */
export const getReasonData = (state: RootState, category: MissCategoryKey) =>
  getReasonsResult(state)?.info?.reasons?.[category]?.details ?? noReasons;

const noCalls: CallHistoryEntry[] = [];

/** The calls that one reason has cost, as far as they are loaded. */
export const getMissedCallsReasonsHistory = createSelector(
  [
    ({ graphAPI }: RootState) =>
      graphAPI.data.missedCallsReasonsHistoryData?.missedCallsReasonsHistoryResult?.data,
  ],
  (data) => ({
    total_count: data?.total_count ?? 0,
    total_duration: data?.total_duration ?? 0,
    report: data?.list ?? noCalls,
  }),
);
