import { useSelector } from 'react-redux';
import { useLeaving } from '@/components';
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
  return useLeaving({
    hasChanged: hasUnsavedSums,
    question: texts.payments.autoPayment.leaveConfirm,
    onLeave: () => (isRegistration ? navigation.goBack() : navigation.popToTop()),
  });
}
