/*
 * Shapes the stored report on calls into what the chart draws: named columns, totals and colours.
 * The period in the report's own filter picks the date formats, and the rows supply the counts.
 * The result is memoized on the report, so other changes of the state leave the chart's data the
 * same object.
 */
import { createSelector } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import { EGeneralColors } from '@/components/theme/colors';
import texts from '@/texts/catalogue';
import type { RootState } from '../state';

export interface CallsChartColumn {
  tooltipTitle: string;
  title: string;
  /** Accepted and missed calls. */
  values: [number, number];
  /**
   * The row's date as the server sent it, unlike the formatted titles.
   */
  period: string;
  /**
   * The position among the report's rows, from 0.
   */
  index: number;
}

export interface CallsChartData {
  /** Of accepted and missed calls. */
  colors: [string, string];
  totalSuccess: number;
  totalMissed: number;
  /** The columns' labels. */
  period: string[];
  cols: CallsChartColumn[];
}

const { hourMinutes, weekDay, weekDayFull, day } = texts.dateFormat.callWidget;

/** How a column is named under the chart and in its tooltip. */
const COLUMN_FORMATS: Record<string, { label: string; tooltip: string } | undefined> = {
  day: { label: hourMinutes, tooltip: `${weekDayFull}, ${day} ${hourMinutes}` },
  week: { label: weekDay, tooltip: `${weekDayFull}, ${day}` },
  month: { label: day, tooltip: `${day} ${weekDayFull}` },
  period: { label: day, tooltip: `${day} ${weekDayFull}` },
};

export const getCalls = ({ graphAPI }: RootState) => graphAPI.data.calls;

export const getCallsChartData = createSelector([getCalls], (report): CallsChartData | undefined => {
  // Undefined means there is no result yet; a result without rows gives zero totals and no columns
  // instead.
  if (!report?.callMonitoringResult) return undefined;

  const rows = report.callMonitoringResult.data ?? [];
  // A missing period, or one not in the table such as "year", finds no formats and so yields no
  // columns.
  const formats = COLUMN_FORMATS[report.filter?.period ?? ''];
  const cols = formats
    ? rows.map((row, index): CallsChartColumn => {
        const date = dayjs(row.period);
        // For a week, the row of 2024-02-05 with 3 accepted and 1 missed call becomes the title
        // "ПН" and the values [3, 1].
        return {
          title: date.format(formats.label).toLocaleUpperCase(),
          tooltipTitle: date.format(formats.tooltip),
          values: [Number(row.inb_succ_cnt), Number(row.inb_fail_cnt)],
          period: row.period,
          index,
        };
      })
    : [];
  // Totals come from the rows, not the columns, so they count even when no column could be named.
  // Number keeps counts that arrive as text from being joined to the sum.
  return {
    colors: [EGeneralColors.primaryLight, EGeneralColors.warningLight],
    totalSuccess: rows.reduce((sum, { inb_succ_cnt }) => sum + Number(inb_succ_cnt), 0),
    totalMissed: rows.reduce((sum, { inb_fail_cnt }) => sum + Number(inb_fail_cnt), 0),
    period: cols.map(({ title }) => title),
    cols,
  };
});

/** How the missed calls were followed up, for the dashboard's analytics. */
export const getWATSIncomingRecallsData = ({ graphAPI }: RootState) =>
  graphAPI.data.widgetsWATSIncomingRecallsData;
