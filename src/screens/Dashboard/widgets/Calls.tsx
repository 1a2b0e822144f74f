import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type BarChartSeries, Retry, StackedBarChart } from '@/components';
import { EGeneralColors, ETextColors } from '@/components/theme';
import { NavigationService } from '@/navigation/NavigationService';
import { isRequestStateError, isRequestStateSuccess, type RequestState } from '@/server/loaders';
import type { CallsChartData } from '@/store/calls/selectors';
import { getDateRangeByPeriod } from '@/store/history/dateRange';
import texts from '@/texts/catalogue';
import type { dateUnit } from '@/texts/DateUtil';
import { IScreensNames, TCallStatus } from '@/texts/enumIndex';
import { capitalize } from '@/texts/format';
import { CountButton } from './CountButton';

const ACCEPTED = capitalize(texts.dashboard.calls.accepted);
const MISSED = capitalize(texts.dashboard.calls.missed);

const SERIES: BarChartSeries[] = [
  { title: ACCEPTED, color: EGeneralColors.primaryLight },
  { title: MISSED, color: EGeneralColors.warningLight },
];

const { INCOMING_SUCCESSFUL, INCOMING_FAILED_RECALL_SUCCESS } = TCallStatus;
const { INCOMING_FAILED_NO_RECALL, INCOMING_FAILED_RECALL_FAILED } = TCallStatus;

interface CallsProps {
  chartData?: CallsChartData;
  period?: dateUnit;
  requestState: RequestState;
  onRetry: () => void;
}

/** How many calls were accepted and missed, hour by hour or day by day. */
export const Calls = memo(function Calls({ chartData, period, requestState, onRetry }: CallsProps) {
  const isLoaded = isRequestStateSuccess(requestState);
  const hasFailed = isRequestStateError(requestState);
  if (!isLoaded && !hasFailed && !chartData) return <View style={styles.pane} />;

  const open = (title: string, statuses: TCallStatus[]) => () =>
    NavigationService.navigate(IScreensNames.WATSHistory, {
      title,
      filter: { statuses, dateRange: getDateRangeByPeriod(period) },
    });

  return (
    <View style={styles.pane}>
      <View style={styles.chart}>
        {!hasFailed && chartData && <StackedBarChart key={period} columns={chartData.cols} series={SERIES} />}
        {hasFailed && <Retry onPress={onRetry} />}
      </View>
      <View style={styles.summary}>
        <CountButton
          title={ACCEPTED}
          count={chartData?.totalSuccess}
          color={ETextColors.success}
          background="#DBEFDC"
          onPress={open(ACCEPTED, [INCOMING_SUCCESSFUL])}
        />
        <CountButton
          title={MISSED}
          count={chartData?.totalMissed}
          color={EGeneralColors.warning}
          background="#FFEACC"
          onPress={open(MISSED, [
            INCOMING_FAILED_RECALL_SUCCESS,
            INCOMING_FAILED_NO_RECALL,
            INCOMING_FAILED_RECALL_FAILED,
          ])}
        />
      </View>
    </View>
  );
});

const CHART_HEIGHT = 220;
const BUTTON_HEIGHT = 44;

const styles = StyleSheet.create({
  // Nothing below moves when the figures arrive.
  pane: { minHeight: CHART_HEIGHT + 8 + BUTTON_HEIGHT },
  chart: { justifyContent: 'center', height: CHART_HEIGHT },
  summary: { flexDirection: 'row', gap: 8, marginTop: 8 },
});
