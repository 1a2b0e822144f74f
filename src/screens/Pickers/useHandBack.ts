import { useRef } from 'react';
import type { ScreenNavigation } from '@/navigation/screenNavigation';

/** Tells a choice to the screen that asked and closes the picker: once, however fast the taps are. */
export function useHandBack(navigation: Pick<ScreenNavigation, 'goBack'>) {
  const isDone = useRef(false);
  return (tell: () => void) => {
    if (isDone.current) return;
    isDone.current = true;
    tell();
    navigation.goBack();
  };
}
