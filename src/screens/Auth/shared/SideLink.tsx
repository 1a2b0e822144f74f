/*
 * Draws a text link at the end side of its container. Disabling it takes away the press handler,
 * halves the opacity and sets aria-disabled, so behaviour, look and what assistive technology is
 * told change together.
 */
import { StyleSheet } from 'react-native';
import { ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';

interface SideLinkProps {
  children: string;
  onPress: () => void;
  disabled?: boolean;
}

/** The way out for who has forgotten what the fields above ask for. */
export const SideLink = ({ children, onPress, disabled }: SideLinkProps) => (
  <VeltoText
    accessibilityRole="link"
    aria-disabled={disabled}
    onPress={disabled ? undefined : onPress}
    style={[styles.link, disabled && styles.disabled]}
  >
    {children}
  </VeltoText>
);

const styles = StyleSheet.create({
  link: {
    alignSelf: 'flex-end',
    paddingVertical: 9,
    marginBottom: 7,
    fontSize: 15,
    lineHeight: 26,
    color: ETextColors.link,
  },
  disabled: { opacity: 0.5 },
});
