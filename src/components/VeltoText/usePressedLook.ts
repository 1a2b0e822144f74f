import { useState } from 'react';
import type { TextProps } from 'react-native';
import { PRESSED_OPACITY } from '../touchables';

const pressedLook = { opacity: PRESSED_OPACITY };

/** Phones tell a text of the finger on it; in browsers `keyboardPress` shows the press. */
export const usePressedLook = (isPressable: boolean) => {
  const [isPressed, setIsPressed] = useState(false);
  const feedback: TextProps | false = isPressable && {
    suppressHighlighting: true,
    onPressIn: () => setIsPressed(true),
    onPressOut: () => setIsPressed(false),
  };
  return { feedback, look: isPressed && pressedLook };
};
