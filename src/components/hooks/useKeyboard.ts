import { type RefObject, useEffect, useState } from 'react';
import { Keyboard, type View } from 'react-native';

/** Where the keyboard begins, and how much of a view it covers. */
export const useKeyboard = (view: RefObject<View | null>) => {
  const [keyboardTop, setKeyboardTop] = useState<number>();
  const [covered, setCovered] = useState(0);

  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => {
      setKeyboardTop(endCoordinates.screenY);
      // A window that the system has already made smaller is not covered at all. Android counts the keyboard's
      // place from the screen's edge, as `measure` does, while `measureInWindow` leaves out the status bar.
      view.current?.measure((_x, _y, _width, height, _pageX, pageY) =>
        setCovered(Math.max(0, pageY + height - endCoordinates.screenY)),
      );
    });
    const hidden = Keyboard.addListener('keyboardDidHide', () => {
      setKeyboardTop(undefined);
      setCovered(0);
    });
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, [view]);

  return { keyboardTop, covered };
};
