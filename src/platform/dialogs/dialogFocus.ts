import { AccessibilityInfo, Keyboard } from 'react-native';
import type { HoldFocus } from './dialogFocus.types';

/** Nothing takes the focus of phones. */
export const whenFocusIsFree = (_takeFocus: () => void) => {};

/** Phones keep the focus inside by themselves; Escape is their back button. */
export const holdFocus: HoldFocus = (dialog) => {
  // A field below would keep it up, in front of the dialog.
  Keyboard.dismiss();
  AccessibilityInfo.sendAccessibilityEvent(dialog, 'focus');
  return () => undefined;
};
