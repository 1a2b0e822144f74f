import { useEffect } from 'react';
import { addBackButtonHandler, type BackButtonHandler } from '@/platform/backButton';
import { useHandler } from '../hooks';

/** Answers the hardware back button while enabled; true from the handler ends the press there. */
export const useAndroidBackButton = (handler: BackButtonHandler, isEnabled = true) => {
  const answer = useHandler(handler);
  useEffect(() => (isEnabled ? addBackButtonHandler(answer) : undefined), [isEnabled, answer]);
};
