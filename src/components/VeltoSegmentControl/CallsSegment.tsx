/*
 * Draws a row of texts as tabs, with a coloured background behind the selected one. It keeps no
 * selection: a press reports an index, and the pill moves only when the caller passes another
 * `selectedIndex`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ownColors } from '@/platform/drawing/ownColors';
import { touchArea } from '@/platform/presses/touchArea';
import { EFontWeight, ETextColors, EViewColors } from '../theme';
import { TouchableOpacity } from '../touchables';

export interface CallsSegmentProps {
  /**
   * The names serve as React keys, so they must differ from one another.
   */
  values: readonly string[];
  /**
   * A text such as '1' is turned into the number 1. One that isn't a number gives NaN, which
   * equals no index, so nothing is selected.
   */
  selectedIndex: number | string;
  /** Also for a press on the selected text. */
  onChange: (index: number) => void;
}

/** Texts to choose from, a pill behind the selected one. */
export const CallsSegment = ({ values, selectedIndex, onChange }: CallsSegmentProps) => (
  <View accessibilityRole="tablist" style={styles.row}>
    {values.map((name, index) => {
      const isSelected = index === Number(selectedIndex);
      return (
        <TouchableOpacity
          key={name}
          accessibilityRole="tab"
          accessibilityState={{ selected: isSelected }}
          aria-selected={isSelected}
          {...touchArea(10)}
          onPress={() => onChange(index)}
          style={[styles.segment, isSelected && styles.pill]}
        >
          <Text style={[styles.text, !isSelected && styles.unselected]}>{name}</Text>
        </TouchableOpacity>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 13 },
  segment: { marginRight: 8, paddingHorizontal: 8, borderRadius: 16 },
  pill: { ...ownColors, backgroundColor: EViewColors.segmentBackground },
  text: { paddingVertical: 2, fontSize: 16, lineHeight: 20, fontWeight: EFontWeight.regular },
  unselected: { color: ETextColors.inactive },
});
