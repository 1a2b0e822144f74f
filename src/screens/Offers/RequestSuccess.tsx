/*
 * Confirms an outcome in one of two forms, depending on whether the texts for the requestType hold
 * a success line. With one, that line is shown and the button goes back a screen; without one, a
 * general message with details appears and the button leads to the dashboard. Both hide the back
 * button and offer the footer button instead.
 */
import { IButtonType, ResultPage, VeltoButton } from '@/components';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import type { ERequestSubscribeType } from '@/texts/enums/offers';

const { success, successDescription, upSale } = texts.requestSubscribe;

/** What is connected at once has a text for its success; for the rest somebody calls back. */
const OFFERS: Record<
  ERequestSubscribeType,
  { titleScreen: string; success: string } | { title: string } | undefined
> = {
  speech_analytics: upSale.speech_analytics,
  speech_transcription: upSale.speech_transcription,
  call_center: upSale.call_center,
  call_tracking: upSale.call_tracking,
  integrations: upSale.integrations,
  cloudType: undefined,
};

/** Confirms that a service is connected, or that somebody will call back about it. */
export function RequestSuccess({ navigation, route }: ScreenProps<'RequestSuccess'>) {
  const { requestType } = route.params;
  const offer = OFFERS[requestType];
  // The "in" test also narrows the union, so titleScreen can be read inside. cloudType has no
  // texts and takes the general form with an undefined title.
  if (offer && 'success' in offer) {
    return (
      <ResultPage
        title={offer.titleScreen}
        hidesBackButton
        result={offer.success}
        footer={
          <VeltoButton
            type={IButtonType.main}
            title={texts.global.close}
            onPress={() => navigation.goBack()}
          />
        }
      />
    );
  }
  const goHome = () => {
    // Popping first returns the stack to its first screen, so the finished request isn't left
    // lying beneath.
    navigation.popToTop();
    NavigationService.navigate('Dashboard');
  };
  return (
    <ResultPage
      title={offer?.title}
      hidesBackButton
      result={success}
      details={successDescription}
      footer={<VeltoButton type={IButtonType.main} title={texts.global.backToDashboard} onPress={goHome} />}
    />
  );
}
