import type { TextStyle } from 'react-native';

/** For a text field of several lines: it is as high as its text. Phones do so by themselves. */
export const growingField: TextStyle = {};
