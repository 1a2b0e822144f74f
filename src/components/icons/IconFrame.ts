import type { ComponentType, PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg from 'react-native-svg';

/** What a caller may set on an icon's drawing. */
export interface IconProps {
  width?: number;
  height?: number;
  fill?: string;
  opacity?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

// The library's browser types do not know React Native's styles, though its code does.
export const IconFrame = Svg as ComponentType<PropsWithChildren<IconProps & { viewBox: string }>>;
