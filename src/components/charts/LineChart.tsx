/*
 * Draws up to three lines of calls and keeps one selected column, which it reports to its owner.
 * The layout gives the width, from which one plot is worked out and shared by lines and markers,
 * so that both agree on positions. Presses on the columns and on the axis labels go through the
 * same toggle, while new data or the loss of lineChartState go through reset. Without columns it
 * renders nothing.
 */
import { memo, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import texts from '@/texts/catalogue';
import { useChange, useHandler } from '../hooks';
import { EGeneralColors, ETextCategory, ETextColors } from '../theme';
import { VeltoText } from '../VeltoText';
import { AxisLabels } from './AxisLabels';
import { ChartColumn } from './ChartColumn';
import { ChartLines } from './ChartLines';
import { ChartMarkers } from './ChartMarkers';
import type { LineChartData, LineChartSelection, Plot, Series } from './types';

const seriesTexts = texts.dashboard.businessAnalytics.businessAnalyticsMain.qualityCallsReport;

/**
 * The place of an entry is also its place in the colors of the data and in the values of each
 * column, so another order here would give the lines other figures and colours.
 */
const SERIES = [
  { key: 'quality_calls_qty', title: seriesTexts.qualityCalls },
  { key: 'low_quality_calls_qty', title: seriesTexts.lowQualityCalls },
  { key: 'missed_calls_qty', title: seriesTexts.notRingedUpCalls },
];

export interface LineChartProps {
  /** Another object clears the selection, so keep it while it says the same. */
  data?: LineChartData;
  /** Which series are drawn, by their keys. */
  activeCallType: Record<string, boolean>;
  /** Told of every change of the selected column. */
  handlePress: (selection: LineChartSelection) => void;
  height?: number;
  infoPadding?: number;
  axisPadding?: number;
  /** Added to the largest value, so that its line keeps off the upper edge. */
  verticalChartPadding?: number;
  pointRadius?: number;
  chartsPad?: number;
  isDisabled?: boolean;
  isLoaded?: boolean;
  /** The selection goes when this value goes. */
  lineChartState?: unknown;
}

const isNone = (value: unknown) => value === undefined || value === null;

/** Three series of calls as smooth lines. A press selects a column and marks its values. */
export const LineChart = memo(function LineChart(props: LineChartProps) {
  const { data, activeCallType, handlePress, isDisabled = false, isLoaded = false, lineChartState } = props;
  const { height = 266, infoPadding = 66, axisPadding = 50, verticalChartPadding = 1 } = props;
  const { pointRadius = 5, chartsPad = 4 } = props;
  const [width, setWidth] = useState(0);
  const [activeIndex, setActiveIndex] = useState<number>();

  // With column 1 selected, a press on 1 reports undefined for both fields; a press on 0 reports 0
  // and the period of that column.
  const toggle = useHandler((index: number) => {
    const selected = index === activeIndex ? undefined : index;
    const selectedPeriod = selected === undefined ? undefined : data?.cols[selected].period;
    handlePress({ activeIndex: selected, selectedPeriod });
    setActiveIndex(selected);
  });
  const reset = useHandler(() => {
    setActiveIndex(undefined);
    handlePress({ activeIndex: undefined });
  });
  useChange(data, reset);
  // Going from a value to undefined or null clears the selection. Going from nothing to a value,
  // or from one value to another, keeps it.
  useChange(lineChartState, (previous) => {
    if (!isNone(previous) && isNone(lineChartState)) reset();
  });

  // Series are numbered before the filter, so a line keeps its colour, figures and shift when
  // others are hidden. A missing figure counts as 0.
  const series = useMemo(
    (): Series[] =>
      SERIES.map(({ title }, index) => ({
        index,
        title,
        color: data?.colors[index] ?? EGeneralColors.secondary,
        values: data?.cols.map(({ values }) => values[index] ?? 0) ?? [],
      })).filter(({ index }) => activeCallType[SERIES[index].key]),
    [data, activeCallType],
  );

  // Stands below the hooks, since React needs the same ones called on each render.
  if (!data?.cols.length) return null;

  const { cols } = data;
  // With the defaults the lines get 266 - 66 - 50 = 150 of height. A largest value of 26 makes the
  // maximum 27, and all zeros still give 1, so heights are not divided by zero.
  const plot: Plot = {
    columnWidth: width / cols.length,
    height: height - infoPadding - axisPadding,
    top: infoPadding,
    // Hidden series count too: the others stay in place when one is switched off.
    maximum: Math.max(0, ...cols.flatMap(({ values }) => values)) + verticalChartPadding,
    shift: chartsPad,
  };
  // The data may have changed a moment ago, before the selection went.
  const selected = activeIndex !== undefined && activeIndex < cols.length ? activeIndex : undefined;

  // With nothing selected the first column takes the Tab key, so the group stays within reach of
  // the keyboard.
  const renderColumns = () =>
    cols.map(({ title, period }, index) => (
      <ChartColumn
        key={period}
        index={index}
        label={[title, ...series.map((one) => `${one.title}: ${one.values[index]}`)].join(', ')}
        isSelected={index === selected}
        isTabStop={index === (selected ?? 0)}
        onPress={toggle}
      />
    ));

  // The width is 0 until the first layout, so lines, markers and axis labels wait for it. The
  // columns share the room by flex and need no width.
  return (
    <View
      style={[styles.chart, { height }]}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {isDisabled && (
        <VeltoText category={ETextCategory.caption} style={styles.empty}>
          {texts.global.emptyData}
        </VeltoText>
      )}
      {width > 0 && !isDisabled && (
        <View aria-hidden style={StyleSheet.absoluteFill}>
          <ChartLines {...plot} series={series} />
          {selected !== undefined && (
            <ChartMarkers plot={plot} series={series} column={selected} radius={pointRadius} />
          )}
        </View>
      )}
      {!isDisabled && (
        <View role="radiogroup" aria-label={seriesTexts.title} style={[styles.columns, { top: infoPadding }]}>
          {renderColumns()}
        </View>
      )}
      {width > 0 && isLoaded && !isDisabled && (
        <AxisLabels data={data} width={width} activeIndex={selected} onPress={toggle} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  chart: { width: '100%', overflow: 'hidden' },
  columns: { position: 'absolute', left: 0, right: 0, bottom: 0, flexDirection: 'row' },
  empty: { position: 'absolute', left: '40%', top: '45%', color: ETextColors.hint },
});
