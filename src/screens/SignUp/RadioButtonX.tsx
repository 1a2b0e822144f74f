/*
 * Draws a radio mark out of plain views, a ring with a dot in it. The dot is there in both states
 * and only turns from white to the primary colour, so the mark keeps its 24 by 24. It ignores
 * touches, and the row around it has to tell screen readers what is checked.
 */
import { StyleSheet, View } from 'react-native';
import { EGeneralColors, ETextColors } from '@/components/theme';
import { ownColors } from '@/platform/drawing/ownColors';

/** The ring that tells what is chosen. Whoever draws it takes the press. */
export const RadioButtonX = ({ selected }: { selected: boolean }) => (
  <View style={[styles.ring, selected && styles.selectedRing]}>
    <View style={[styles.dot, selected && styles.selectedDot]} />
  </View>
);

const styles = StyleSheet.create({
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 2,
    borderColor: ETextColors.hint,
    backgroundColor: EGeneralColors.white,
    pointerEvents: 'none',
  },
  selectedRing: { ...ownColors, borderColor: EGeneralColors.primary },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: EGeneralColors.white },
  selectedDot: { backgroundColor: EGeneralColors.primary },
});
