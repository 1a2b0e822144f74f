import { memo, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { isMotionReduced } from '@/platform/drawing/motion';
import texts from '@/texts/catalogue';
import { useHandler } from '../hooks';
import { OutsidePress } from '../OutsidePress';
import { ETextCategory } from '../theme';
import { VeltoText } from '../VeltoText';
import { BarColumn } from './BarColumn';
import { getTooltipLeft } from './barPlaces';
import { TooltipBaGraph } from './TooltipBaGraph';
import type { BarChartColumn, BarChartSeries } from './types';

export interface StackedBarChartProps {
  columns: BarChartColumn[];
  series: BarChartSeries[];
  height?: number;
  /** More columns than a week has scroll; fewer share the width. */
  columnWidth?: number;
  barRadius?: number;
  /** How far the tooltip stands above the chart's lower edge. */
  tooltipBottom?: number;
  /** The padding of the card around: columns that scroll are cut by the card's edge. */
  sideInset?: number;
  /** Before the first column with data is scrolled into view. */
  scrollDelay?: number;
  /** The bars take no presses; screen readers tell their figures all the same. */
  isReadOnly?: boolean;
}

const WEEK = 7;
/** Single bars that stand at the very edge look cut off; the labels of a week need this room. */
const OVERHANG = 8;
const EDGE = 6;

/**
 * Bars of stacked values. A press on one shows its figures in a tooltip, a second press or one elsewhere closes it.
 * It starts anew, with nothing selected, when it gets another `key`: give it the period.
 *
 *     <StackedBarChart key={period} columns={columns} series={[{ title: 'Принятые', color: green }, …]} />
 */
export const StackedBarChart = memo(function StackedBarChart(props: StackedBarChartProps) {
  const { columns, series, height = 220, columnWidth = 48, barRadius = 8 } = props;
  const { tooltipBottom = 75, sideInset = 16, scrollDelay = 500, isReadOnly = false } = props;
  const [activeIndex, setActiveIndex] = useState<number>();
  const [width, setWidth] = useState(0);
  const scroll = useRef<ScrollView>(null);
  const wasPressed = useRef(false);
  const window = useRef({ offset: 0, width: 0 });
  const isScrollDue = useRef(false);

  const isScrolled = columns.length > WEEK;
  const sums = columns.map(({ values }) => values.reduce((sum, value) => sum + value, 0));
  const firstFilled = sums.findIndex((sum) => sum > 0);
  // The data may have changed a moment ago.
  const active = activeIndex === undefined ? undefined : columns[activeIndex];

  /** A chart on a covered screen has no width in a browser and can't scroll before it shows again. */
  const scrollToFilled = useHandler((animated: boolean) => {
    isScrollDue.current = !window.current.width;
    if (isScrollDue.current || wasPressed.current) return;
    scroll.current?.scrollTo({ x: firstFilled * columnWidth, animated });
  });

  useEffect(() => {
    isScrollDue.current = false;
    if (!isScrolled || firstFilled < 1 || wasPressed.current) return;
    const timer = setTimeout(() => scrollToFilled(!isMotionReduced()), scrollDelay);
    return () => clearTimeout(timer);
  }, [isScrolled, firstFilled, scrollDelay, scrollToFilled]);

  const toggle = useHandler((index: number) => {
    wasPressed.current = true;
    setActiveIndex(index === activeIndex ? undefined : index);
  });

  /** The figures of a bar at the edge would begin beyond it. */
  const reveal = useHandler((left: number, own: number) => {
    const { offset, width: room } = window.current;
    const end = left + own + 2 * (sideInset - EDGE);
    const x = left < offset ? left : end > offset + room ? end - room : offset;
    if (x !== offset) scroll.current?.scrollTo({ x, animated: !isMotionReduced() });
  });

  const pitch = isScrolled ? columnWidth : width / Math.max(columns.length, 1);
  const maximum = Math.max(...sums);

  const bars = (
    <OutsidePress
      disabled={!active}
      onOutsidePress={() => setActiveIndex(undefined)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[styles.bars, { height }, !isScrolled && styles.shared]}
    >
      <View role={isReadOnly ? 'list' : 'radiogroup'} style={styles.columns}>
        {columns.map((column, index) => (
          <BarColumn
            key={column.tooltipTitle}
            index={index}
            column={column}
            series={series}
            maximum={maximum}
            height={height}
            width={isScrolled ? columnWidth : undefined}
            radius={barRadius}
            isSelected={active === column}
            isFaded={Boolean(active) && active !== column}
            isTabStop={index === (activeIndex ?? 0)}
            onPress={isReadOnly ? undefined : toggle}
          />
        ))}
      </View>
      {active && activeIndex !== undefined && (
        <Tooltip
          key={activeIndex}
          column={active}
          series={series}
          bottom={tooltipBottom}
          getLeft={(own) => getTooltipLeft({ index: activeIndex, count: columns.length, pitch, width, own })}
          onPlaced={reveal}
        />
      )}
    </OutsidePress>
  );

  return (
    <View style={{ height, marginHorizontal: isScrolled ? -sideInset : -OVERHANG }}>
      {isScrolled ? (
        <ScrollView
          ref={scroll}
          horizontal
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => {
            window.current.offset = nativeEvent.contentOffset.x;
          }}
          onLayout={({ nativeEvent }) => {
            window.current.width = nativeEvent.layout.width;
            if (isScrollDue.current) scrollToFilled(false);
          }}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={{ paddingHorizontal: sideInset - EDGE }}
        >
          {bars}
        </ScrollView>
      ) : (
        bars
      )}
      {firstFilled < 0 && (
        <View pointerEvents="none" style={[StyleSheet.absoluteFill, styles.empty]}>
          <VeltoText category={ETextCategory.caption}>{texts.global.emptyData}</VeltoText>
        </View>
      )}
    </View>
  );
});

interface TooltipProps {
  column: BarChartColumn;
  series: BarChartSeries[];
  bottom: number;
  getLeft: (own: number) => number;
  onPlaced: (left: number, own: number) => void;
}

/** It is as wide as its figures, so it takes its place once it has been measured. */
function Tooltip({ column, series, bottom, getLeft, onPlaced }: TooltipProps) {
  const [own, setOwn] = useState<number>();
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => {
        setOwn(layout.width);
        onPlaced(getLeft(layout.width), layout.width);
      }}
      style={[styles.tooltip, { bottom, left: own ? getLeft(own) : 0, opacity: own ? 1 : 0 }]}
    >
      <TooltipBaGraph
        tooltip={{
          title: column.tooltipTitle,
          stackValues: column.values,
          titles: series.map(({ title }) => title),
          colors: series.map(({ color }) => color),
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bars: { position: 'relative' },
  shared: { flex: 1 },
  columns: { flex: 1, flexDirection: 'row' },
  tooltip: {
    position: 'absolute',
    padding: 8,
    borderRadius: 12,
    backgroundColor: 'rgba(0,0,0,0.65)',
    zIndex: 1,
  },
  empty: { alignItems: 'center', justifyContent: 'center' },
});
