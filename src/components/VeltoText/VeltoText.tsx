import { memo, type ReactNode } from 'react';
import {
  type GestureResponderEvent,
  type StyleProp,
  StyleSheet,
  Text,
  type TextProps,
  type TextStyle,
} from 'react-native';
import { keyboardPress } from '@/platform/presses/keyboardPress';
import { Device } from '@/services/Device';
import {
  type EFontWeight,
  type ETextAlign,
  type ETextCategory,
  ETextColor,
  styleAndroid,
  styleIOS,
  textColorMap,
} from '../theme';
import { safeOpenURL } from './safeOpenURL';
import { splitLinks } from './splitLinks';
import { usePressedLook } from './usePressedLook';

export interface VeltoTextProps extends Omit<TextProps, 'onPress'> {
  children?: ReactNode;
  category?: ETextCategory;
  color?: ETextColor;
  weight?: EFontWeight;
  textAlign?: ETextAlign;
  style?: StyleProp<TextStyle>;
  onPress?: (event?: GestureResponderEvent) => void;
}

const scale = Device.isIOS ? styleIOS : styleAndroid;

export const getTextStyle = ({
  category,
  color,
  weight,
  textAlign,
  style,
}: Pick<VeltoTextProps, 'category' | 'color' | 'weight' | 'textAlign' | 'style'>): StyleProp<TextStyle>[] => [
  category && scale[category],
  color && textColorMap[color] ? { color: textColorMap[color] } : undefined,
  weight && { fontWeight: weight },
  textAlign && { textAlign },
  style,
];

const Link = ({ style, ...props }: TextProps) => {
  const { feedback, look } = usePressedLook(true);
  return <Text accessibilityRole="link" {...feedback} {...props} style={[styles.link, style, look]} />;
};

/** Text of the type scale. Web addresses in a plain string become links. */
export const VeltoText = memo(function VeltoText(props: VeltoTextProps) {
  const { children, category, color, weight, textAlign, style, ...textProps } = props;
  const { feedback, look } = usePressedLook(Boolean(textProps.onPress));
  const runs = typeof children === 'string' ? splitLinks(children) : [];
  return (
    <Text
      accessibilityRole={textProps.onPress && 'button'}
      // The first level is the title of the screen.
      aria-level={textProps.accessibilityRole === 'header' ? 2 : undefined}
      {...feedback}
      {...textProps}
      {...keyboardPress(textProps.onPress)}
      style={[Number(textProps.numberOfLines) > 1 && styles.cut, getTextStyle(props), look]}
    >
      {runs.some(({ isLink }) => isLink)
        ? runs.map(({ start, text, isLink }) => {
            if (!isLink) return text;
            const open = () => safeOpenURL('VeltoText', text);
            return (
              <Link
                {...textProps}
                {...keyboardPress(open)}
                key={start}
                // A browser would give a shortened link a line of its own.
                numberOfLines={undefined}
                accessibilityRole="link"
                style={getTextStyle({ ...props, color: ETextColor.link })}
                onPress={open}
              >
                {text}
              </Link>
            );
          })
        : children}
    </Text>
  );
});

const styles = StyleSheet.create({
  // Not everybody sees the colour.
  link: { textDecorationLine: 'underline' },
  // Browsers would let a long word push what stands beside it off the screen, though not from a single line.
  cut: { minWidth: 0 },
});
