/*
 * Finds presses that begin outside a view by their place on the page. The view that carries
 * pressWatch sees a touch before the views within it and hands its place to the listeners in a
 * shared set; each hook then measures its own view and compares.
 */
import { useEffect } from 'react';
import type { GestureResponderEvent } from 'react-native';
import type { PressWatch, UseOutsidePress } from './outsidePress.types';

type Place = Pick<GestureResponderEvent['nativeEvent'], 'pageX' | 'pageY'>;

const listeners = new Set<(place: Place) => void>();

export const pressWatch: PressWatch = {
  onStartShouldSetResponderCapture: ({ nativeEvent: { pageX, pageY } }) => {
    for (const listener of listeners) listener({ pageX, pageY });
    // The press goes on to whatever it was meant for.
    return false;
  },
};

export const useOutsidePress: UseOutsidePress = (view, onPress, isOn = true) => {
  useEffect(() => {
    if (!isOn) return;
    const listener = ({ pageX, pageY }: Place) =>
      view.current?.measure((_x, _y, width, height, left, top) => {
        // The edges count as inside: with left 10 and width 100, pageX 110 is inside and 111 is
        // not.
        const isInside = pageX >= left && pageX <= left + width && pageY >= top && pageY <= top + height;
        if (!isInside) onPress();
      });
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  }, [view, onPress, isOn]);
};
