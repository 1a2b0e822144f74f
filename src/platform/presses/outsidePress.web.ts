import { useEffect } from 'react';
import type { PressWatch, UseOutsidePress } from './outsidePress.types';

export const pressWatch: PressWatch = {};

export const useOutsidePress: UseOutsidePress = (view, onPress, isOn = true) => {
  useEffect(() => {
    if (!isOn) return;
    const listener = ({ target }: PointerEvent) => {
      if (!(view.current as unknown as HTMLElement | null)?.contains(target as Node)) onPress();
    };
    // Caught on its way down: a control may keep the press to itself.
    document.addEventListener('pointerdown', listener, { capture: true });
    return () => document.removeEventListener('pointerdown', listener, { capture: true });
  }, [view, onPress, isOn]);
};
