/*
 * Draws a report of calls: a chart, then the total, then a row with a tick and a count for each
 * series. The rows are cut to the period first; the ring and the counts use their sums per series,
 * while the bars use the rows themselves. Ticks change the charts alone, so the total and the
 * counts below still include the kinds that are ticked off. The ticks and the form of the chart
 * belong to the caller, and this component only asks for changes.
 */
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { MainLoader, StackedBarChart, TextLoader } from '@/components';
import { useHandler } from '@/components/hooks';
import { EFontWeight, ETextColors, EViewColors, StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { Device } from '@/services/Device';
import { getColumnLabel, getDayTitle } from '@/store/businessAnalytics/reportSelectors';
import { filterScreenPeriod } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { dateUnit } from '@/texts/DateUtil';
import { getMutableDataArray, type SeriesOf, sum, sumSeries } from '../series';
import { ChartKind } from './ChartKind';
import { DonutChart } from './DonutChart';
import type { useActiveCallType } from './useActiveCallType';
import { VeltoColorCheckbox } from './VeltoColorCheckbox';

/** A week fills the screen. */
const COLUMN = Math.round((Device.windowWidth - 48) / 7);
/**
 * The frame and the bars in it share this height, so the rows below stay in place when the loader
 * gives way to the chart.
 */
const HEIGHT = 220;

/**
 * The ticks and their handler come in through the inherited fields, as `useActiveCallType` returns
 * them.
 */
interface SeriesReportProps<Row> extends ReturnType<typeof useActiveCallType> {
  /**
   * Oldest first, because a shorter period is cut from the end.
   */
  rows: readonly Row[];
  /** The first row sums up the others. */
  hasTotal?: boolean;
  /**
   * Each `graph_title` is the key under which a row holds its count, as well as the key of its
   * tick.
   */
  series: readonly SeriesOf<Row>[];
  isLoading: boolean;
  isPieChart: boolean;
  setPieChart: (isPieChart: boolean) => void;
  /** Stands above the chart. */
  children?: ReactNode;
}

/** Calls of several kinds, day by day or all together, with ticks that leave kinds out. */
export function SeriesReport<Row extends { date: string }>(props: SeriesReportProps<Row>) {
  const { rows, hasTotal, series, isLoading, isPieChart, setPieChart, children } = props;
  const { activeCallType, handleToggleLine } = props;
  const period = useSelector(filterScreenPeriod);
  const isDay = period === dateUnit.day;
  // The leading total has to go before anything is summed, or each call would count twice. For a
  // week with a total, the first row is dropped and up to seven of the last ones stay.
  const shown = getMutableDataArray(rows, period, hasTotal);
  // Sums of every series, ticked or not; `DonutChart` filters them itself.
  const data = sumSeries(shown, series);

  // One bar would say nothing.
  const showRing = useHandler(() => setPieChart(true));
  // This changes the caller's state, so the ring stays when a longer period is chosen afterwards,
  // until the button is pressed. The effect runs only after a render, which is why the choice of
  // chart below tests `isDay` as well: otherwise a single bar could show first.
  useEffect(() => {
    if (isDay) showRing();
  }, [isDay, showRing]);

  // A series that is ticked off leaves a zero and not a gap, since `values` and `series` are
  // matched by position: counts of 5, 2 and 1 with the second one off become [5, 0, 1]. Periods
  // other than a week take the column labels of a month.
  const columns = shown.map((row) => ({
    title: getColumnLabel(row.date, period === dateUnit.week ? period : dateUnit.month),
    tooltipTitle: getDayTitle(row.date),
    values: series.map(({ graph_title }) =>
      activeCallType[graph_title] ? Number(row[graph_title] ?? 0) : 0,
    ),
  }));

  // The period is the key of the bar chart, so another period mounts a new chart and no inner
  // state of the old one carries over.
  return (
    <>
      <View style={styles.top}>
        <View style={styles.switch}>{children}</View>
        {!isDay && <ChartKind isPieChart={isPieChart} onChange={setPieChart} />}
      </View>
      {isPieChart || isDay ? (
        <DonutChart data={data} isLoading={isLoading} activeCallType={activeCallType} />
      ) : (
        <View style={styles.chart}>
          {isLoading ? (
            <MainLoader isContained />
          ) : (
            <StackedBarChart
              key={period}
              columns={columns}
              series={[...series]}
              height={HEIGHT}
              columnWidth={COLUMN}
              barRadius={3}
              sideInset={side}
            />
          )}
        </View>
      )}
      <View style={styles.row}>
        <VeltoText style={[styles.text, styles.total]}>{texts.dashboard.missed.countAll}</VeltoText>
        {isLoading ? (
          <TextLoader width={24} />
        ) : (
          <VeltoText style={[styles.text, styles.total]}>{sum(data.map(({ value }) => value))}</VeltoText>
        )}
      </View>
      {data.map(({ graph_title, title, color, value }) => (
        <View key={graph_title} style={styles.row}>
          <VeltoColorCheckbox
            name={graph_title}
            label={title}
            color={color}
            checked={activeCallType[graph_title]}
            onPress={handleToggleLine}
            touchableStyles={styles.box}
          />
          <VeltoText style={[styles.text, styles.title]}>{title}</VeltoText>
          {isLoading ? <TextLoader width={24} /> : <VeltoText style={styles.value}>{value}</VeltoText>}
        </View>
      ))}
    </>
  );
}

/**
 * Declared below the component that reads it, which works because the component runs only after
 * the whole module has been evaluated.
 */
const side = StylesHelper.screenSide;

/**
 * The negative right margin of `row` carries its border past the content by `side`, and the equal
 * padding keeps the count where it would be without it.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'flex-start', gap: 8, marginTop: 12 },
  switch: { flex: 1, marginTop: -10 },
  chart: { height: HEIGHT, marginTop: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    marginRight: -side,
    paddingRight: side,
    borderTopWidth: 1,
    borderColor: EViewColors.lightBorder,
  },
  text: textStyles.row,
  total: { fontWeight: EFontWeight.medium },
  box: { marginRight: 11 },
  title: { flex: 1 },
  value: { marginLeft: 8, fontSize: 13, lineHeight: 18, color: ETextColors.dark },
});
