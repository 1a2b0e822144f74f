import type { RefObject } from 'react';
import type { TextInput } from 'react-native';

/** A mask rewrites what is typed. Phones leave the caret in its place by themselves. */
export const holdCaret = (_typed: string) => undefined;

/** A field that takes the focus by itself is typed on at its end, as phones have it. */
export const useCaretAtEnd = (_field: RefObject<TextInput | null>, _takesFocus?: boolean) => undefined;
