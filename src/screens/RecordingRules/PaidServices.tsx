/*
 * Lists what saving the form would newly cost, and renders nothing when there is no such cost. The
 * form's tariff and storage are looked up in the operator's tariffs and the e-mail option, and
 * whatever is already active, paid or subscribed is left out. At most two lines result: one for
 * the tariff, one for sending by e-mail.
 */
import { StyleSheet, View } from 'react-native';
import { InfoBlock, infoStyles } from '@/blocks/UpSale';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { type CallRecTariff, ICallRecTariffMode } from '@/server/operations/models';
import { usePaidOption } from '@/store/hooks/usePaidOption';
import { isSubscribed, type Option } from '@/store/product/options';
import texts from '@/texts/catalogue';
import { IServices } from '@/texts/enums/services';
import { getDayPrice, isSentByEmail, type RecordingForm } from './settingsForm';

const { payDay, payMin, payMonth } = texts.dashboard.settings.callRecordSettings;
const { standart, unlimited } = texts.callRecord.upSale;
const { saveUpSaleText, upSaleSaveTerms } = texts.group.upsale;

interface Line {
  name: string;
  price: string;
}

/** What a save will connect that isn't paid for yet. */
function getLines(
  { tariff, storage }: RecordingForm,
  tariffs: readonly CallRecTariff[],
  isPaid: boolean,
  emailOption: Option,
) {
  const lines: Line[] = [];
  // Not found while the tariffs are still unread; both prices are then undefined and the tariff
  // adds no line.
  const chosen = tariffs.find(({ mode }) => mode === tariff);
  const { price_minute, price_month } = chosen ?? {};
  switch (tariff) {
    case ICallRecTariffMode.standart:
      // One price is enough for a line. With 0.5 a minute and no monthly price the text is
      // `payMin(0.5)` alone; with only a monthly price it begins with `payMin(0)`.
      if (!chosen?.active && (price_minute || price_month)) {
        const monthly = price_month ? payMonth(price_month) : '';
        lines.push({ name: standart, price: `${payMin(price_minute ?? 0)}${monthly}` });
      }
      break;
    case ICallRecTariffMode.all:
      // The monthly price is shown converted to a day's price, in the same unit as the e-mail
      // option below.
      if (!isPaid && price_month) lines.push({ name: unlimited, price: payDay(getDayPrice(price_month)) });
      break;
    default:
      // Has no effect at run time. It makes type checking fail when the enum gets a further tariff
      // that has no case here.
      tariff satisfies ICallRecTariffMode.disabled;
  }
  // Independent of the tariff, so this line can stand beside one from the switch. `service_fee`
  // decides whether there is a line, the daily fee is what it shows.
  if (isSentByEmail(storage) && !isSubscribed(emailOption) && emailOption.service_fee) {
    lines.push({ name: `${emailOption.name}:\n`, price: payDay(emailOption.service_fee_by_day ?? 0) });
  }
  return lines;
}

interface PaidServicesProps {
  form: RecordingForm;
  tariffs: readonly CallRecTariff[];
  isTariffAllPayed: boolean;
}

export function PaidServices({ form, tariffs, isTariffAllPayed }: PaidServicesProps) {
  // The hook is called here, ahead of the early return, so that it runs on each render.
  const lines = getLines(form, tariffs, isTariffAllPayed, usePaidOption(IServices.FILE_BY_EMAIL));
  if (lines.length === 0) return null;
  return (
    <View aria-live="polite">
      <InfoBlock>
        <View style={styles.content}>
          <VeltoText style={styles.text}>{saveUpSaleText}</VeltoText>
          {lines.map(({ name, price }) => (
            <View key={name} style={infoStyles.infoListRow}>
              <View style={[infoStyles.infoListMarker, styles.marker]} />
              <VeltoText style={[styles.text, styles.line]}>
                {name}
                <VeltoText style={styles.price}>{price}</VeltoText>
              </VeltoText>
            </View>
          ))}
          <VeltoText style={[styles.text, styles.terms]}>{upSaleSaveTerms}</VeltoText>
        </View>
      </InfoBlock>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 8 },
  text: { fontSize: 13, lineHeight: 18, color: ETextColors.dark },
  marker: { marginTop: 7 },
  line: { flex: 1 },
  price: { fontWeight: EFontWeight.semibold, color: EGeneralColors.primary },
  terms: { color: EViewColors.statusBarOnboardingAndroid },
});
