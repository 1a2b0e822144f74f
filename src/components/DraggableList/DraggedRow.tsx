import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { hasNativeDriver, isMotionReduced } from '@/platform/drawing/motion';
import { StylesHelper } from '../theme';

const GIVE_WAY_MS = 200;

/** Sizes can't be driven natively, unlike places. */
export const glide = (value: Animated.Value, toValue: number, isPlace = true) =>
  Animated.timing(value, {
    toValue,
    duration: isMotionReduced() ? 0 : GIVE_WAY_MS,
    useNativeDriver: isPlace && hasNativeDriver,
  });

interface DraggedRowProps {
  /** Of the row under the finger: how far it is from its place. */
  lifted?: Animated.Value;
  /** Of the others: how far they have to give way; nothing while none is dragged. */
  shift?: number;
  onLayout: (event: LayoutChangeEvent) => void;
  children: ReactNode;
}

export function DraggedRow({ lifted, shift, onLayout, children }: DraggedRowProps) {
  const [value] = useState(() => new Animated.Value(0));
  const isGiving = !lifted && shift !== undefined;

  useEffect(() => {
    if (shift === undefined) value.setValue(0);
    else glide(value, shift).start();
  }, [value, shift]);

  return (
    <Animated.View
      onLayout={onLayout}
      style={[
        isGiving && { transform: [{ translateY: value }] },
        lifted && [styles.lifted, { transform: [{ translateY: lifted }, { scale: 1.04 }] }],
      ]}
    >
      <View style={lifted && styles.clipped}>{children}</View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  lifted: StylesHelper.liftedCard,
  clipped: { borderRadius: StylesHelper.liftedCard.borderRadius, overflow: 'hidden' },
});
