import { AccessibilityInfo } from 'react-native';
import type { HoldFocus } from './dialogFocus.types';

/** Phones keep the focus inside by themselves; Escape is their back button. */
export const holdFocus: HoldFocus = (dialog) => {
  AccessibilityInfo.sendAccessibilityEvent(dialog, 'focus');
  return () => undefined;
};
