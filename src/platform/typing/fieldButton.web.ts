import type { TextInput } from 'react-native';

/** After the press of a button inside a text field: browsers have moved the focus to the button. */
export const returnFocus = (field: TextInput | null) => field?.focus();
