import type { View } from 'react-native';

export type DigitKey = `${number}` | 'backspace';

/** Hears the digits typed on a keyboard while the focus is in the view, which gets it. The answer ends it. */
export type ListenToDigitKeys = (view: View, onKey: (key: DigitKey) => void) => () => void;
