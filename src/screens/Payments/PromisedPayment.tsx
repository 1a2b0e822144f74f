/*
 * Shows the terms of the promised payment found in the account and sends for it when the button is
 * pressed. The request goes through useSend, which gets a step for success and texts for a refusal
 * and a lost answer. For a lost answer the account is the witness: recognition names the value in
 * it that tells whether the payment was granted. Without an offer in the account nothing is drawn.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { IButtonType, Page, VeltoButton, VeltoSeparator } from '@/components';
import { ETextCategory, ETextColor, StylesHelper } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { accountLoader, ILoaderName, Loader } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { paymentsAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import type { Recognition } from '@/store/requests/recognise';
import { getAccount } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { capitalize } from '@/texts/format';

const { promisedPayment } = texts.inAppNotification;
const { rubles, free, before, subscribe, paidServiceError } = texts.global;
const loader = new Loader(ILoaderName.promisedPaymentRegister);

const recognition: Recognition = {
  read: paymentsAC.autoPaymentSuccess,
  loader: accountLoader,
  // Read from the account rather than from the answer, so it works when no answer came. It is
  // undefined while there is no account or no offer in it.
  marks: (state) => [getAccount(state)?.promised_payment?.is_already_issued],
};

/** Offers the operator's short credit, which keeps an account open that can't be topped up at once. */
export function PromisedPayment({ navigation }: ScreenProps<'PromisedPayment'>) {
  const offer = useSelector(getAccount)?.promised_payment;
  const { send, isSending } = useSend({
    loader,
    onDone: () => {
      AnalyticsService.reportEvent(TEvent.TopUp_Promised_Success);
      navigation.goBack();
    },
    failedText: paidServiceError,
    order: { recognition, lostText: promisedPayment.lostAnswer, doneText: promisedPayment.granted },
  });
  // This has to stay below useSend: leaving before a hook would change the number of hooks between
  // renders once the account arrives.
  if (!offer) return null;

  // The submit is counted before anything is sent and the success only in onDone, so attempts that
  // were refused still show in the numbers.
  const take = () => {
    AnalyticsService.reportEvent(TEvent.TopUp_Promised_Submit);
    send(paymentsAC.promisedPaymentRegisterStart(loader));
  };
  // Without a date its row is left out. The sum's row goes through Boolean because a bare 0 or
  // empty string can't stand in a View outside a text.
  const deadline = offer.date?.format(DateUtil.API_DATE_FORMAT);
  return (
    <Page title={promisedPayment.promisedPaymentTitle} isBusy={isSending}>
      <View style={styles.card}>
        <VeltoText category={ETextCategory.body} color={ETextColor.secondary} style={styles.text}>
          {promisedPayment.promisedPaymentDescription}
        </VeltoText>
        <VeltoSeparator />
        {Boolean(offer.sum) && <Row title={promisedPayment.sum} value={`${offer.sum} ${rubles}`} />}
        <Row title={promisedPayment.price} value={free} />
        {deadline && (
          <Row title={promisedPayment.expirationDate} value={`${capitalize(before)} ${deadline}`} />
        )}
        <VeltoText category={ETextCategory.body} color={ETextColor.warning} style={styles.warning}>
          {promisedPayment.warningMessage}
        </VeltoText>
        <VeltoSeparator />
        {/* A lost answer may have granted it, as the account then tells. */}
        <VeltoButton
          type={IButtonType.main}
          title={subscribe}
          disabled={offer.is_already_issued}
          onPress={take}
        />
      </View>
    </Page>
  );
}

/**
 * The value is nested in the title's text, so both flow as one paragraph and wrap together; the
 * space after the title is the only gap between them.
 */
const Row = ({ title, value }: { title: string; value: string }) => (
  <VeltoText category={ETextCategory.body} color={ETextColor.primary}>
    {`${title} `}
    <VeltoText color={ETextColor.accent}>{value}</VeltoText>
  </VeltoText>
);

const styles = StyleSheet.create({
  card: { ...StylesHelper.whiteCard, padding: 16 },
  text: { lineHeight: 22 },
  warning: { marginTop: 8, lineHeight: 22 },
});
