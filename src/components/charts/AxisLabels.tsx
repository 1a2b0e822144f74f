/*
 * Writes as many column titles under a chart as fit its width and passes a press on one to the
 * chart as the column's index. The longest title decides how many fit, and `getLabelled` picks
 * which.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { EGeneralColors, ETextCategory, ETextColors } from '../theme';
import { VeltoText } from '../VeltoText';
import { getLabelled } from './labels';
import type { LineChartData } from './types';

/**
 * `DIGIT_WIDTH` is an estimate per character, so nothing has to be measured before the first
 * drawing.
 */
const OWN_WIDTH = 64;
const DIGIT_WIDTH = 7;
const GAP = 6;

interface AxisLabelsProps {
  data: LineChartData;
  width: number;
  activeIndex?: number;
  onPress: (index: number) => void;
}

/** Titles below the columns. The selected column gets its own one above them when it has none there. */
export function AxisLabels({ data: { cols, period }, width, activeIndex, onPress }: AxisLabelsProps) {
  const longest = Math.max(...cols.map(({ title }) => title.length));
  // At a width of 320 and five characters, 320 / (5 * 7 + 6) gives room for 7. The gap also keeps
  // the divisor above zero when all titles are empty.
  const room = Math.floor(width / (longest * DIGIT_WIDTH + GAP));
  const labelled = getLabelled(period, cols.length, room);
  const renderLabel = (index: number) => (
    // Only another place to press: the columns themselves serve the keyboard and screen readers.
    <Pressable key={index} tabIndex={-1} onPress={() => onPress(index)} style={styles.label}>
      <VeltoText
        category={ETextCategory.caption}
        numberOfLines={1}
        style={index === activeIndex ? styles.selected : styles.text}
      >
        {cols[index].title}
      </VeltoText>
    </Pressable>
  );
  // Centres the box on its column, then the clamp below keeps it inside the chart. With 8 columns
  // in 320 the first gives 20 - 32 = -12, drawn at 0.
  const ownLeft = ((activeIndex ?? 0) + 0.5) * (width / cols.length) - OWN_WIDTH / 2;
  return (
    <View aria-hidden pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      <View pointerEvents="box-none" style={[styles.row, styles.axis]}>
        {labelled.map(renderLabel)}
      </View>
      {activeIndex !== undefined && !labelled.includes(activeIndex) && (
        <View style={[styles.row, styles.own, { left: Math.max(0, Math.min(ownLeft, width - OWN_WIDTH)) }]}>
          {renderLabel(activeIndex)}
        </View>
      )}
    </View>
  );
}

/**
 * `own` starts at 20, just above the axis row's 5 + 15, so the two never overlap.
 */
const styles = StyleSheet.create({
  row: { position: 'absolute', flexDirection: 'row', alignItems: 'center', height: 15 },
  axis: { left: 0, right: 0, bottom: 5, justifyContent: 'space-between' },
  own: { bottom: 20, width: OWN_WIDTH, justifyContent: 'center' },
  label: { height: 24, justifyContent: 'center' },
  text: { color: EGeneralColors.secondary },
  selected: { color: ETextColors.dark },
});
