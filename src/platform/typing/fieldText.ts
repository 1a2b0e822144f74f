import type { StyleProp, TextStyle } from 'react-native';

/** For the style of every text field: phones take it as it is. */
export const fieldText = (style: StyleProp<TextStyle>) => style;
