import { memo, type ReactNode, type Ref } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';
import { hasRipple } from '@/platform/presses/ripple';
import { touchArea } from '@/platform/presses/touchArea';
import { Spinner } from '../MainLoader';
import { EViewColors } from '../theme';
import { TouchableOpacity } from '../touchables';
import { ButtonTitle, type ButtonTitleHandle } from './ButtonTitle';
import { buttonLooks, IButtonSize, IButtonType, maskStyles, styles, untypedLook } from './buttonStyles';

export interface VeltoButtonProps extends Omit<TouchableOpacityProps, 'children'> {
  title?: string;
  type?: IButtonType;
  size?: IButtonSize;
  disabled?: boolean;
  /** Shows a spinner in place of the title. Presses still arrive unless `disabled` is set too. */
  isLoading?: boolean;
  stretch?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** The page's colour behind an `underline` button. */
  backgroundColor?: string;
  leftView?: ReactNode;
  /** Replaces the shown text without redrawing the button: a countdown, for example. */
  refText?: Ref<ButtonTitleHandle>;
}

export const VeltoButton = memo(function VeltoButton({
  title,
  type,
  size = IButtonSize.big,
  disabled = false,
  isLoading,
  stretch = true,
  style,
  textStyle,
  backgroundColor = EViewColors.background,
  leftView,
  refText,
  ...touchableProps
}: VeltoButtonProps) {
  const look = type ? buttonLooks[type] : untypedLook;
  const isSmall = size === IButtonSize.small;
  const isUnderline = type === IButtonType.underline;
  const frame: StyleProp<ViewStyle> = [
    styles.frame,
    stretch ? styles.stretched : styles.fitted,
    look.frame,
    isUnderline && { backgroundColor },
    isSmall && styles.smallFrame,
    disabled && look.disabled,
    style,
  ];
  const area = isSmall || type === IButtonType.link || isUnderline ? touchArea(12) : undefined;
  const props = {
    accessibilityRole: 'button',
    accessibilityLabel: isLoading ? title : undefined,
    'aria-busy': isLoading,
    ...area,
    ...touchableProps,
    disabled,
  } as const;
  const content = isLoading ? (
    <Spinner color={look.feedback} />
  ) : (
    <ButtonTitle
      title={title}
      handle={refText}
      style={[styles.title, look.title, isSmall && styles.smallTitle, textStyle]}
    />
  );

  if (isUnderline) {
    return (
      <TouchableOpacity {...props} style={frame}>
        <View style={[maskStyles.top, { backgroundColor }]} />
        <View style={[maskStyles.left, { backgroundColor }]} />
        <View style={[maskStyles.right, { backgroundColor }]} />
        {content}
      </TouchableOpacity>
    );
  }
  if (hasRipple && type !== IButtonType.link) {
    const { paddingHorizontal, minWidth, ...outer } = StyleSheet.flatten<ViewStyle>(frame);
    // In a frame as wide as its title, what grows would widen it to all the room there is.
    const fills = outer.width !== undefined;
    return (
      // Android finds no touch beside a view that clips its content unless that view has the area too.
      <View {...area} style={outer}>
        <Pressable
          {...props}
          android_ripple={{ color: look.feedback }}
          style={[styles.content, styles.ripple, fills && styles.filling, { paddingHorizontal, minWidth }]}
        >
          {leftView}
          {content}
        </Pressable>
      </View>
    );
  }
  return (
    <TouchableOpacity {...props} style={frame}>
      {leftView}
      <View pointerEvents="box-only" style={styles.content}>
        {content}
      </View>
    </TouchableOpacity>
  );
});
