import type { TextInput } from 'react-native';

/** After the press of a button inside a text field. On phones the field has kept its focus. */
export const returnFocus = (_field: TextInput | null) => undefined;
