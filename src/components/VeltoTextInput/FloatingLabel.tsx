import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { hasNativeDriver, isMotionReduced } from '@/platform/motion';
import { EGeneralColors } from '../theme';

const REST = { scale: 1, y: 0, x: 0 };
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
  const [width, setWidth] = useState(0);
  const [{ scale, y, x }] = useState(() => ({
    scale: new Animated.Value(isRaised ? RAISED.scale : REST.scale),
    y: new Animated.Value(isRaised ? RAISED.y : REST.y),
    x: new Animated.Value(REST.x),
  }));

  // Scaling keeps the middle in place; this, which is scaled too, brings the left edge back to where it was.
  const endShift = (-(1 - RAISED.scale) * width) / 2 / RAISED.scale;
  const target = useRef({ isRaised, endShift });
  useEffect(() => {
    const isMoving = target.current.isRaised !== isRaised;
    if (!isMoving && target.current.endShift === endShift) return;
    target.current = { isRaised, endShift };
    const { scale: toScale, y: toY, x: toX } = isRaised ? { ...RAISED, x: endShift } : REST;
    const timing = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, {
        toValue,
        duration: isMoving && !isMotionReduced() ? duration : 0,
        easing: Easing.ease,
        useNativeDriver: hasNativeDriver,
      });
    Animated.parallel([timing(scale, toScale), timing(y, toY), timing(x, toX)]).start();
  }, [isRaised, endShift, duration, scale, y, x]);

  if (isStatic) {
    return (
      <Text numberOfLines={numberOfLines} style={[styles.label, style]}>
        {children}
      </Text>
    );
  }
  return (
    <Animated.Text
      numberOfLines={numberOfLines}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={[
        styles.label,
        styles.floating,
        { top, transform: [{ translateY: y }, { scaleX: scale }, { scaleY: scale }, { translateX: x }] },
        style,
      ]}
    >
      {children}
    </Animated.Text>
  );
}

const styles = StyleSheet.create({
  label: { fontSize: 15, lineHeight: 20, color: EGeneralColors.secondary },
  floating: { position: 'absolute', left: 0, maxWidth: '100%', pointerEvents: 'none' },
});
