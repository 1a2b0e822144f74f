import { StyleSheet } from 'react-native';
import { LinearGradient } from '@/platform/drawing/gradient';
import { EGeneralColors, EViewColors } from '../theme';

const COLORS = [EViewColors.transparent, EGeneralColors.white] as const;
const REVERSED = [EGeneralColors.white, EViewColors.transparent] as const;

/** Fades a long list out at its lower edge; reversed, at its upper one. */
export const Gradient = ({ reverse }: { reverse?: boolean }) => (
  <LinearGradient
    colors={reverse ? REVERSED : COLORS}
    pointerEvents="none"
    style={[styles.fade, reverse ? styles.top : styles.bottom]}
  />
);

const styles = StyleSheet.create({
  fade: { position: 'absolute', left: 0, right: 0, height: 32 },
  top: { top: 0 },
  bottom: { bottom: 0 },
});
