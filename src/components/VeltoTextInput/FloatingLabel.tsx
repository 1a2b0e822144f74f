import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { hasNativeDriver, isMotionReduced } from '@/platform/drawing/motion';
import { useFittingLine } from '../hooks';
import { EGeneralColors } from '../theme';

const REST = { scale: 1, y: 0 };
const RAISED = { scale: 0.9, y: -12 };

interface FloatingLabelProps {
  children: ReactNode;
  isRaised: boolean;
  /** A label that stands in the flow never moves. */
  isStatic: boolean;
  duration: number;
  top: number;
  numberOfLines: number;
  style: StyleProp<TextStyle>;
}

/** The caption of a field: it rests in place of the value and rises when the value needs the room. */
export function FloatingLabel({
  children,
  isRaised,
  isStatic,
  duration,
  top,
  numberOfLines,
  style,
}: FloatingLabelProps) {
  const [{ scale, y }] = useState(() => {
    const place = isRaised ? RAISED : REST;
    return { scale: new Animated.Value(place.scale), y: new Animated.Value(place.y) };
  });

  const fit = useFittingLine();
  const wasRaised = useRef(isRaised);
  useEffect(() => {
    if (wasRaised.current === isRaised) return;
    wasRaised.current = isRaised;
    const place = isRaised ? RAISED : REST;
    const timing = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, {
        toValue,
        duration: isMotionReduced() ? 0 : duration,
        easing: Easing.ease,
        useNativeDriver: hasNativeDriver,
      });
    Animated.parallel([timing(scale, place.scale), timing(y, place.y)]).start();
  }, [isRaised, duration, scale, y]);

  if (isStatic) {
    return (
      <Text numberOfLines={numberOfLines} {...fit} style={[styles.label, style]}>
        {children}
      </Text>
    );
  }
  return (
    <Animated.Text
      numberOfLines={numberOfLines}
      {...fit}
      style={[
        styles.label,
        styles.floating,
        isRaised && styles.raised,
        { top, transform: [{ translateY: y }, { scale }] },
        style,
      ]}
    >
      {children}
    </Animated.Text>
  );
}

const styles = StyleSheet.create({
  label: { fontSize: 15, lineHeight: 20, color: EGeneralColors.secondary },
  floating: {
    position: 'absolute',
    left: 0,
    maxWidth: '100%',
    // Its left edge stays above the value's, whatever its size.
    transformOrigin: 'left',
    pointerEvents: 'none',
  },
  // What is drawn smaller has room for more letters.
  raised: { maxWidth: `${100 / RAISED.scale}%` },
});
