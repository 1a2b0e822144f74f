import { useSelector } from 'react-redux';
import { askBeforeLoss } from '@/components';
import { useAndroidBackButton, useHandler } from '@/components/hooks';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { getIsRegistration } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';

/**
 * The way out of My card and of all that opens above it, also for the phone's back button: to the tab's first
 * screen, or one step back for somebody who is signing up, whose steps would be lost.
 */
export function useCardsExit(
  navigation: Pick<ScreenNavigation, 'goBack' | 'popToTop'>,
  hasUnsavedSums = false,
) {
  const isRegistration = useSelector(getIsRegistration);
  const leave = () => (isRegistration ? navigation.goBack() : navigation.popToTop());
  return useSumsExit(leave, hasUnsavedSums);
}

/** Asks before typed sums get lost. */
export function useSumsExit(leave: () => void, hasUnsavedSums: boolean) {
  const goBack = useHandler(() => {
    if (!hasUnsavedSums) return leave();
    askBeforeLoss({
      text: texts.payments.autoPayment.leaveConfirm,
      action: texts.global.logout,
      onConfirm: leave,
    });
  });
  useAndroidBackButton(goBack);
  return goBack;
}
