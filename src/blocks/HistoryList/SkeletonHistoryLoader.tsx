/*
 * Draws a fixed placeholder in the shape of a day's heading with calls below it. It takes no data,
 * and its one prop pushes the whole box down. The outer view is a single accessible element with a
 * loading label and a busy state, so a screen reader meets one message instead of many bars.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextLoader } from '@/components';
import { EGeneralColors, EViewColors } from '@/components/theme';
import { LOADING } from '@/texts/spoken';

interface SkeletonHistoryLoaderProps {
  /** Free room above. */
  headerHeight?: number;
}

/**
 * The indexes 0 to 8 serve as keys; the rows never change order, so an index is enough.
 */
const ROWS = Array.from({ length: 9 }, (_, index) => index);

/** Stands for a list by day that is still loading. */
export const SkeletonHistoryLoader = memo(function SkeletonHistoryLoader(props: SkeletonHistoryLoaderProps) {
  // Without a header the margin is 0.
  const { headerHeight = 0 } = props;
  // HEAD_COLORS and the styles are declared further down. That works because they are read when
  // the component renders, after the module has run to its end.
  return (
    <View accessible accessibilityLabel={LOADING} aria-busy style={[styles.box, { marginTop: headerHeight }]}>
      <View style={styles.head}>
        <TextLoader height={21} colors={HEAD_COLORS} />
        <TextLoader height={21} colors={HEAD_COLORS} />
      </View>
      {ROWS.map((row) => (
        <View key={row} style={styles.row}>
          <TextLoader width={40} height={24} />
          <View style={styles.lines}>
            <View style={styles.line}>
              <View style={styles.three}>
                <TextLoader height={15} />
              </View>
              <View style={styles.two} />
              <View style={styles.one}>
                <TextLoader height={15} />
              </View>
            </View>
            <View style={styles.line}>
              <View style={styles.five}>
                <TextLoader height={15} />
              </View>
              <View style={styles.one} />
            </View>
          </View>
        </View>
      ))}
    </View>
  );
});

/** The head stands on the page's own grey, where the usual bar wouldn't show. */
const HEAD_COLORS = [EViewColors.border, EViewColors.transparent] as const;

/**
 * The head and nine rows add up to 40 + 9 * 64 = 616 in height; what goes beyond the box is cut
 * off. The flex values of both lines in a row sum to six, 3 + 2 + 1 and 5 + 1, so their bars share
 * one grid.
 */
const styles = StyleSheet.create({
  box: { overflow: 'hidden' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 40, height: 40, paddingHorizontal: 16 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 64,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: EViewColors.lightBorder,
    backgroundColor: EGeneralColors.white,
  },
  lines: { flex: 1, gap: 6 },
  line: { flexDirection: 'row' },
  five: { flex: 5 },
  three: { flex: 3 },
  two: { flex: 2 },
  one: { flex: 1 },
});
