/*
 * Defines the font weights, the alignments and a scale of text styles for each platform, plus the
 * map from colour names to colours. A text category is the key into either scale, and a colour
 * name the key into `textColorMap`. The code here doesn't choose between the two scales; whoever
 * reads them does. Both are built once at loading, so `Device.isSE` is read only then.
 */
import type { TextStyle } from 'react-native';
import { Device } from '@/services/Device';
import { EGeneralColors, ETabBarColors, ETextColors, EViewColors } from './colors';

// Weight and alignment go into styles as they are, so they are plain texts and not enum members.
export const EFontWeight = {
  slim: '100',
  regular: '400',
  medium: '500',
  semibold: '600',
  bold: '700',
} as const;
/**
 * Shares its name with the constant, so one import serves as the value and as the type, here the
 * union of the five weights.
 */
export type EFontWeight = (typeof EFontWeight)[keyof typeof EFontWeight];

export const ETextAlign = {
  left: 'left',
  right: 'right',
  center: 'center',
  justify: 'justify',
  auto: 'auto',
} as const;
export type ETextAlign = (typeof ETextAlign)[keyof typeof ETextAlign];

/**
 * The values must equal the field names of the two style classes, because a category is used as an
 * index into them.
 */
export enum ETextCategory {
  titleLarge = 'titleLarge',
  title = 'title',
  headline = 'headline',
  bodyLarge = 'bodyLarge',
  body = 'body',
  overline = 'overline',
  caption = 'caption',
}

/**
 * A new member needs an entry in `textColorMap`, or the `Record` there no longer compiles.
 */
export enum ETextColor {
  accent = 'accent',
  black = 'black',
  primary = 'primary',
  secondary = 'secondary',
  info = 'info',
  warning = 'warning',
  white = 'white',
  whiteOpacity80 = 'whiteOpacity80',
  whiteOpacity70 = 'whiteOpacity70',
  whiteOpacity60 = 'whiteOpacity60',
  whiteOpacity50 = 'whiteOpacity50',
  link = 'link',
  inactive = 'inactive',
  purple = 'purple',
}

/**
 * Makes both classes cover each category: one that is missing on either platform is a type error.
 */
type TypeScale = Record<ETextCategory, TextStyle>;

class StyleIOS implements TypeScale {
  titleLarge: TextStyle = { fontWeight: EFontWeight.bold, fontSize: 22, letterSpacing: 0.23, lineHeight: 26 };
  title: TextStyle = { fontWeight: EFontWeight.bold, fontSize: 20, letterSpacing: 0.38, lineHeight: 24 };
  headline: TextStyle = {
    fontWeight: EFontWeight.semibold,
    fontSize: 17,
    letterSpacing: -0.4099992,
    lineHeight: 22,
  };
  /**
   * Only the size and spacing of the letters shrink on the small device; the line height stays 22,
   * so the rhythm of the lines is kept.
   */
  bodyLarge: TextStyle = {
    fontWeight: EFontWeight.regular,
    fontSize: Device.isSE ? 15 : 17,
    letterSpacing: Device.isSE ? -0.24 : -0.41,
    lineHeight: 22,
  };
  body: TextStyle = {
    fontWeight: EFontWeight.regular,
    fontSize: Device.isSE ? 13 : 15,
    letterSpacing: -0.24,
    lineHeight: 27,
  };
  overline: TextStyle = {
    fontWeight: EFontWeight.bold,
    fontSize: 14,
    letterSpacing: -0.0868,
    lineHeight: 22,
  };
  caption: TextStyle = {
    fontWeight: EFontWeight.regular,
    fontSize: 13,
    letterSpacing: -0.08000005,
    lineHeight: 18,
  };
}

/**
 * Unlike the iOS scale, it has the same sizes on every device. Where `letterSpacing` is left out,
 * the platform's own spacing applies.
 */
class StyleAndroid implements TypeScale {
  titleLarge: TextStyle = { fontWeight: EFontWeight.bold, fontSize: 22, letterSpacing: 0.23, lineHeight: 26 };
  title: TextStyle = { fontWeight: EFontWeight.bold, fontSize: 18, lineHeight: 25 };
  /**
   * One step lighter than on iOS, 500 against 600.
   */
  headline: TextStyle = {
    fontWeight: EFontWeight.medium,
    fontSize: 17,
    letterSpacing: -0.4099992,
    lineHeight: 22,
    marginHorizontal: -0.4099992,
  };
  bodyLarge: TextStyle = { fontWeight: EFontWeight.regular, fontSize: 17, lineHeight: 30 };
  body: TextStyle = { fontWeight: EFontWeight.regular, fontSize: 15, lineHeight: 26 };
  overline: TextStyle = { fontWeight: EFontWeight.bold, fontSize: 14, lineHeight: 21 };
  caption: TextStyle = { fontWeight: EFontWeight.regular, fontSize: 13, lineHeight: 18 };
}

export const styleIOS = new StyleIOS();
export const styleAndroid = new StyleAndroid();

/**
 * The `whiteOpacity` entries append two digits, which needs `white` to be written as `#` and six
 * digits. The number in the name isn't a percentage: 50 is 80 of 255, about 31% opaque, and 70 is
 * 112 of 255, about 44%.
 */
export const textColorMap: Record<ETextColor, string> = {
  accent: ETextColors.success,
  primary: ETextColors.dark,
  black: ETextColors.black,
  secondary: EGeneralColors.secondary,
  info: EViewColors.onboardingButtonTitle,
  warning: EGeneralColors.error,
  white: EGeneralColors.white,
  // The digits are a hexadecimal alpha: 80 is half opaque.
  whiteOpacity80: `${EGeneralColors.white}80`,
  whiteOpacity70: `${EGeneralColors.white}70`,
  whiteOpacity60: `${EGeneralColors.white}60`,
  whiteOpacity50: `${EGeneralColors.white}50`,
  link: ETextColors.link,
  purple: ETextColors.purple,
  inactive: ETabBarColors.textInactive,
};
