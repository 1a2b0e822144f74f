import type { View } from 'react-native';

/**
 * Brings the keyboard's and the screen reader's focus into a dialog that has just opened and keeps it there.
 * The returned function lets it go back to where it was.
 */
export type HoldFocus = (dialog: View, onEscape: () => void) => () => void;
