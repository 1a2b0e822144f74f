/*
 * Drives the offer of a speech service: it takes the services from the store, reads them if they
 * are not there yet, and sends the order that connects the one named by `offer`. The same test,
 * hasOffered, answers isConnected for the screen and supplies the mark for the order's
 * recognition, so both go by one notion of "connected". After a finished order the screen is
 * replaced by the result.
 */
import { useSelector } from 'react-redux';
import { useChange } from '@/components/hooks';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { getSpeechToTextServiceLoader, setSpeechToTextServiceLoader } from '@/server/loaders';
import type { SpeechServices } from '@/server/operations/models';
import { accountAC } from '@/store/actionCreatorIndex';
import { useAccountReading } from '@/store/hooks/useAccountReading';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { useSend } from '@/store/hooks/useSend';
import { getProductId, getSpeechToTextService } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { ERequestSubscribeType } from '@/texts/enums/offers';

interface Options {
  navigation: Pick<ScreenNavigation, 'replace'>;
  offer: ERequestSubscribeType.speech_analytics | ERequestSubscribeType.speech_transcription;
  onDone?: () => void;
}

/** The two paid speech services: what they cost, and the one order that connects either. */
export function useSpeechOffer({ navigation, offer, onDone }: Options) {
  const productId = useSelector(getProductId);
  const services = useSelector(getSpeechToTextService);
  const isTranscription = offer === ERequestSubscribeType.speech_transcription;
  const readServices = () =>
    accountAC.getSpeechToTextServiceStart({
      productId: productId ?? '',
      loader: getSpeechToTextServiceLoader,
    });
  const { loadData, requestState } = useLoadDataByAction({
    dispatchFn: readServices,
    loader: getSpeechToTextServiceLoader,
    loadOnStart: !services,
  });
  // Transcription is looked up in SPEECH_ANLT_TEXTS, analytics in SPEECH_ANLT_PAY2. A missing
  // entry or an empty status counts as not connected.
  const hasOffered = ({ SPEECH_ANLT_TEXTS, SPEECH_ANLT_PAY2 }: SpeechServices) =>
    Boolean((isTranscription ? SPEECH_ANLT_TEXTS : SPEECH_ANLT_PAY2)?.status);
  const account = useAccountReading();
  // loadOnStart looks only at whether services are stored, not at whose they are, so the reading
  // is tied to the product as well.
  useChange(productId, loadData);

  const { send, isSending } = useSend({
    loader: setSpeechToTextServiceLoader,
    order: {
      recognition: {
        read: readServices,
        loader: getSpeechToTextServiceLoader,
        // Undefined means that nothing has been read, which is not the same as [false]: read, and
        // not connected.
        marks: (state) => {
          const known = getSpeechToTextService(state);
          return known ? [hasOffered(known)] : undefined;
        },
      },
      doneText: texts.requestSubscribe.upSale[offer].success,
    },
    // The caller's onDone comes first, while this screen is still in place; replace then keeps
    // "back" from returning to an offer already ordered.
    onDone: () => {
      onDone?.();
      navigation.replace('RequestSuccess', { requestType: offer });
    },
    failedText: texts.requestSubscribe.upSale.speech_analytics.error,
  });

  // The limit goes out with analytics only: connect(300) sends speechAnalytic2 with limit 300,
  // while for transcription the argument is dropped and speechAnalyticText is sent.
  const connect = (limit?: number) => {
    if (!productId || !services) return;
    send(
      accountAC.setSpeechToTextServiceStart({
        productId,
        loader: setSpeechToTextServiceLoader,
        speechAnalytic: true,
        ...(isTranscription ? { speechAnalyticText: true } : { speechAnalytic2: true, limit }),
      }),
    );
  };

  // Without a product there is nothing to ask the services for, so the retry and the state shown
  // are those of the account reading until it is known.
  return {
    services,
    loadData: productId ? loadData : account.readAgain,
    requestState: productId ? requestState : account.state,
    /** The exchange has it already. */
    isConnected: Boolean(services && hasOffered(services)),
    connect,
    isConnecting: isSending,
  };
}
