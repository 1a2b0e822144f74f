/*
 * Draws a track of tabs and a highlight that slides to the selected one. A press or a changed
 * `activeIndex` sets `selected`, and an effect then moves the animated `position` and reports the
 * index. `position` counts in indexes; the left edges in `places` turn it into a distance. Layout
 * events of the track and of the buttons fill `places`, so the highlight gets its width only after
 * the selected button has been measured.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { hasNativeDriver, isMotionReduced } from '@/platform/drawing/motion';
import { ownColors } from '@/platform/drawing/ownColors';
import { touchArea } from '@/platform/presses/touchArea';
import { Device } from '@/services/Device';
import { useChange, useHandler } from '../hooks';
import { EGeneralColors, ETextColors, EViewColors } from '../theme';
import { TouchableOpacity } from '../touchables';

export interface SegmentButton {
  name: string;
  /**
   * Runs at the press itself, before `onChange`, and also for a button that is already selected.
   */
  onPress?: () => void;
}

export interface VeltoSegmentControlProps {
  buttonList: readonly SegmentButton[];
  /**
   * Sets the start and, when it changes, the selection. A press doesn't wait for the caller, so
   * the shown index can differ from this one.
   */
  activeIndex?: number;
  /** Once when the control first shows and after every change. */
  onChange?: (index: number) => void;
  /** Equal widths that fill the track. */
  stretch?: boolean;
  isDisable?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  periodContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Goes to the buttons and to the highlight alike. A width in it wins over `stretch` for the
   * buttons, while the highlight takes its measured width once there is one.
   */
  listItemStyle?: StyleProp<ViewStyle>;
}

/**
 * A button's left edge and width, measured from the track.
 */
interface Place {
  x: number;
  width: number;
}

/**
 * Rounded down, so the widths never exceed the track: three buttons get 33% each, 99% together.
 */
const getComponentWidth = (count: number): `${number}%` => `${Math.floor(100 / count)}%`;

/** Buttons of which one is selected; the highlight slides under it. */
export function VeltoSegmentControl(props: VeltoSegmentControlProps) {
  const { buttonList, activeIndex = 0, onChange, stretch, isDisable = false, listItemStyle } = props;
  const [selected, setSelected] = useState(activeIndex);
  const [places, setPlaces] = useState<Readonly<Record<number, Place>>>({});
  // Made once and kept for the life of the control. It starts at the first selected index, so the
  // first run of the effect has no way to cover.
  const [position] = useState(() => new Animated.Value(activeIndex));

  useChange(activeIndex, () => setSelected(activeIndex));
  const report = useHandler((index: number) => onChange?.(index));
  useEffect(() => {
    if (isMotionReduced()) position.setValue(selected);
    else {
      Animated.spring(position, {
        toValue: selected,
        speed: 10,
        bounciness: 6,
        useNativeDriver: hasNativeDriver,
      }).start();
    }
    // Sent as the motion starts, without waiting for its end.
    report(selected);
  }, [selected, position, report]);

  const track = useRef<View>(null);
  const buttons = useRef<(View | null)[]>([]);
  // Browsers report a layout only for another size: buttons that a wider track has moved say nothing.
  const measure = () =>
    buttons.current.forEach((button, index) => {
      if (!track.current) return;
      // The buttons answer one by one, so each adds its place to the newest record; a plain update
      // could lose the places of the others.
      button?.measureLayout(track.current, (x, _y, width) =>
        setPlaces((before) => ({ ...before, [index]: { x, width } })),
      );
    });

  const edges = buttonList.map((_, index) => places[index]?.x ?? 0);
  // An interpolation needs at least two points, so a lone button uses its edge directly. With
  // edges at 4 and 84, a position of 0.5 gives 44. Past the last index the line simply goes on, so
  // the spring can overshoot.
  const translateX =
    edges.length > 1
      ? position.interpolate({ inputRange: edges.map((_, index) => index), outputRange: edges })
      : (edges[0] ?? 0);

  return (
    <View style={[styles.container, props.containerStyle]}>
      <View
        ref={track}
        accessibilityRole="tablist"
        onLayout={measure}
        style={[styles.track, props.periodContainerStyle]}
      >
        <Animated.View
          style={[
            styles.highlight,
            listItemStyle,
            { width: places[selected]?.width, transform: [{ translateX }] },
          ]}
        />
        {buttonList.map(({ name, onPress }, index) => {
          const isSelected = index === selected;
          return (
            <TouchableOpacity
              key={name}
              ref={(button: View | null) => {
                // React passes null for a button that goes away, and `measure` skips such an
                // entry.
                buttons.current[index] = button;
              }}
              accessibilityRole="tab"
              accessibilityState={{ selected: isSelected, disabled: isDisable }}
              aria-selected={isSelected}
              disabled={isDisable}
              {...touchArea(6)}
              onLayout={measure}
              onPress={() => {
                setSelected(index);
                onPress?.();
              }}
              style={[
                styles.button,
                stretch && { width: getComponentWidth(buttonList.length) },
                listItemStyle,
              ]}
            >
              <Text numberOfLines={1} style={[styles.name, isSelected && styles.selectedName]}>
                {name}
              </Text>
            </TouchableOpacity>
          );
        })}
      </View>
    </View>
  );
}

/**
 * The highlight fills the track's height of 40 less 4 above and 4 below. It is drawn before the
 * buttons, so their names stay on top of it.
 */
const styles = StyleSheet.create({
  container: { flexDirection: 'row', backgroundColor: EGeneralColors.white },
  track: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 40,
    padding: 4,
    borderRadius: 8,
    backgroundColor: EViewColors.background,
  },
  highlight: {
    ...ownColors,
    position: 'absolute',
    left: 0,
    top: 4,
    height: 32,
    borderRadius: 8,
    backgroundColor: EGeneralColors.primary,
  },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: Device.isSE ? 75 : 77,
    height: 40,
    borderRadius: 8,
  },
  name: { fontSize: 13, lineHeight: 18, color: ETextColors.hint },
  selectedName: { ...ownColors, color: EGeneralColors.white },
});
