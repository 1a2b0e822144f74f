/*
 * Draws a pulsing bar with a horizontal gradient in place of text. The outer view sets the size
 * and the gradient fills it.
 */
import { memo } from 'react';
import { type DimensionValue, StyleSheet } from 'react-native';
import { LinearGradient } from '@/platform/drawing/gradient';
import { PulsingView } from '@/platform/drawing/PulsingView';
import { EViewColors } from '../theme';

const COLORS = [EViewColors.background, EViewColors.transparent] as const;

interface TextLoaderProps {
  height?: number;
  width?: DimensionValue;
  colors?: readonly [string, string, ...string[]];
}

/** Stands for a line of text that is still loading. */
export const TextLoader = memo(function TextLoader({ height = 16, width, colors = COLORS }: TextLoaderProps) {
  // Without a width, or with 0, the bar takes its parent's full width and may shrink beside
  // neighbours in a row.
  return (
    <PulsingView style={[{ height }, width ? { width } : styles.stretched]}>
      <LinearGradient colors={colors} start={START} end={END} style={styles.bar} />
    </PulsingView>
  );
});

/**
 * Declared below the component, which is fine because it is read only at render, after the module
 * has loaded.
 */
const START = { x: 0, y: 0 };
const END = { x: 1, y: 0 };

const styles = StyleSheet.create({
  stretched: { width: '100%', flexShrink: 1 },
  bar: { flex: 1, borderRadius: 4 },
});
