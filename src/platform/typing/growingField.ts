import type { RefObject } from 'react';
import type { TextInput, TextStyle } from 'react-native';

/** For a text field of several lines: it is as high as its text. Phones do so by themselves. */
export const growingField: TextStyle = {};

/** The same in browsers that don't know that style. */
export const useGrowingField = (_field: RefObject<TextInput | null>, _text?: string | null) => undefined;
