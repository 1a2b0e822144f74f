import type { TextInputProps } from 'react-native';

/** The keyboard of a field for e-mail addresses. On phones the field's own kind chooses it. */
export const addressKeyboard: Pick<TextInputProps, 'inputMode'> = {};
