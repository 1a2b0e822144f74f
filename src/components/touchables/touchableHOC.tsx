import type { ComponentType, PropsWithChildren } from 'react';
import { type GestureResponderEvent, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { hasRipple } from '@/platform/presses/ripple';
import { TouchableOpacity } from './TouchableOpacity';

interface TouchableProps {
  touchableHandler?: (event: GestureResponderEvent) => void;
  wrapperStyle?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Names the whole control; without it its texts do. */
  accessibilityLabel?: string;
}

/** Makes a component one touchable with the platform's feedback. Call it once, outside of any component. */
export const touchableHOC =
  <Props extends object>(Component: ComponentType<Props>) =>
  ({
    touchableHandler,
    wrapperStyle,
    disabled,
    accessibilityLabel,
    ...props
  }: PropsWithChildren<Props & TouchableProps>) => {
    const touchable = {
      accessibilityRole: 'button',
      accessibilityLabel,
      disabled,
      onPress: touchableHandler,
      style: wrapperStyle,
    } as const;
    const content = <Component {...(props as unknown as Props)} />;
    return hasRipple ? (
      // Without a colour or a shape of its own there would be no ripple, not even the system's.
      <Pressable {...touchable} android_ripple={{ borderless: false, foreground: true }}>
        <View pointerEvents="none">{content}</View>
      </Pressable>
    ) : (
      <TouchableOpacity {...touchable}>{content}</TouchableOpacity>
    );
  };
