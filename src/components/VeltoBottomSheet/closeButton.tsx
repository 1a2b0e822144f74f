/*
 * Draws a small cross as a button with a spoken label and a touch area larger than its picture;
 * where it stands and what it does come from the caller.
 */
import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { touchArea } from '@/platform/presses/touchArea';
import texts from '@/texts/catalogue';
import { imageSources, TImage } from '../images';
import { TouchableOpacity } from '../touchables';

interface CloseButtonProps {
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The grey cross of sheets; it also stands alone on offer screens. */
export const closeButton = ({ onPress, style }: CloseButtonProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={texts.global.close}
    {...touchArea(10)}
    onPress={onPress}
    style={[styles.button, style]}
  >
    <Image source={imageSources[TImage.ic_closed_grey]} style={styles.button} />
  </TouchableOpacity>
);

/**
 * Sizes both the button and its picture; a caller's `style` reaches the button only.
 */
const styles = StyleSheet.create({ button: { width: 24, height: 24 } });

export { closeButton as CloseButton };
