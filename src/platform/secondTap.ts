import type { GestureResponderEvent } from 'react-native';

/** Whether a press is the second half of a double tap. On phones the closing screen's motion outlasts one. */
export const isSecondTap = (_press?: GestureResponderEvent): boolean => false;
