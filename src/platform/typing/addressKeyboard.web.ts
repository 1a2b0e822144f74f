import type { TextInputProps } from 'react-native';

/**
 * Browsers write a Cyrillic domain as "xn--…" in a field that is made for addresses. In capitals the keyboard is the
 * same, and the field stays one for any text.
 */
export const addressKeyboard = { inputMode: 'EMAIL' } as unknown as Pick<TextInputProps, 'inputMode'>;
