/*
 * Lays out the content of a bar's tooltip: a heading, a thin rule and one row per value. It keeps
 * no state and sets neither place nor background: StackedBarChart wraps it in a dark box, on which
 * the white text shows.
 */
import { StyleSheet, View } from 'react-native';
import { ownColors } from '@/platform/drawing/ownColors';
import { capitalize } from '@/texts/format';
import { EGeneralColors } from '../theme';
import { VeltoText } from '../VeltoText';

export interface TooltipBaGraphProps {
  tooltip: {
    title?: string;
    /** One for each series, in the order of `titles` and `colors`. */
    stackValues?: number[];
    /**
     * Each one is also the React key of its row, so they must differ, and there must be one for
     * every value.
     */
    titles: string[];
    colors?: string[];
  };
}

/** What the tooltip over a selected bar says. */
export const TooltipBaGraph = ({ tooltip: { title, stackValues, titles, colors } }: TooltipBaGraphProps) => (
  <>
    <VeltoText style={[styles.text, styles.spaced]}>{title && capitalize(title)}</VeltoText>
    <View style={[styles.line, styles.spaced]} />
    <View style={styles.rows}>
      {stackValues?.map((value, index) => (
        <View key={titles[index]} style={styles.row}>
          <View style={[styles.dot, { backgroundColor: colors?.[index] }]} />
          <VeltoText style={[styles.text, styles.title]}>{capitalize(titles[index])}</VeltoText>
          <VeltoText style={styles.text}>{value}</VeltoText>
        </View>
      ))}
    </View>
  </>
);

/**
 * The title of a row takes the spare width, which lines the figures up at the right edge.
 */
const styles = StyleSheet.create({
  text: { fontSize: 12, lineHeight: 14, color: EGeneralColors.white },
  spaced: { marginBottom: 5 },
  line: { height: 0.5, backgroundColor: EGeneralColors.white },
  rows: { gap: 5 },
  row: { flexDirection: 'row', alignItems: 'center' },
  dot: { ...ownColors, width: 10, height: 10, marginRight: 6, borderRadius: 5 },
  title: { flexGrow: 1, marginRight: 12 },
});
