import type { PaymentCard } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { getPeriodCardDetails } from './paymentTypes';

const {
  amountRestriction,
  criticalBalanceRestriction,
  amountValidationLess100,
  amountValidationMoreThenLimit,
  criticalBalanceValidationMore100,
} = texts.payments.autoPayment;

type Limits = Pick<PaymentCard, 'limSum' | 'period' | 'autoPay' | 'critBal'>;

/** A typed sum. Zero is none. */
export const readSum = (typed: string, maxLength: number) => {
  const sum = typed.slice(0, maxLength);
  return sum === '0' ? '' : sum;
};

/** What is wrong with the sum of one top-up. */
export function validateAmount(amount: string, { limSum, period }: Limits): string {
  if (Number(amount) < amountRestriction) return amountValidationLess100;
  return Number(amount) > Number(limSum)
    ? amountValidationMoreThenLimit(limSum ?? 0, getPeriodCardDetails(period) ?? '')
    : '';
}

/** What is wrong with the balance at which the account is topped up. None is no mistake yet. */
export const validateBalance = (balance: string) =>
  balance && Number(balance) <= criticalBalanceRestriction ? criticalBalanceValidationMore100 : '';

interface Sums {
  amount: string;
  balance: string;
}

const isValid = ({ amount, balance }: Sums, card: Limits) =>
  Boolean(balance) && !validateBalance(balance) && !validateAmount(amount, card);

/** Whether a card's automatic payment would ever pay. */
export const hasValidSums = (card: Limits) =>
  isValid({ amount: String(card.autoPay ?? ''), balance: String(card.critBal ?? '') }, card);

/** Whether both sums are valid and one of them is new. */
export const canSave = ({ amount, balance }: Sums, card: Limits) =>
  isValid({ amount, balance }, card) &&
  (Number(amount) !== Number(card.autoPay) || Number(balance) !== Number(card.critBal));
