/*
 * Draws a row of tabs whose active index belongs to the parent: a press only reports through
 * `onChange`, and the tile moves once `currentIndex` comes back changed. The tile's place is an
 * animated number counted in segments, which rendering multiplies by the segment's width. An
 * effect springs that number to each new index.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { useWindowSize } from '@/platform/device/windowSize';
import { hasNativeDriver, isMotionReduced } from '@/platform/drawing/motion';
import { ownColors } from '@/platform/drawing/ownColors';
import { touchArea } from '@/platform/presses/touchArea';
import { EFontWeight, EGeneralColors, EViewColors, textStyles } from '../theme';
import { TouchableOpacity } from '../touchables';

export interface SegmentedControlProps {
  /**
   * The texts double as React keys, so they must differ from each other.
   */
  segments: readonly string[];
  currentIndex: number;
  /** Also for a press on the active segment. */
  onChange: (index: number) => void;
  isDisable?: boolean;
  /** Free room on both sides. */
  containerMargin?: number;
}

/** A track of equal segments; a white tile slides behind the active one. */
export function SegmentedControl(props: SegmentedControlProps) {
  const { segments, currentIndex, onChange, isDisable = false, containerMargin = 0 } = props;
  const { width } = useWindowSize();
  // Reckoned from the window, so the control has to span it except for `containerMargin`. With a
  // window of 390, a margin of 15 and three segments, each gets 360 / 3 = 120; the tile is 116
  // wide and moves by 240 for index 2.
  const segmentWidth = (width - containerMargin * 2) / segments.length;
  // Created once and kept for the component's life. It starts at the current index, so the tile
  // doesn't slide in on the first render.
  const [position] = useState(() => new Animated.Value(currentIndex));

  // Depends on the index alone: when the window changes its width, the tile follows by the
  // multiplication, without a new animation.
  useEffect(() => {
    if (isMotionReduced()) {
      position.setValue(currentIndex);
      return;
    }
    const move = Animated.spring(position, {
      toValue: currentIndex,
      stiffness: 150,
      damping: 20,
      mass: 1,
      overshootClamping: false,
      restSpeedThreshold: 0.001,
      restDisplacementThreshold: 0.001,
      useNativeDriver: hasNativeDriver,
    });
    move.start();
    // Stops the old spring before the next one starts, and on unmount. The tile then goes on from
    // wherever it was.
    return () => move.stop();
  }, [currentIndex, position]);

  return (
    <View accessibilityRole="tablist" style={[styles.track, { marginHorizontal: containerMargin }]}>
      <Animated.View
        style={[
          styles.tile,
          {
            width: segmentWidth - TILE_MARGIN * 2,
            transform: [{ translateX: Animated.multiply(position, segmentWidth) }],
          },
        ]}
      />
      {segments.map((text, index) => {
        const isActive = index === currentIndex;
        return (
          <TouchableOpacity
            key={text}
            accessibilityRole="tab"
            accessibilityState={{ selected: isActive, disabled: isDisable }}
            aria-selected={isActive}
            disabled={isDisable}
            {...touchArea(2)}
            onPress={() => onChange(index)}
            style={[styles.segment, isDisable && styles.disabled]}
          >
            <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.text, isActive && styles.activeText]}>
              {text}
            </Text>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

/**
 * Gap between tile and track. The tile's width loses it twice, as `left` already shifts the tile
 * by one gap.
 */
const TILE_MARGIN = 2;

const styles = StyleSheet.create({
  track: {
    ...ownColors,
    flexDirection: 'row',
    height: 40,
    borderRadius: 14,
    backgroundColor: EViewColors.searchBarBackground,
  },
  tile: {
    position: 'absolute',
    top: TILE_MARGIN,
    bottom: TILE_MARGIN,
    left: TILE_MARGIN,
    borderRadius: 12,
    backgroundColor: EGeneralColors.white,
    // Android would draw a tile that is raised by `elevation` above its text.
    boxShadow: `0 2px 8px ${EViewColors.bannerShadow}1A`,
  },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6 },
  disabled: { opacity: 0.5 },
  text: { ...textStyles.row, textAlign: 'center' },
  activeText: { fontWeight: EFontWeight.semibold },
});
