import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { isIPhoneBrowser } from '../device/iPhoneBrowser';

/** An iPhone's browser enlarges the page when a field with smaller letters is tapped, and leaves it so. */
const LEAST_SIZE = 16;

/** For the style of every text field. */
export const fieldText = (style: StyleProp<TextStyle>): StyleProp<TextStyle> =>
  isIPhoneBrowser && (StyleSheet.flatten(style)?.fontSize ?? 0) < LEAST_SIZE
    ? [style, { fontSize: LEAST_SIZE }]
    : style;
