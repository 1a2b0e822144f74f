/*
 * Draws the first step of a top-up and keeps no state: the sum, the way of paying, the card and
 * the costs come in as props, and what the user does goes out through the callbacks. Typed text
 * leaves raw and comes back as a new amount, which is formatted for the field again. The costs
 * serve twice, as the source of the offered sums and as the panel at the bottom. A zero sum
 * disables both the main button and the link that changes the way of paying.
 */
import { StyleSheet, View } from 'react-native';
import { AmountInput, IButtonType, Page, Pressable, VeltoButton } from '@/components';
import { ChevronIcon } from '@/components/icons';
import { StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { touchArea } from '@/platform/presses/touchArea';
import type { PaymentCard } from '@/server/operations/models';
import { Device } from '@/services/Device';
import type { AccountCostsState } from '@/store/accountCosts/state';
import texts from '@/texts/catalogue';
import { EPaymentType } from '@/texts/enums/payments';
import { getLastCardNumbers } from '@/texts/format';
import { isZero, toLocale } from './amount';
import { Card } from './Card';
import { CostsPanel } from './CostsPanel';
import { getInstanceAmounts } from './getInstanceAmounts';
import { InstanceAmount } from './InstanceAmount';
import { getPeriod, PaymentTypeAdapter } from './paymentTypes';

interface PayMasterInitViewProps {
  /** Roubles. */
  amount: string;
  /**
   * Gets the text as it stands in the field, with the spaces that toLocale puts between thousands,
   * so it is no amount until the receiver has cleaned it.
   */
  onChangeAmount: (typed: string) => void;
  /** Takes an offered sum as it stands. */
  onChooseAmount: (amount: string) => void;
  /** How the user paid last time: none at first. */
  paymentType: EPaymentType | null;
  card?: PaymentCard;
  /** None for whoever may not see them. */
  costs?: AccountCostsState;
  hasCosts: boolean;
  isBusy: boolean;
  onRefresh: () => void;
  onChangeType: () => void;
  /**
   * The field calls it on submit too, whatever isEmpty and isBusy say, so the handler itself has
   * to cope with a zero sum and a repeated call.
   */
  onPay: () => void;
  onOpenAutoPayment: () => void;
}

const { payMaster, global } = texts;

const getTitle = (paymentType: EPaymentType, card?: PaymentCard) => {
  if (paymentType === EPaymentType.auto) return payMaster.cardNumber(getLastCardNumbers(card?.cardNum) ?? '');
  if (paymentType === EPaymentType.native) return Device.isIOS ? payMaster.apple : payMaster.google;
  if (paymentType === EPaymentType.manual) return payMaster.types.card.title;
  // Checked by the compiler only: a new member of EPaymentType breaks the build here instead of
  // silently getting the SBP title.
  paymentType satisfies EPaymentType.sbp | EPaymentType.reRoll;
  return payMaster.types.sbp.title;
};

/**
 * For auto without a card the row with the way of paying is left out, as it would have no number
 * to name. For native the main button is left out, though a submit from the field still calls
 * onPay.
 */
export function PayMasterInitView(props: PayMasterInitViewProps) {
  const { amount, paymentType, card, costs, isBusy, onChangeAmount, onPay } = props;
  const isEmpty = isZero(amount);
  // Without costs there are no offers: whoever may not see the expenses doesn't get sums derived
  // from them either. With 30 spent in the week and 30 in the month, 30 and 60 are offered.
  const instanceAmounts = costs ? getInstanceAmounts(costs) : [];
  return (
    <Page title={payMaster.title} onRefresh={props.onRefresh}>
      <View style={styles.card}>
        <AmountInput
          value={toLocale(amount)}
          label={payMaster.amount}
          onChangeText={onChangeAmount}
          onSubmit={onPay}
        />
        {instanceAmounts.length > 0 && (
          <View style={styles.amounts}>
            {instanceAmounts.map((instance, at) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: several may still be unknown
              <InstanceAmount key={at} amount={instance} onPress={props.onChooseAmount} />
            ))}
          </View>
        )}
      </View>
      {paymentType && !(paymentType === EPaymentType.auto && !card) && (
        <Card
          isSmall
          type={PaymentTypeAdapter.cardTypeFromPaymentType(paymentType, card?.cardNum)}
          title={getTitle(paymentType, card)}
        >
          <Pressable
            disabled={isEmpty}
            {...touchArea(12)}
            onPress={props.onChangeType}
            style={isEmpty && styles.faded}
          >
            <VeltoText style={styles.link}>{global.change}</VeltoText>
          </Pressable>
        </Card>
      )}
      {paymentType !== EPaymentType.native && (
        <VeltoButton
          type={IButtonType.main}
          title={global.addMoney}
          disabled={isEmpty}
          isLoading={isBusy}
          onPress={onPay}
          style={styles.button}
        />
      )}
      {card?.active && (
        <Pressable onPress={props.onOpenAutoPayment} style={[styles.card, styles.row]}>
          <View style={styles.texts}>
            <VeltoText style={styles.rowTitle}>{payMaster.autoPayment}</VeltoText>
            <VeltoText style={styles.rowText}>
              {payMaster.cardNumber(getLastCardNumbers(card.cardNum) ?? '')}
            </VeltoText>
            <VeltoText style={styles.rowText}>
              {payMaster.nextPay(card.autoPay ?? 0, getPeriod(card.period) ?? '')}
            </VeltoText>
          </View>
          <ChevronIcon />
        </Pressable>
      )}
      {costs && props.hasCosts && <CostsPanel costs={costs} />}
    </Page>
  );
}

/**
 * The row is laid over the card style, and its paddingVertical wins over the general padding
 * there: 12 above and below, 16 at the sides.
 */
const styles = StyleSheet.create({
  card: { ...StylesHelper.whiteCard, padding: 16 },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8, marginTop: 16 },
  link: textStyles.link,
  faded: { opacity: 0.5 },
  button: { marginVertical: 8 },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 12 },
  texts: { flex: 1 },
  rowTitle: textStyles.paragraph,
  rowText: textStyles.note,
});
