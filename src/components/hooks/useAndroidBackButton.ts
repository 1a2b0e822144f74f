import { useEffect } from 'react';
import { useOwnNavigation } from '@/navigation/screenNavigation';
import { addBackButtonHandler } from '@/platform/presses/backButton';
import { useHandler } from './useHandler';

/**
 * Answers the hardware back button while enabled; false from the handler lets the press go on. The handler of a screen
 * is asked only while that screen is in front: those of other tabs stay mounted.
 */
export const useAndroidBackButton = (handler: () => unknown, isEnabled = true) => {
  const navigation = useOwnNavigation();
  const answer = useHandler(() => (navigation?.isFocused() ?? true) && handler() !== false);
  useEffect(() => (isEnabled ? addBackButtonHandler(answer) : undefined), [isEnabled, answer]);
};
