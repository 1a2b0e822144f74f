import type { GestureResponderEvent } from 'react-native';

/** Whether a press is the second half of a double tap. In a browser it would hit what the first has uncovered. */
export const isSecondTap = (press?: GestureResponderEvent): boolean =>
  (press?.nativeEvent as unknown as UIEvent | undefined)?.detail === 2;
