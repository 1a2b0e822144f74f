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

const toWay = (type: 'sbp' | 'card' | 'anotherCard' | 'reRoll'): Way => ({
  paymentType: PaymentTypeAdapter.paymentTypeFromCardType(ECardType[type]),
  type: ECardType[type],
  ...types[type],
});

/** The ways to pay that the account has. */
export function listWays(card?: PaymentCard): Way[] {
  const cards = card
    ? [
        {
          paymentType: EPaymentType.auto,
          type: getCardType(card.cardNum),
          title: cardNumber(getLastCardNumbers(card.cardNum) ?? ''),
        },
        toWay('anotherCard'),
      ]
    : [toWay('card')];
  return [toWay('sbp'), ...cards, ...(card?.active ? [] : [toWay('reRoll')])];
}

interface CardListProps {
  ways: readonly Way[];
  paymentType: EPaymentType;
  setPaymentType: (paymentType: EPaymentType) => void;
  /** The bound card isn't known yet. */
  isLoading: boolean;
}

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
