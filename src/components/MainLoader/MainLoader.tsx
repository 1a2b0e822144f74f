/*
 * Lays a centred spinner over its surroundings, stretched to the parent's edges or sized to the
 * window. The layer is absolutely positioned, so siblings keep their layout, and it covers only
 * what is drawn before it.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useWindowSize } from '@/platform/device/windowSize';
import { EGeneralColors, EViewColors } from '../theme';
import { Spinner } from './Spinner';

interface MainLoaderProps {
  isVisible?: boolean;
  /** Covers its parent; otherwise the whole window. */
  isContained?: boolean;
  /**
   * Its background comes last in the style array, so it replaces the transparent one of the window
   * variant.
   */
  isBlur?: boolean;
  size?: 'large' | 'small';
}

export const MainLoader = memo(function MainLoader({
  isVisible = true,
  isContained = false,
  isBlur = false,
  size = 'large',
}: MainLoaderProps) {
  // Stands before the early return, because hooks must run in the same order whether the loader is
  // visible or not.
  const { width, height } = useWindowSize();
  if (!isVisible) return null;
  return (
    <View
      style={[
        styles.layer,
        isContained ? styles.contained : [styles.window, { width, height }],
        isBlur && styles.blur,
      ]}
    >
      <Spinner size={size} color={EGeneralColors.secondary} />
    </View>
  );
});

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, left: 0, alignItems: 'center', justifyContent: 'center' },
  contained: { right: 0, bottom: 0 },
  window: { backgroundColor: EViewColors.transparent },
  blur: { backgroundColor: EViewColors.backgroundBlur },
});
