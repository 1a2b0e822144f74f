import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PieChart, Retry } from '@/components';
import type { RequestState } from '@/server/loaders';
import { isRequestStateError } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import type { MissedChartData } from '@/store/missed/selectors';
import texts from '@/texts/catalogue';
import { CountButton } from './CountButton';

const { successCallbacks, failedCallbacks, noCallbacks } = texts.dashboard.missed;

const EVENTS: Record<string, TEvent | undefined> = {
  [successCallbacks]: TEvent.Dashboard_Missed_Callback,
  [failedCallbacks]: TEvent.Dashboard_Missed_No_Answer,
  [noCallbacks]: TEvent.Dashboard_Missed_No_Callback,
};

interface MissedCallsProps {
  chartData?: MissedChartData;
  requestState: RequestState;
  onRetry: () => void;
}

/** What became of the missed calls. */
export const MissedCalls = memo(function MissedCalls({ chartData, requestState, onRetry }: MissedCallsProps) {
  if (isRequestStateError(requestState)) {
    return (
      <View style={styles.failed}>
        <Retry onPress={onRetry} />
      </View>
    );
  }
  if (!chartData) return <View style={styles.pane} />;
  const { total, values } = chartData;
  return (
    <View style={[styles.pane, styles.chart]}>
      <PieChart width={90} total={total} data={values} />
      <View style={styles.legend}>
        {values.map(({ title, color, value, onPress }) => (
          <CountButton
            key={title}
            title={title}
            count={value}
            color={color}
            background={`${color}20`}
            onPress={() => {
              const event = EVENTS[title];
              if (event) AnalyticsService.reportEvent(event);
              onPress();
            }}
          />
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  pane: { minHeight: 170 },
  failed: { justifyContent: 'center', minHeight: 170 },
  chart: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  legend: { flex: 1, gap: 8 },
});
