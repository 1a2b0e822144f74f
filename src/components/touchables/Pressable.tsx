/*
 * Wraps the native pressable to give it a default button role and a pressed opacity.
 */
import type { ReactNode } from 'react';
import { useCallback } from 'react';
import {
  Pressable as NativePressable,
  type PressableProps as NativePressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { hasRipple } from '@/platform/presses/ripple';
import { PRESSED_OPACITY } from './TouchableOpacity';

/**
 * The native function forms of `style` and `children` are left out.
 */
export interface PressableProps extends Omit<NativePressableProps, 'style' | 'children'> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  activeOpacity?: number;
}

/** A view that dims while a finger is on it. */
export function Pressable({ style, activeOpacity, ...props }: PressableProps) {
  // An explicit opacity wins, even 0. Where a ripple already shows the press, the view stays at 1.
  const pressedOpacity = activeOpacity ?? (hasRipple && props.android_ripple ? 1 : PRESSED_OPACITY);
  // The caller's style comes last, so an `opacity` in it switches the dimming off.
  const getStyle = useCallback(
    ({ pressed }: PressableStateCallbackType) => [{ opacity: pressed ? pressedOpacity : 1 }, style],
    [style, pressedOpacity],
  );
  return <NativePressable accessibilityRole="button" {...props} style={getStyle} />;
}
