import { useRef, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { swipeArea } from '@/platform/drawing/motion';
import { ownColors } from '@/platform/drawing/ownColors';
import { adjustable } from '@/platform/presses/adjustable';
import { EGeneralColors, EViewColors } from '../theme';

export interface SliderProps {
  /** What a screen reader calls it. */
  label: string;
  value: number;
  minimum?: number;
  maximum?: number;
  step?: number;
  /** What one press of an arrow key moves. */
  keyStep?: number;
  /** The value in words: "5 мин". */
  valueText?: string;
  disabled?: boolean;
  /** 12 in players, 20 in forms. */
  thumbSize?: number;
  /** While the finger moves. */
  onSlide?: (value: number) => void;
  /** Only what a person has chosen; another `value` from outside tells nothing. */
  onChange: (value: number) => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * A line with a knob, moved by a finger, by a press anywhere on it, or by the arrow keys. At both ends the knob
 * reaches beyond the line by half its size.
 */
export function Slider(props: SliderProps) {
  const { label, value, minimum = 0, maximum = 100, step = 1, keyStep = step, valueText } = props;
  const { disabled = false, thumbSize = 20, onSlide, onChange, style } = props;
  const bar = useRef<View>(null);
  const place = useRef({ left: 0, width: 0 });
  const [touched, setTouched] = useState<number>();
  const range = maximum - minimum;
  const shown = Math.max(minimum, Math.min(touched ?? value, maximum));
  const share = ((shown - minimum) / range) * 100;

  const toValue = (next: number) =>
    Math.max(minimum, Math.min(minimum + Math.round((next - minimum) / step) * step, maximum));
  // The position within the touched view means another view in each browser, so the page's is taken.
  const valueAt = ({ nativeEvent }: GestureResponderEvent) => {
    const { left, width } = place.current;
    return toValue(minimum + ((nativeEvent.pageX - left) / Math.max(width, 1)) * range);
  };
  const measure = (onMeasured: () => void) =>
    bar.current?.measure((_x, _y, width, _height, left) => {
      place.current = { left, width };
      onMeasured();
    });
  const slide = (event: GestureResponderEvent) => {
    const next = valueAt(event);
    setTouched(next);
    onSlide?.(next);
  };

  const handlers = disabled
    ? undefined
    : {
        onStartShouldSetResponder: () => true,
        onMoveShouldSetResponder: () => true,
        onResponderTerminationRequest: () => false,
        onResponderGrant: (event: GestureResponderEvent) => {
          event.persist();
          measure(() => slide(event));
        },
        onResponderMove: (event: GestureResponderEvent) => {
          if (place.current.width) slide(event);
        },
        onResponderRelease: (event: GestureResponderEvent) => {
          event.persist();
          // A short press ends before it was measured where the bar stands.
          measure(() => {
            setTouched(undefined);
            onChange(valueAt(event));
          });
        },
        onResponderTerminate: () => setTouched(undefined),
        ...adjustable((steps) => onChange(toValue(value + steps * keyStep))),
      };

  return (
    <View
      ref={bar}
      role="slider"
      aria-label={label}
      aria-valuemin={minimum}
      aria-valuemax={maximum}
      aria-valuenow={shown}
      aria-valuetext={valueText}
      aria-disabled={disabled}
      {...handlers}
      style={[styles.bar, swipeArea, style]}
    >
      <View pointerEvents="none" style={styles.line}>
        <View style={[styles.fill, { width: `${share}%` }]} />
      </View>
      <View
        pointerEvents="none"
        style={[
          styles.thumb,
          { width: thumbSize, height: thumbSize, borderRadius: thumbSize / 2 },
          { left: `${share}%`, marginLeft: -thumbSize / 2 },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { ...ownColors, justifyContent: 'center', height: 44 },
  line: { height: 4, borderRadius: 2, overflow: 'hidden', backgroundColor: EViewColors.border },
  fill: { height: 4, backgroundColor: EGeneralColors.primary },
  thumb: { position: 'absolute', backgroundColor: EGeneralColors.primary },
});
