/*
 * Shows the result of saving the automatic payment, with a text for a first switching on or for an
 * edit. Back leads to the cards, while the button leaves the card screens, and outside
 * registration goes on to the dashboard.
 */
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { ResultPage, VeltoButton } from '@/components';
import { TImage } from '@/components/images';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { getIsRegistration } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { AutoPaymentSuccessType } from '@/texts/enums/payments';
import { useCardsExit } from './useCardsExit';

const { auto, autoPayment } = texts.payments;
const { backToDashboard, ready } = texts.global;

/** Tells that the automatic payment was switched on or changed. */
export function AutoPaymentSuccess({ navigation, route: { params } }: ScreenProps<'AutoPaymentSuccess'>) {
  // Any other type counts as a first switching on, both for the text and for the event.
  const isEdited = params.screenType === AutoPaymentSuccessType.editSuccess;
  const leave = useCardsExit(navigation);
  const isRegistration = useSelector(getIsRegistration);
  // In an effect, so that the event is reported once when the screen opens and not at each render;
  // an edit reports nothing.
  useEffect(() => {
    if (!isEdited) AnalyticsService.reportEvent(TEvent.Autopay_On);
  }, [isEdited]);

  // `leave` has to come first: it closes the card screens, and during registration it is the whole
  // way out.
  const goHome = () => {
    leave();
    if (!isRegistration) navigation.navigate(IScreensNames.Dashboard);
  };
  return (
    <ResultPage
      title={auto}
      backButtonAction={() => navigation.navigate(IScreensNames.MyCards)}
      image={TImage.success}
      imageSize={63}
      result={isEdited ? autoPayment.editSuccess : autoPayment.onSuccess}
      footer={<VeltoButton title={isRegistration ? ready : backToDashboard} onPress={goHome} />}
    />
  );
}
