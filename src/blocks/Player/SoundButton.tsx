import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable, VeltoImage } from '@/components';
import type { TImage } from '@/components/images';
import { spokenNames } from '@/texts/spoken';

interface SoundButtonProps {
  icon: TImage;
  onPress: () => void;
  disabled?: boolean;
  iconSize?: number;
  /** For what acts on one of several recordings. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}

/** An icon of a player in a touch area of 44. */
export const SoundButton = ({ icon, onPress, disabled, iconSize, label, style }: SoundButtonProps) => (
  <Pressable
    accessibilityLabel={label ?? spokenNames[icon]}
    disabled={disabled}
    onPress={onPress}
    style={[styles.button, style]}
  >
    <VeltoImage name={icon} style={iconSize ? { width: iconSize, height: iconSize } : undefined} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', minWidth: 44, minHeight: 44 },
});
