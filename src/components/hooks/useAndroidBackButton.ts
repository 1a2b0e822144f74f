import { useEffect } from 'react';
import { useOwnNavigation } from '@/navigation/screenNavigation';
import { addBackButtonHandler, type BackButtonHandler } from '@/platform/backButton';
import { useHandler } from './useHandler';

/**
 * Answers the hardware back button while enabled; true from the handler ends the press there. The handler of a
 * screen is asked only while that screen is in front: those of other tabs stay mounted.
 */
export const useAndroidBackButton = (handler: BackButtonHandler, isEnabled = true) => {
  const navigation = useOwnNavigation();
  const answer = useHandler(() => (navigation?.isFocused() ?? true) && handler());
  useEffect(() => (isEnabled ? addBackButtonHandler(answer) : undefined), [isEnabled, answer]);
};
