/*
 * Draws the same figures twice, as a pie chart and as a legend with one tinted line per series.
 * The values and their total arrive ready from the caller. While loading, the legend keeps its
 * titles and puts loaders in place of the numbers.
 */
import { StyleSheet, View } from 'react-native';
import { PieChart, TextLoader } from '@/components';
import { useIsEnlarged } from '@/components/hooks';
import { EFontWeight, ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { Device } from '@/services/Device';
import type { ChartSeries } from '../series';

interface SeriesSummaryProps {
  /**
   * The legend uses graph_title as its React key, so it must be unique here. The background
   * appends 20 to color, which needs six hex digits: #3366CC becomes #3366CC20, the same colour at
   * about 13% opacity.
   */
  data: ChartSeries[];
  /**
   * Handed on to the chart unchecked, so the caller keeps it in step with the values in data.
   */
  total: number;
  isLoading: boolean;
}

/** A ring with the total in its middle, and how many calls of each kind it is made of. */
export const SeriesSummary = ({ data, total, isLoading }: SeriesSummaryProps) => {
  // Side by side, flex: 1 gives the legend the width that the chart leaves. In a column it would
  // claim height instead, so there the legend is stretched across.
  const isEnlarged = useIsEnlarged();
  return (
    <View style={[styles.row, isEnlarged && styles.stack]}>
      <PieChart width={90} data={data} total={total} isLoading={isLoading} />
      <View style={[styles.legend, isEnlarged ? styles.below : styles.beside]}>
        {data.map(({ graph_title, title, color, value }) => (
          <View key={graph_title} style={[styles.item, { backgroundColor: `${color}20` }]}>
            <VeltoText numberOfLines={1} style={[styles.title, { color }]}>
              {title}
            </VeltoText>
            {isLoading ? (
              <TextLoader width={14} height={16} colors={[color, 'rgba(255,255,255,0.41)', color]} />
            ) : (
              <VeltoText style={styles.value}>{value}</VeltoText>
            )}
          </View>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Device.isSE ? 12 : 24, marginTop: 20 },
  stack: { flexDirection: 'column' },
  legend: { gap: 12 },
  beside: { flex: 1 },
  below: { alignSelf: 'stretch' },
  item: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    minHeight: 30,
    paddingVertical: 6,
    paddingHorizontal: Device.isSE ? 6 : 10,
    borderRadius: 8,
  },
  title: {
    flexShrink: 1,
    fontSize: Device.isSE ? 11 : 14,
    lineHeight: 18,
    fontWeight: EFontWeight.medium,
  },
  value: {
    fontSize: Device.isSE ? 12 : 14,
    lineHeight: 18,
    fontWeight: EFontWeight.bold,
    color: ETextColors.dark,
  },
});
