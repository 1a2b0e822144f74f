/*
 * Shows what call transcription costs and lets the user connect it. `useSpeechOffer` supplies the
 * services, their loading state and the connection, and this screen turns the services into price
 * rows. Once the offer is connected, a note takes the place of the button and its terms.
 */
import { ConnectedNote } from '@/blocks/UpSale';
import { IButtonType, Loadable, Page, VeltoButton } from '@/components';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { ERequestSubscribeType } from '@/texts/enums/offers';
import { offerStyles } from './offerStyles';
import { Price, SpeechOffer } from './SpeechOffer';
import { useSpeechOffer } from './useSpeechOffer';

const { speech_analytics, speech_transcription } = texts.requestSubscribe.upSale;
const { abon, pay, abonDescription, payDescription, terms, title } = speech_analytics;

/** Offers the recordings as texts. They need the speech analytics, which are connected with them. */
export function CallTranscriptionUpSale({ navigation }: ScreenProps<'CallTranscriptionUpSale'>) {
  // The button calls `connect` through an arrow function, which keeps the press event from
  // reaching it as an argument.
  const { services, loadData, requestState, isConnected, connect, isConnecting } = useSpeechOffer({
    navigation,
    offer: ERequestSubscribeType.speech_transcription,
  });
  // The children of `Loadable` are plain elements, so they are built even before the services have
  // loaded. Hence the optional chaining and the 0, which give the price texts a number at each
  // render.
  const month = services?.SPEECH_ANLT_TEXTS?.price_month ?? 0;
  const minute = services?.SPEECH_ANLT_PAY2?.price_minute ?? 0;
  // Its monthly price is listed only while it has no truthy status: three prices are shown then,
  // and two once the analytics are on.
  const analytics = services?.SPEECH_ANLT_PAY1;

  return (
    <Page title={speech_transcription.titleScreen} isBusy={isConnecting}>
      <SpeechOffer lines={speech_transcription.text} />
      <Loadable state={requestState} data={services} onRetry={loadData}>
        <Price caption={abonDescription} amount={String(month)} parts={abon(month)} />
        {!analytics?.status && (
          <Price
            caption={title}
            amount={String(analytics?.price_month ?? 0)}
            parts={abon(analytics?.price_month ?? 0)}
          />
        )}
        <Price caption={payDescription} amount={String(minute)} parts={pay(minute)} />
        {isConnected ? (
          <ConnectedNote />
        ) : (
          <>
            <VeltoButton type={IButtonType.main} title={texts.history.subscribe} onPress={() => connect()} />
            <VeltoText style={offerStyles.terms}>{terms}</VeltoText>
          </>
        )}
      </Loadable>
    </Page>
  );
}
