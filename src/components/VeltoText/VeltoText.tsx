import { memo, type ReactNode } from 'react';
import { type StyleProp, Text, type TextProps, type TextStyle } from 'react-native';
import { Device } from '@/app/Device';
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

export interface VeltoTextProps extends TextProps {
  children?: ReactNode;
  category?: ETextCategory;
  color?: ETextColor;
  weight?: EFontWeight;
  textAlign?: ETextAlign;
  style?: StyleProp<TextStyle>;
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

/** Text of the type scale. Web addresses in a plain string become links. */
export const VeltoText = memo(function VeltoText(props: VeltoTextProps) {
  const { children, category, color, weight, textAlign, style, ...textProps } = props;
  const runs = typeof children === 'string' ? splitLinks(children) : [];
  return (
    <Text {...textProps} style={getTextStyle(props)}>
      {runs.some(({ isLink }) => isLink)
        ? runs.map(({ start, text, isLink }) =>
            isLink ? (
              <Text
                {...textProps}
                key={start}
                accessibilityRole="link"
                style={getTextStyle({ ...props, color: ETextColor.link })}
                onPress={() => safeOpenURL('VeltoText', text)}
              >
                {text}
              </Text>
            ) : (
              text
            ),
          )
        : children}
    </Text>
  );
});
