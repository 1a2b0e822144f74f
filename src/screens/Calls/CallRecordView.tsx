/*
 * Draws the recording offer: the benefits, a checkbox for extra space if there is any, and a
 * connect block that lists what would be bought. It keeps no state, and the user's choices go back
 * through `onAddSpace` and `onConnect`. Tariff and space are first turned into lines with a price
 * per day. A line that can't be made is left out of the list, and that also decides whether the
 * button works.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { ConnectOffer, type ExtraSpace, infoStyles } from '@/blocks/UpSale';
import { Page } from '@/components';
import { VeltoText } from '@/components/VeltoText';
import { type CallRecTariff, ICallRecTariffMode } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { getTwoDigitsAfterDot } from '@/texts/format';
import { RecommendAdding } from './RecommendAdding';

interface CallRecordViewProps {
  /** What is on offer. */
  tariff?: CallRecTariff;
  space?: ExtraSpace;
  isSpaceAdded: boolean;
  isBuying: boolean;
  /** Recording is connected already: only more room is left to buy. */
  isRecording: boolean;
  onAddSpace: (isAdded: boolean) => void;
  onConnect: () => void;
}

const { title, descriptions, upSale, extraSpace } = texts.callRecord;
const { payMin, payDay } = texts.dashboard.settings.callRecordSettings;

/** A month's price by the day, as long as this month is. */
const ofDay = (price: number) => getTwoDigitsAfterDot(price / dayjs().daysInMonth());

const toLine = (name: string, price: string) => ({
  name,
  price: <VeltoText style={infoStyles.infoTextMain}>{`\n${price}`}</VeltoText>,
});

/**
 * Gives false when the price isn't a number. A price of 0 is a number and still gets its line.
 */
function describeTariff({ mode, price_minute, price_month }: CallRecTariff) {
  if (mode === ICallRecTariffMode.standart) {
    return typeof price_minute === 'number' && toLine(`${upSale.titleStandart}:`, payMin(price_minute));
  }
  // Checked by the compiler alone: a mode added to the enum later stops the build here until it is
  // handled.
  mode satisfies ICallRecTariffMode.all | ICallRecTariffMode.disabled;
  // A monthly price of 310 is shown as 10 a day in a month of 31 days.
  return typeof price_month === 'number' && toLine(`${upSale.titleUnlimited}:`, payDay(ofDay(price_month)));
}

export function CallRecordView(props: CallRecordViewProps) {
  const { tariff, space, isSpaceAdded, isBuying, isRecording, onAddSpace, onConnect } = props;
  const tariffLine = tariff && describeTariff(tariff);
  // Where recording is on already, this line alone enables the button. Otherwise the button needs
  // the tariff's line, whatever the checkbox says.
  const spaceLine =
    isSpaceAdded &&
    space &&
    toLine(`${space.space}${extraSpace.extraSpace}`, `${ofDay(space.price)} ${texts.global.perDay}`);
  return (
    <Page title={title} isBusy={isBuying}>
      <View style={styles.benefits}>
        {descriptions.map((benefit) => (
          <View key={benefit} style={infoStyles.infoListRow}>
            <View style={infoStyles.infoListMarker} />
            <VeltoText style={infoStyles.infoText}>{benefit}</VeltoText>
          </View>
        ))}
      </View>
      {space && <RecommendAdding offer={space} checked={isSpaceAdded} onPress={onAddSpace} />}
      <ConnectOffer
        title={texts.algorithmSubscribe.upSaleTitle}
        services={[tariffLine, spaceLine].filter((line) => typeof line === 'object')}
        // Nobody buys a tariff whose price isn't shown.
        disabled={!tariffLine && !(isRecording && spaceLine)}
        onConnect={onConnect}
      />
    </Page>
  );
}

const styles = StyleSheet.create({ benefits: { gap: 8 } });
