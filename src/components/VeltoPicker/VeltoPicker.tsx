/*
 * Shows options in a modal in one of two forms: a short list is measured against its anchor and
 * unfolds there, a longer one scrolls in a tall sheet. The component keeps no selection and
 * doesn't close itself. A press only reports the value, and the owner answers through
 * selectedValue and visible.
 */
import { type RefObject, useEffect, useState } from 'react';
import {
  Animated,
  Easing,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { useBottomInset } from '@/platform/device/safeArea';
import { hasNativeDriver, isMotionReduced } from '@/platform/drawing/motion';
import { measureInHost } from '../DialogHost';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors } from '../theme';
import { TouchableOpacity } from '../touchables';
import { VeltoModal } from '../VeltoModal';

/**
 * The item style fixes each row at this height, so the list's height is known from the number of
 * items before anything is laid out.
 */
const ITEM_HEIGHT = 48;
/** More than these don't unfold over the anchor but fill the screen. */
const MOST_FOLDED = 10;

export interface VeltoPickerItem<Value extends string | number = string | number> {
  value: Value;
  label: string;
}

export interface VeltoPickerProps<Value extends string | number> {
  data: readonly VeltoPickerItem<Value>[];
  selectedValue?: Value;
  onValueChange: (value: Value) => void;
  visible: boolean;
  onRequestClose: () => void;
  /** The view that the list unfolds over. */
  targetRef: RefObject<View | null>;
  duration?: number;
  style?: StyleProp<ViewStyle>;
}

/** A list of values that unfolds over the view it belongs to. */
export function VeltoPicker<Value extends string | number>(props: VeltoPickerProps<Value>) {
  const {
    data,
    selectedValue,
    onValueChange,
    visible,
    onRequestClose,
    targetRef,
    duration = 300,
    style,
  } = props;
  const isFolded = data.length <= MOST_FOLDED;
  const height = data.length * ITEM_HEIGHT;
  // Until the first measurement arrives the list has no width, and unfolding at 0 squeezes it
  // flat, so nothing flashes in the corner.
  const [place, setPlace] = useState({ top: 0, left: 0, width: 0 });
  const bottomInset = useBottomInset();
  // Created once and kept in state, because a new value on each render would drop the running
  // animation.
  const [unfolding] = useState(() => new Animated.Value(0));

  useEffect(() => {
    if (!visible || !isFolded) return;
    // In a host 800 high, five items take 240: an anchor at 700 gives min(700, 560) = 560, and the
    // list ends at the host's bottom edge. The outer max keeps the top at 0 when the host is lower
    // than the list.
    measureInHost(targetRef.current, ({ left, top, width, hostHeight }) => {
      // A list longer than the rest of the screen starts higher than its anchor.
      setPlace({ top: Math.max(Math.min(top, hostHeight - height), 0), left, width });
      // An earlier opening leaves the value at 1; without this reset the next one would have
      // nothing to animate.
      unfolding.setValue(0);
      Animated.timing(unfolding, {
        toValue: 1,
        duration: isMotionReduced() ? 0 : duration,
        easing: Easing.ease,
        useNativeDriver: hasNativeDriver,
      }).start();
    });
  }, [visible, isFolded, targetRef, duration, unfolding, height]);

  const options = data.map(({ value, label }) => {
    // The current value can't be pressed, so onValueChange hears only of a different one. The
    // comparison is strict: the string '1' doesn't select the number 1.
    const isSelected = value === selectedValue;
    return (
      <TouchableOpacity
        key={value}
        accessibilityRole="radio"
        aria-checked={isSelected}
        disabled={isSelected}
        onPress={() => onValueChange(value)}
        style={[styles.item, isSelected && styles.selected]}
      >
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
      </TouchableOpacity>
    );
  });
  // Scaling works from the middle, so the shift holds the top edge still. At half way a list of
  // 240 is drawn 120 high around its middle at 120, and moving it by -60 makes it span 0 to 120.
  const translateY = unfolding.interpolate({ inputRange: [0, 1], outputRange: [-height / 2, 0] });

  return (
    <VeltoModal visible={visible} isNativeModal onRequestClose={onRequestClose}>
      {isFolded ? (
        <Animated.View
          role="radiogroup"
          style={[
            styles.list,
            { ...place, height, transform: [{ translateY }, { scaleY: unfolding }] },
            style,
          ]}
        >
          {options}
        </Animated.View>
      ) : (
        <ScrollView style={[styles.long, style]} contentContainerStyle={{ paddingBottom: bottomInset }}>
          <View role="radiogroup">{options}</View>
        </ScrollView>
      )}
    </VeltoModal>
  );
}

const styles = StyleSheet.create({
  list: { position: 'absolute', backgroundColor: EGeneralColors.white, elevation: 8 },
  long: { marginTop: 120, backgroundColor: EGeneralColors.white, elevation: 8 },
  item: { justifyContent: 'center', height: ITEM_HEIGHT, paddingHorizontal: 16 },
  selected: { backgroundColor: EViewColors.backgroundDark },
  label: { maxWidth: '90%', fontSize: 18, fontWeight: EFontWeight.bold, color: ETextColors.dark },
});
