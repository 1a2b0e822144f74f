/*
 * Draws a round badge with a person's initials, both text and colours derived from the name alone.
 */
import { StyleSheet, Text } from 'react-native';
import { LinearGradient } from '@/platform/drawing/gradient';
import { EFontWeight } from '../theme';
import { getShortTitle, stringToColour } from './nameLook';

interface AvatarProps {
  name: string;
  size?: number;
}

/** The initials of a person in the colours of the name. */
export function Avatar({ name, size = 44 }: AvatarProps) {
  const { grad, text } = stringToColour(name);
  // Half the size as radius makes the circle: 44 gives 22. The initials ignore the system's font
  // scaling, as the circle would not grow with them.
  return (
    <LinearGradient
      aria-hidden
      colors={grad}
      style={[styles.circle, { width: size, height: size, borderRadius: size / 2, backgroundColor: grad[0] }]}
    >
      <Text maxFontSizeMultiplier={1} style={[styles.initials, { color: text }]}>
        {getShortTitle(name)}
      </Text>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center' },
  initials: { fontSize: 15, fontWeight: EFontWeight.bold },
});
