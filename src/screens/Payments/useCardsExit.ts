import { useSelector } from 'react-redux';
import { useAndroidBackButton, useHandler } from '@/components/hooks';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { getIsRegistration } from '@/store/selectorIndex';

/**
 * The way out of My card and of all that opens above it, also for the phone's back button: to the tab's first
 * screen, or one step back for somebody who is signing up, whose steps would be lost.
 */
export function useCardsExit(navigation: Pick<ScreenNavigation, 'goBack' | 'popToTop'>) {
  const isRegistration = useSelector(getIsRegistration);
  const leave = useHandler(() => (isRegistration ? navigation.goBack() : navigation.popToTop()));
  useAndroidBackButton(leave);
  return leave;
}
