/*
 * Turns the stored report of missed calls into chart segments. Three counters are summed over the
 * rows of the report, and each sum gets its title, its colour and a press that opens the history
 * for the matching call status. The result is memoized on the report, so it is worked out again
 * only when that changes.
 */
import { createSelector } from '@reduxjs/toolkit';
import { EGeneralColors } from '@/components/theme/colors';
import { NavigationService } from '@/navigation/NavigationService';
import type { MissedCallsRow } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import type { dateUnit } from '@/texts/DateUtil';
import { IScreensNames, TCallStatus } from '@/texts/enumIndex';
import { capitalize } from '@/texts/format';
import { getDateRangeByPeriod } from '../history/dateRange';
import type { RootState } from '../state';

export interface MissedChartSegment {
  color: string;
  title: string;
  value: number;
  /** Opens the calls that the segment counts. */
  onPress: () => void;
}

export interface MissedChartData {
  total: number;
  values: MissedChartSegment[];
}

const { successCallbacks, failedCallbacks, noCallbacks } = texts.dashboard.missed;

/**
 * The order here is the order in the chart. Declared as const so that count is narrowed to these
 * three keys, the only ones that sum accepts.
 */
const SEGMENTS = [
  {
    count: 'success_callbacks_cnt',
    title: successCallbacks,
    color: EGeneralColors.primary,
    status: TCallStatus.INCOMING_FAILED_RECALL_SUCCESS,
  },
  {
    count: 'failed_callbacks_cnt',
    title: failedCallbacks,
    color: EGeneralColors.warning,
    status: TCallStatus.INCOMING_FAILED_RECALL_FAILED,
  },
  {
    count: 'no_callbacks_cnt',
    title: noCallbacks,
    color: EGeneralColors.error,
    status: TCallStatus.INCOMING_FAILED_NO_RECALL,
  },
] as const;

/**
 * Number comes before the addition, as a counter that arrives as text would be joined on: '2' and
 * '3' must give 5, not '023'. No rows give 0.
 */
const sum = (rows: readonly MissedCallsRow[], count: (typeof SEGMENTS)[number]['count']) =>
  rows.reduce((total, row) => total + Number(row[count]), 0);

export const getMissed = ({ graphAPI }: RootState) => graphAPI.data.missed;

export const getMissedChartData = createSelector([getMissed], (report): MissedChartData | undefined => {
  // No result yet means no chart. A result without rows still gives all three segments, with
  // zeros.
  if (!report?.missedCallsResult) return undefined;

  const rows = report.missedCallsResult.data ?? [];
  // Taken now, so that the list shows the very calls that were counted.
  const dateRange = getDateRangeByPeriod(report.filter?.period as dateUnit | undefined);
  const values = SEGMENTS.map(({ count, title, color, status }) => ({
    color,
    title,
    value: sum(rows, count),
    // Holds the range computed above, not the period: a press later on doesn't move it.
    onPress: () =>
      NavigationService.navigate(IScreensNames.WATSHistory, {
        title: capitalize(title),
        filter: { statuses: [status], dateRange },
      }),
  }));
  // Added up from the segments, so the parts match the whole: 2, 3 and 5 give 10.
  return { total: values.reduce((total, { value }) => total + value, 0), values };
});
