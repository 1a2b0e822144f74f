/*
 * Works out which ways to pay an account can be offered, and draws them as a group of radio
 * buttons. A table holds one function per payment type; each gets the bound card, if there is one,
 * and gives a row or undefined. The list is made by running the table in its written order and
 * dropping what is undefined. The component keeps no choice of its own: it marks the type it is
 * given and reports a press to its parent.
 */
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components';
import type { PaymentCard } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { ECardType, EPaymentType } from '@/texts/enums/payments';
import { getLastCardNumbers } from '@/texts/format';
import { Card } from './Card';
import { getCardType, PaymentTypeAdapter } from './paymentTypes';

interface Way {
  paymentType: EPaymentType;
  type?: ECardType;
  title: string;
  description?: string;
}

const { types, cardNumber } = texts.payMaster;

/**
 * The texts are spread in last and bring the title that a row must have.
 */
const toWay = (type: 'sbp' | 'card' | 'anotherCard' | 'reRoll'): Way => ({
  paymentType: PaymentTypeAdapter.paymentTypeFromCardType(ECardType[type]),
  type: ECardType[type],
  ...types[type],
});

const toBoundCard = ({ cardNum }: PaymentCard): Way => ({
  paymentType: EPaymentType.auto,
  type: getCardType(cardNum),
  title: cardNumber(getLastCardNumbers(cardNum) ?? ''),
});

/** The row of each way to pay, in the order in which they are offered. */
const offers: Record<EPaymentType, (card?: PaymentCard) => Way | undefined> = {
  sbp: () => toWay('sbp'),
  // No card gives undefined and so no row. Without a card the list is sbp, card, reRoll; with an
  // active one it is sbp, the bound card, anotherCard.
  auto: (card) => card && toBoundCard(card),
  manual: (card) => toWay(card ? 'anotherCard' : 'card'),
  // Left out only while the bound card is active; an inactive card gives four rows, this one being
  // the last.
  reRoll: (card) => (card?.active ? undefined : toWay('reRoll')),
  // Never gives a row, but the Record type demands an entry for each payment type.
  native: () => undefined,
};

/** The ways to pay that the account has. */
export const listWays = (card?: PaymentCard): Way[] =>
  Object.values(offers).flatMap((toOffer) => toOffer(card) ?? []);

interface CardListProps {
  ways: readonly Way[];
  paymentType: EPaymentType;
  setPaymentType: (paymentType: EPaymentType) => void;
  /** The bound card isn't known yet. */
  isLoading: boolean;
}

/**
 * Titles serve as React keys, so two rows of one list must not share a title. While the card is
 * loading the rows are disabled, as they may still change.
 */
export const CardList = ({ ways, paymentType: chosen, setPaymentType, isLoading }: CardListProps) => (
  <View role="radiogroup" aria-label={texts.payMaster.titleType} style={styles.list}>
    {ways.map(({ paymentType, ...way }) => (
      <Pressable
        key={way.title}
        accessibilityRole="radio"
        aria-checked={paymentType === chosen}
        accessibilityLabel={way.title}
        disabled={isLoading}
        onPress={() => setPaymentType(paymentType)}
      >
        <Card {...way} isSelected={paymentType === chosen} isLoading={isLoading} />
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({ list: { gap: 8 } });
