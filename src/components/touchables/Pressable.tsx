import type { ReactNode } from 'react';
import { useCallback } from 'react';
import {
  Pressable as NativePressable,
  type PressableProps as NativePressableProps,
  type PressableStateCallbackType,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

export interface PressableProps extends Omit<NativePressableProps, 'style' | 'children'> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  activeOpacity?: number;
}

/** A view that dims while a finger is on it. */
export function Pressable({ style, activeOpacity, ...props }: PressableProps) {
  const getStyle = useCallback(
    ({ pressed }: PressableStateCallbackType) => [{ opacity: pressed ? activeOpacity : 1 }, style],
    [style, activeOpacity],
  );
  return <NativePressable accessibilityRole="button" {...props} style={getStyle} />;
}
