/*
 * Draws one column of a bar chart: a stack of coloured parts, one for each series with a height
 * above zero, over its title. Values and series are matched by position, so both arrays must have
 * the same order. The same figures are joined into one spoken label, because the drawing says
 * nothing to a screen reader. `onPress` decides whether the content sits in a pressable
 * `ChartColumn` or in a plain image.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ownColors } from '@/platform/drawing/ownColors';
import { capitalize } from '@/texts/format';
import { EFontWeight, ETextColors, EViewColors } from '../theme';
import { VeltoText } from '../VeltoText';
import { BAR_WIDTH, getPartHeights } from './barPlaces';
import { ChartColumn } from './ChartColumn';
import type { BarChartColumn, BarChartSeries } from './types';

interface BarColumnProps {
  index: number;
  column: BarChartColumn;
  series: BarChartSeries[];
  /** The highest bar's sum: it fills the chart. */
  maximum: number;
  height: number;
  /** Without one the columns share the room. */
  width?: number;
  radius: number;
  isSelected: boolean;
  isFaded: boolean;
  isTabStop: boolean;
  /** Without it the bar only shows. */
  onPress?: (index: number) => void;
}

/**
 * Height of the title under the bar, taken off the room that the bar gets.
 */
const AXIS = 28;

/**
 * `memo` helps only while `column`, `series` and `onPress` keep their identity. As `onPress`
 * receives the index, one function can serve all columns.
 */
export const BarColumn = memo(function BarColumn(props: BarColumnProps) {
  const { index, column, series, maximum, height, width, radius, isSelected, isFaded, isTabStop, onPress } =
    props;
  const figures = series.map(({ title }, at) => `${capitalize(title)}: ${column.values[at]}`);
  // A seventh of the height stays free above the highest bar: at 238 that leaves 238 - 28 - 34 =
  // 176.
  const heights = getPartHeights(column.values, maximum, height - AXIS - height / 7);
  const label = [capitalize(column.tooltipTitle), ...figures].join(', ');
  const style = [styles.column, width ? { width } : styles.shared];
  // A part without height is left out altogether, since even an empty view would add a gap of 2 to
  // the stack.
  const content = (
    <>
      <View style={[styles.bar, { borderRadius: radius, opacity: isFaded ? 0.4 : 1 }]}>
        {heights.map(
          (part, at) =>
            part > 0 && (
              <View key={series[at].title} style={{ height: part, backgroundColor: series[at].color }} />
            ),
        )}
      </View>
      <VeltoText numberOfLines={1} style={[styles.label, isSelected && styles.selected]}>
        {column.title}
      </VeltoText>
    </>
  );
  if (!onPress) {
    return (
      <View role="listitem" style={style}>
        <View accessible role="img" aria-label={label} style={styles.still}>
          {content}
        </View>
      </View>
    );
  }
  return (
    <ChartColumn
      index={index}
      label={label}
      isSelected={isSelected}
      isTabStop={isTabStop}
      onPress={onPress}
      style={style}
    >
      {content}
    </ChartColumn>
  );
});

/**
 * `column-reverse` puts the first series at the bottom, and `overflow` clips the parts to the
 * rounded corners of the whole bar.
 */
const styles = StyleSheet.create({
  column: { alignItems: 'center', justifyContent: 'flex-end' },
  shared: { flex: 1 },
  still: { alignItems: 'center' },
  bar: { ...ownColors, flexDirection: 'column-reverse', gap: 2, width: BAR_WIDTH, overflow: 'hidden' },
  label: {
    height: AXIS,
    paddingTop: 8,
    fontSize: 11,
    lineHeight: 14,
    color: EViewColors.statusBarOnboardingAndroid,
  },
  selected: { fontWeight: EFontWeight.bold, color: ETextColors.dark },
});
