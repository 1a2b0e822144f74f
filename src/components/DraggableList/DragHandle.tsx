import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { dragArea } from '@/platform/drawing/motion';
import { adjustable } from '@/platform/presses/adjustable';
import { describeHandle, describePlace } from '@/texts/spoken';
import { RearrangeIcon } from '../icons';
import { type DragEvents, useDrag } from './useDrag';

export interface DragHandleProps extends DragEvents {
  /** What it moves. */
  name: string;
  /** From 0, among `count`: screen readers say it. */
  place: number;
  count: number;
  /** The same way without a finger: keys and screen readers move by one place up (-1) or down (1). */
  onStep: (step: -1 | 1) => void;
  /** In place of the two lines. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * What a finger takes to move something. `DraggableList` has them in its rows; what moves between several cards
 * takes them by itself, draws its own floating row and finds out where that would land.
 */
export function DragHandle({ name, place, count, onStep, children, style, ...events }: DragHandleProps) {
  return (
    <View
      role="slider"
      aria-label={describeHandle(name)}
      aria-valuemin={1}
      aria-valuemax={count}
      aria-valuenow={place + 1}
      aria-valuetext={describePlace(place + 1, count)}
      {...useDrag(events)}
      {...adjustable((steps) => onStep(steps > 0 ? -1 : 1))}
      style={[styles.handle, dragArea, style]}
    >
      {children ?? <RearrangeIcon />}
    </View>
  );
}

const styles = StyleSheet.create({
  handle: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
});
