/*
 * Draws a 20-point checkbox that is fully controlled by its owner. A press changes nothing here:
 * it reports the opposite of `checked`, and the mark appears only when the owner passes the new
 * value back. The mark itself is two thin bars, rendered only while checked.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ownColors } from '@/platform/drawing/ownColors';
import { touchArea } from '@/platform/presses/touchArea';
import { EGeneralColors, ETextColors, EViewColors } from '../theme';
import { TouchableOpacity } from '../touchables';

export interface SquareCheckboxProps {
  checked: boolean;
  /** Called with the opposite of `checked`; the box keeps no state of its own. */
  onPress: (checked: boolean) => void;
  disabled?: boolean;
  /**
   * Comes last in the style list, so it can override the size and the colours of both states.
   */
  touchableStyles?: StyleProp<ViewStyle>;
  /** What a screen reader calls the box. */
  accessibilityLabel?: string;
}

export const SquareCheckbox = (props: SquareCheckboxProps) => {
  const { checked, onPress, disabled, touchableStyles, accessibilityLabel } = props;
  return (
    <TouchableOpacity
      accessibilityRole="checkbox"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ checked, disabled }}
      aria-checked={checked}
      disabled={disabled}
      {...touchArea(12)}
      onPress={() => onPress(!checked)}
      style={[styles.box, checked ? styles.checked : styles.unchecked, touchableStyles]}
    >
      {checked && (
        <>
          <View style={[styles.bar, styles.shortBar]} />
          <View style={[styles.bar, styles.longBar]} />
        </>
      )}
    </TouchableOpacity>
  );
};

/**
 * The bars turn about their centres, which lie at (6.5, 11.5) for the short one and (11.5, 10) for
 * the long one. Turned by 45 degrees, their lower ends meet near (8, 13.5). Another box size or
 * bar width needs new offsets for both.
 */
const styles = StyleSheet.create({
  box: { width: 20, height: 20, borderRadius: 3 },
  checked: { ...ownColors, backgroundColor: ETextColors.success },
  unchecked: { borderWidth: 1, borderColor: EViewColors.border, backgroundColor: EGeneralColors.white },
  bar: { position: 'absolute', height: 2, borderRadius: 1, backgroundColor: EGeneralColors.white },
  shortBar: { left: 3.5, top: 10.5, width: 6, transform: [{ rotate: '45deg' }] },
  longBar: { left: 6.5, top: 9, width: 10, transform: [{ rotate: '-45deg' }] },
});
