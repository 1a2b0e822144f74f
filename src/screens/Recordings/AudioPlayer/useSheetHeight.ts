import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, PanResponder } from 'react-native';
import { useHandler } from '@/components/hooks';
import { hasNativeDriver, isMotionReduced } from '@/platform/drawing/motion';
import type { SheetIndex } from './heights';

const MOVE_TIME = 300;
/** A finger that moves less is a tap. */
const DRAG_START = 4;
/** Milliseconds that a flung sheet goes on for. */
const FLING = 150;
/** Points in a millisecond. */
const FASTEST = 2;

/** How high the sheet stands: at one of three heights, or where a finger holds it. */
export function useSheetHeight(
  heights: readonly number[],
  index: SheetIndex,
  onRest: (index: SheetIndex) => void,
) {
  const [height] = useState(() => new Animated.Value(0));
  const [isDragged, setIsDragged] = useState(false);
  const start = useRef(0);
  const rest = heights[index];

  const moveTo = useHandler((toValue: number) =>
    Animated.timing(height, {
      toValue,
      duration: isMotionReduced() ? 0 : MOVE_TIME,
      easing: Easing.out(Easing.ease),
      useNativeDriver: hasNativeDriver,
    }).start(),
  );
  useEffect(() => {
    if (!isDragged) moveTo(rest);
  }, [rest, isDragged, moveTo]);

  const begin = useHandler(() => {
    start.current = rest;
  });
  const drag = useHandler((distance: number) => {
    if (!isDragged && Math.abs(distance) <= DRAG_START) return;
    setIsDragged(true);
    height.setValue(Math.max(heights[0], Math.min(start.current - distance, heights[heights.length - 1])));
  });
  const drop = useHandler((distance: number, speed: number) => {
    // Two events of the same moment make an endless speed, or none at all.
    const fling = Math.max(-FASTEST, Math.min(speed || 0, FASTEST)) * FLING;
    const end = start.current - distance - fling;
    const distances = heights.map((each) => Math.abs(each - end));
    onRest(distances.indexOf(Math.min(...distances)));
    setIsDragged(false);
  });

  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      // A quick mouse has left the handle before it counts as moving.
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dy) > Math.max(DRAG_START, Math.abs(dx)),
      onPanResponderGrant: begin,
      onPanResponderMove: (_, { dy }) => drag(dy),
      onPanResponderRelease: (_, { dy, vy }) => drop(dy, vy),
      onPanResponderTerminate: () => drop(0, 0),
    }),
  );

  return { height, isDragged, panHandlers };
}
