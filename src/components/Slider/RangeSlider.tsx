/*
 * Turns drags and screen reader steps on two handles into a new pair of values. The values belong
 * to the parent: both kinds of input end in `move`, which snaps, limits and reports, and the
 * handles shift only when the new `values` are rendered. A drag runs through `grip` first, which
 * notes the starting value, then through `drag` for each movement.
 */
import { useRef, useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';
import { dragArea } from '@/platform/drawing/motion';
import { ownColors } from '@/platform/drawing/ownColors';
import { adjustable } from '@/platform/presses/adjustable';
import { useHandler } from '../hooks';
import { EGeneralColors, EViewColors } from '../theme';

/** The lower and the upper value. */
export type Range = readonly [number, number];

export interface RangeSliderProps {
  values: Range;
  min: number;
  max: number;
  /**
   * Counted from `min`, not from zero.
   */
  step?: number;
  /** While a handle moves. */
  onChange: (values: Range) => void;
  /** What a screen reader calls the handles. */
  labels: readonly [string, string];
  /** A value as a screen reader says it. */
  describe?: (value: number) => string;
}

/** One track with two handles that can't pass each other. */
export function RangeSlider({ values, min, max, step = 1, onChange, labels, describe }: RangeSliderProps) {
  // Zero until the first layout; drags are ignored until then, as the distance is divided by it.
  const [width, setWidth] = useState(0);
  // Value of the gripped handle when its drag began.
  const start = useRef(0);

  const move = useHandler((handle: number, value: number) => {
    const [lower, upper] = values;
    // With `min` 0, `max` 10 and `step` 4, a value of 10 rounds to 12 and is cut back to 10 below,
    // so `max` can be reached even when it isn't a whole number of steps away.
    const stepped = min + Math.round((value - min) / step) * step;
    // The other handle's value is the inner limit, so the two may meet but the pair stays in
    // order.
    const next: Range =
      handle === 0
        ? [Math.min(Math.max(stepped, min), upper), upper]
        : [lower, Math.max(Math.min(stepped, max), lower)];
    // Movement within the same step reports nothing.
    if (next[handle] !== values[handle]) onChange(next);
  });
  const grip = useHandler((handle: number) => {
    start.current = values[handle];
  });
  // `distance` is the whole way since the grip, hence the sum with the starting value rather than
  // the current one. On a track of 300 for 0 to 100, a drag of 45 from 20 gives 20 + 15 = 35.
  const drag = useHandler((handle: number, distance: number) => {
    if (width) move(handle, start.current + (distance / width) * (max - min));
  });

  // Made once, because a responder keeps the state of its gesture and must outlast the renders
  // that `onChange` causes in mid-drag.
  const [responders] = useState(() =>
    [0, 1].map((handle) =>
      PanResponder.create({
        onStartShouldSetPanResponder: () => true,
        onMoveShouldSetPanResponder: () => true,
        // The sheet below must not take the finger away.
        onPanResponderTerminationRequest: () => false,
        onPanResponderGrant: () => grip(handle),
        onPanResponderMove: (_, { dx }) => drag(handle, dx),
      }),
    ),
  );

  // Distances from the left end; `max` must be greater than `min`. On a track of 300 for 0 to 100,
  // the values 20 and 50 lie at 60 and 150, with 90 coloured between them.
  const places = values.map((value) => ((value - min) / (max - min)) * width);
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.box}>
      <View style={styles.track} />
      <View style={[styles.track, styles.chosen, { left: places[0], width: places[1] - places[0] }]} />
      {values.map((value, handle) => (
        <View
          key={labels[handle]}
          {...responders[handle].panHandlers}
          {...adjustable((steps) => move(handle, value + steps * step))}
          role="slider"
          aria-label={labels[handle]}
          aria-valuemin={min}
          aria-valuemax={max}
          aria-valuenow={value}
          aria-valuetext={describe?.(value)}
          style={[
            styles.area,
            dragArea,
            { left: places[handle] - AREA / 2 },
            // Both at the right end: only the lower one can leave it.
            handle === 0 && value > (min + max) / 2 && styles.above,
          ]}
        >
          <View style={styles.handle} />
        </View>
      ))}
    </View>
  );
}

/**
 * The side of the square that takes the touch, centred on the smaller visible handle.
 */
const AREA = 44;
/**
 * Half of it is the box's side margin, so a handle at either end doesn't stick out.
 */
const HANDLE = 16;

const styles = StyleSheet.create({
  box: { ...ownColors, justifyContent: 'center', height: AREA, marginHorizontal: HANDLE / 2 },
  track: { height: 4, borderRadius: 2, backgroundColor: EViewColors.border },
  chosen: { position: 'absolute', backgroundColor: EGeneralColors.primary },
  area: { position: 'absolute', alignItems: 'center', justifyContent: 'center', width: AREA, height: AREA },
  above: { zIndex: 1 },
  handle: {
    width: HANDLE,
    height: HANDLE,
    borderRadius: HANDLE / 2,
    backgroundColor: EGeneralColors.primary,
  },
});
