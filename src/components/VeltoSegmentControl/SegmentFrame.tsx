/*
 * Draws segments side by side in a bordered frame and fills the selected one. The caller holds the
 * selection; a press, even on the selected segment, only reports its index. One colour serves the
 * frame, the dividers, the fill and the unselected texts.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ownColors } from '@/platform/drawing/ownColors';
import { touchArea } from '@/platform/presses/touchArea';
import { EGeneralColors } from '../theme';
import { TouchableOpacity } from '../touchables';

interface SegmentFrameProps {
  /**
   * A name is the text, the accessibility label and the React key of its segment, so no two may be
   * equal.
   */
  values: readonly string[];
  selectedIndex: number;
  onPress: (index: number) => void;
  color?: string;
}

/** Segments of equal width in one frame, the selected one filled. */
export function SegmentFrame(props: SegmentFrameProps) {
  const { values, selectedIndex, onPress, color = EGeneralColors.primary } = props;
  return (
    <View style={[styles.frame, { borderColor: color }]}>
      {values.map((name, index) => {
        // An index outside the list, such as -1, leaves every segment white.
        const isSelected = index === selectedIndex;
        return (
          <TouchableOpacity
            key={name}
            accessibilityRole="button"
            accessibilityLabel={name}
            accessibilityState={{ selected: isSelected }}
            aria-pressed={isSelected}
            {...touchArea(6)}
            onPress={() => onPress(index)}
            style={[
              styles.segment,
              { borderColor: color, backgroundColor: isSelected ? color : EGeneralColors.white },
              isSelected && ownColors,
              index > 0 ? styles.next : styles.first,
              index === values.length - 1 && styles.last,
            ]}
          >
            <Text
              numberOfLines={1}
              style={[styles.text, { color: isSelected ? EGeneralColors.white : color }]}
            >
              {name}
            </Text>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

/**
 * The frame's radius of 8 less its border of 1 gives the 7 of the outer segments, so the fill
 * follows the inner edge. Dividers are the left borders of all but the first segment: three
 * segments have two. A lone segment is both `first` and `last` and gets four round corners.
 */
const styles = StyleSheet.create({
  frame: { flexDirection: 'row', height: 32, borderWidth: 1, borderRadius: 8 },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
  next: { borderLeftWidth: 1 },
  // The frame can't cut the corners: presses beside it count too.
  first: { borderTopLeftRadius: 7, borderBottomLeftRadius: 7 },
  last: { borderTopRightRadius: 7, borderBottomRightRadius: 7 },
  text: { fontSize: 15, textAlign: 'center' },
});
