/*
 * Turns the values of Animations into a row of dots. The typed count sets the colour under each
 * dot at once, while the fill and the shift of the row follow the animated values without a new
 * render. With reduced motion the dots still fade but neither grow nor shake.
 */
import { memo } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { EGeneralColors } from '@/components/theme';
import { isMotionReduced } from '@/platform/drawing/motion';
import { ownColors } from '@/platform/drawing/ownColors';
import { Device } from '@/services/Device';
import { describeTyped } from '@/texts/spoken';
import { type Animations, CODE_LENGTH } from './Animations';

interface DotProps {
  enabled: boolean;
  index: number;
  animations: Animations;
}

/**
 * Thanks to memo, going from 2 to 3 typed digits redraws just the dot at index 2, as long as
 * animations stays the same object.
 */
const Dot = memo(function Dot({ enabled, index, animations }: DotProps) {
  // Maps the steps of the wave to real opacity: its half-bright spot, 1, becomes 0.5.
  const opacity = animations.codeItemsOpacity[index].interpolate({
    inputRange: [0, 1, 2],
    outputRange: [0, 0.5, 1],
    extrapolate: 'clamp',
  });
  const scale = isMotionReduced() ? 1 : animations.codeItemsScale[index];
  return (
    <View style={[styles.dot, enabled && styles.enabled]}>
      <Animated.View style={[styles.fill, { opacity, transform: [{ scale }] }]} />
    </View>
  );
});

const places = Array.from({ length: CODE_LENGTH }, (_, index) => index);

/** Shows how much of the code is typed, and never what. */
export function CodeDots({ count, animations }: { count: number; animations: Animations }) {
  // Rising from 0 to 1 the value passes 0.5, so the row swings to -20 first and then to 20.
  const shift = animations.codeItemsError.interpolate({
    inputRange: [0, 0.5, 1],
    outputRange: isMotionReduced() ? [0, 0, 0] : [0, -20, 20],
    extrapolate: 'clamp',
  });
  return (
    <Animated.View
      accessible
      accessibilityRole="image"
      accessibilityLabel={describeTyped(count, CODE_LENGTH)}
      style={[styles.row, { transform: [{ translateX: shift }] }]}
    >
      {places.map((index) => (
        <Dot key={index} index={index} enabled={index < count} animations={animations} />
      ))}
    </Animated.View>
  );
}

/**
 * Four dots of 12 take 48 of the 146, which leaves about 33 for each of the three gaps.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: 146,
    height: 12,
    marginVertical: Device.isTight ? 16 : 30,
  },
  dot: {
    ...ownColors,
    width: 12,
    height: 12,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: EGeneralColors.secondary,
  },
  enabled: { backgroundColor: EGeneralColors.primaryWATSBackground },
  fill: { width: 12, height: 12, borderRadius: 6, backgroundColor: EGeneralColors.primary },
});
