import type { TextStyle } from 'react-native';

/** For a text field of several lines: it is as high as its text. */
export const growingField = { fieldSizing: 'content' } as TextStyle;
