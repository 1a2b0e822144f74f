import { StyleSheet, View } from 'react-native';
import { StylesHelper } from '../theme';

interface CardSliceProps {
  isFirst: boolean;
  isLast: boolean;
}

/**
 * What a row of a card lies on where each row is drawn by itself, in a long list or to be dragged. The shadow runs round
 * the whole card and never falls between its rows: each shows its part of it as through a window.
 */
export const CardSlice = ({ isFirst, isLast }: CardSliceProps) => (
  <View style={[styles.window, isFirst && styles.openAbove, isLast && styles.openBelow]}>
    <View style={[styles.card, isFirst && styles.top, isLast && styles.bottom]} />
  </View>
);

const SIDE = StylesHelper.screenSide;
/** Beyond the shadow and the round corners. */
const REACH = 16;

const styles = StyleSheet.create({
  window: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: -SIDE,
    right: -SIDE,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  openAbove: { top: -REACH },
  openBelow: { bottom: -REACH },
  card: {
    ...StylesHelper.whiteCard,
    position: 'absolute',
    top: -REACH,
    bottom: -REACH,
    left: SIDE,
    right: SIDE,
  },
  top: { top: REACH },
  bottom: { bottom: REACH },
});
