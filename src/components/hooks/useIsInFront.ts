import { useEffect, useState } from 'react';
import { useOwnNavigation } from '@/navigation/screenNavigation';

/** Whether the screen in which a component stands is in front. It stays mounted below others and in other tabs. */
export function useIsInFront(): boolean {
  const navigation = useOwnNavigation();
  const [isInFront, setIsInFront] = useState(() => navigation?.isFocused() ?? true);
  useEffect(() => {
    const stopFocus = navigation?.addListener('focus', () => setIsInFront(true));
    const stopBlur = navigation?.addListener('blur', () => setIsInFront(false));
    return () => {
      stopFocus?.();
      stopBlur?.();
    };
  }, [navigation]);
  return isInFront;
}
