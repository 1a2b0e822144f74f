/*
 * Places a small ring on the line of each series it is given, at one column, in the same
 * coordinates in which ChartLines draws its paths.
 */
import { StyleSheet, View } from 'react-native';
import { ownColors } from '@/platform/drawing/ownColors';
import { EGeneralColors } from '../theme';
import type { Plot, Series } from './types';

interface ChartMarkersProps {
  plot: Plot;
  series: Series[];
  column: number;
  radius: number;
}

/** A ring on each line at the selected column. */
export const ChartMarkers = ({ plot, series, column, radius }: ChartMarkersProps) =>
  series.map(({ index, color, values }) => {
    // The middle of the column, moved aside with its line. ChartLines shifts its paths by the same
    // amounts, so a change there must be made here too.
    const x = (column + 0.5) * plot.columnWidth + index * plot.shift;
    const y = plot.top + (index * plot.shift) / 2 + plot.height * (1 - values[column] / plot.maximum);
    return (
      <View
        key={index}
        style={[
          styles.marker,
          { left: x - radius, top: y - radius, borderRadius: radius, borderColor: color },
        ]}
      />
    );
  });

const styles = StyleSheet.create({
  marker: {
    ...ownColors,
    position: 'absolute',
    width: 10,
    height: 10,
    borderWidth: 2,
    backgroundColor: EGeneralColors.white,
  },
});
