/*
 * Turns summed series into a ring and a column of percentages. Series that are ticked off drop out
 * before anything is added up, so the total and the shares refer to the remaining ones alone.
 * Nothing is kept between renders. While loading, the ring gets a total of 0 and no spoken label,
 * and placeholders stand where the percentages go.
 */
import { StyleSheet, View } from 'react-native';
import { PieChart, TextLoader } from '@/components';
import { EFontWeight, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { ownColors } from '@/platform/drawing/ownColors';
import { type ChartSeries, sum } from '../series';

interface DonutChartProps {
  data: readonly ChartSeries[];
  isLoading: boolean;
  /** Only these count, by the keys of their series. Without it all do. */
  activeCallType?: Readonly<Record<string, boolean>>;
}

/** A ring around the total, and beside it the share of each series. */
export function DonutChart({ data, isLoading, activeCallType }: DonutChartProps) {
  // A key that is absent from a given record counts as ticked off.
  const shown = data.filter(({ graph_title }) => !activeCallType || activeCallType[graph_title]);
  const total = sum(shown.map(({ value }) => value));
  // Each share is rounded alone, so they need not add up to 100: three equal values give 33% each.
  // A total of zero gives 0% where the division would give NaN.
  const shares = shown.map((one) => ({ ...one, share: total ? Math.round((one.value / total) * 100) : 0 }));
  // The ring's label carries the figures for a screen reader, because the column beside it is
  // hidden from one.
  const spoken = shares.map(({ title, value, share }) => `${title}: ${value}, ${share}%`);
  return (
    <View style={styles.row}>
      <PieChart
        width={95}
        data={shown}
        total={isLoading ? 0 : total}
        isLoading={isLoading}
        hasCaption={false}
        label={isLoading ? undefined : spoken.join('; ')}
      />
      <View aria-hidden importantForAccessibility="no-hide-descendants" style={styles.shares}>
        {shares.map(({ graph_title, color, share }) => (
          <View key={graph_title} style={styles.share}>
            <View style={[styles.dot, { backgroundColor: color }]} />
            {isLoading ? (
              <TextLoader width={40} height={15} />
            ) : (
              <VeltoText style={styles.percent}>{`${share}%`}</VeltoText>
            )}
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 38, minHeight: 100, marginVertical: 16 },
  shares: { gap: 8 },
  share: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { ...ownColors, width: 8, height: 8, borderRadius: 4 },
  percent: { ...textStyles.row, fontWeight: EFontWeight.bold },
});
