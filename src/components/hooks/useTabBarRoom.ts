import { useCallback, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { type EStackNames, NavigationService } from '@/navigation/NavigationService';
import { hasScreenKeyboard } from '@/platform/typing/screenKeyboard';

/** Hides a stack's tab bar while the field has the keyboard, also when the field goes away meanwhile. */
export const useTabBarRoom = (stackName?: EStackNames) => {
  const [hasKeyboard, setHasKeyboard] = useState(false);

  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () => setHasKeyboard(false));
    return () => subscription.remove();
  }, []);

  useEffect(() => {
    if (!stackName || !hasKeyboard) return;
    NavigationService.switchShowTabBar(stackName, true)();
    return () => NavigationService.switchShowTabBar(stackName, false)();
  }, [stackName, hasKeyboard]);

  return useCallback((hasFocus: boolean) => setHasKeyboard(hasFocus && hasScreenKeyboard()), []);
};
