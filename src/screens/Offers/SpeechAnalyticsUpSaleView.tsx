/*
 * Shows the speech analytics offer with its monthly and per-minute prices and, unless it is
 * already connected, a slider for the daily limit and the connect button. The slider runs over
 * positions in speechLimits rather than over minutes; a new position is turned into a limit,
 * passed up through onLimit and comes back as a prop.
 */
import { StyleSheet, View } from 'react-native';
import { ConnectedNote } from '@/blocks/UpSale';
import { IButtonType, Loadable, Page, Slider, VeltoButton } from '@/components';
import { VeltoText } from '@/components/VeltoText';
import type { RequestState } from '@/server/loaders';
import type { SpeechServices } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { offerStyles } from './offerStyles';
import { Price, SpeechOffer } from './SpeechOffer';
import { showLimit, speechLimits } from './speechLimits';

interface SpeechAnalyticsUpSaleViewProps {
  services?: SpeechServices | null;
  requestState: RequestState;
  onRetry: () => void;
  /** Minutes a day. */
  limit: number;
  onLimit: (limit: number) => void;
  isConnected: boolean;
  isConnecting: boolean;
  onConnect: () => void;
}

const { speech_analytics: offer, speech_transcription } = texts.requestSubscribe.upSale;
/**
 * The last label is read from the list, so it follows the list's end. The labels are spread
 * evenly, which roughly fits the track: 100 stands at position 99 of 279, about 35%, and 1000 at
 * position 189, about 68%.
 */
const marks = [1, 100, 1000, speechLimits[speechLimits.length - 1]];

export function SpeechAnalyticsUpSaleView(props: SpeechAnalyticsUpSaleViewProps) {
  const { services, limit, onLimit } = props;
  // The 0 is needed because this runs before the services arrive too. The Russian format writes
  // 1.5 as "1,5", and the same string goes to offer.pay and to Price, which finds the amount by
  // equality.
  const minute = (services?.SPEECH_ANLT_PAY2?.price_minute ?? 0).toLocaleString('ru-RU');
  // Stays a number for offer.abon, while Price gets String(month). The text therefore has to
  // contain it unformatted: 1500 as "1500", without a space between the thousands, or it wouldn't
  // stand out.
  const month = services?.SPEECH_ANLT_PAY1?.price_month ?? 0;
  // Turns a position into minutes: 99 gives 100, 100 gives 110 and 189 gives 1000. It serves both
  // onSlide and onChange, so the number shown above follows the movement.
  const choose = (at: number) => onLimit(speechLimits[at]);

  return (
    <Page title={offer.titleScreen} isBusy={props.isConnecting}>
      <SpeechOffer lines={offer.text} />
      <Loadable state={props.requestState} data={services} onRetry={props.onRetry}>
        <View style={styles.prices}>
          <Price caption={offer.abonDescription} amount={String(month)} parts={offer.abon(month)} isBold />
          <Price caption={offer.payDescription} amount={minute} parts={offer.pay(minute)} isBold />
        </View>
        {props.isConnected ? (
          <ConnectedNote />
        ) : (
          <>
            <View style={offerStyles.card}>
              <VeltoText style={offerStyles.text}>{speech_transcription.payDescription}</VeltoText>
              <VeltoText style={[offerStyles.amount, offerStyles.centered]}>
                {`${showLimit(limit)} ${texts.global.minutesFull(limit)}`}
              </VeltoText>
              <Slider
                label={speech_transcription.payDescription}
                value={speechLimits.indexOf(limit)}
                maximum={speechLimits.length - 1}
                valueText={`${showLimit(limit)} ${texts.global.minutesFull(limit)}`}
                onSlide={choose}
                onChange={choose}
                style={styles.slider}
              />
              <View style={styles.marks}>
                {marks.map((mark) => (
                  <VeltoText key={mark} style={offerStyles.secondary}>
                    {showLimit(mark)}
                  </VeltoText>
                ))}
              </View>
            </View>
            <VeltoButton
              type={IButtonType.main}
              title={`${texts.history.subscribe} ${texts.global.for} ${offer.pay(minute).slice(1).join('')}`}
              onPress={props.onConnect}
            />
            <VeltoText style={offerStyles.terms}>{offer.terms}</VeltoText>
          </>
        )}
      </Loadable>
    </Page>
  );
}

const styles = StyleSheet.create({
  prices: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', gap: 16 },
  slider: { marginHorizontal: 10 },
  marks: { flexDirection: 'row', justifyContent: 'space-between' },
});
