import { useState } from 'react';
import type { PaymentCard } from '@/server/operations/models';
import { readSum, validateAmount, validateBalance } from './autoPaymentSums';

const BALANCE_LENGTH = 9;
const AMOUNT_LENGTH = 7;

/** A typed sum. What nobody has typed over follows the card, however often that is read, and isn't judged. */
function useSum(ofCard: unknown, maxLength: number, validate: (sum: string) => string) {
  const stored = readSum(String(ofCard ?? ''), maxLength);
  const [typed, setTyped] = useState<string>();
  if (typed === stored) setTyped(undefined);
  return {
    isTyped: typed !== undefined,
    error: typed === undefined ? '' : validate(typed),
    field: {
      value: typed ?? stored,
      maxLength,
      onChangeText: (next: string) => setTyped(readSum(next, maxLength)),
    },
  };
}

/** At which balance a card's automatic payment pays, and how much. */
export function useAutoPaymentSums(card?: PaymentCard | null) {
  const balance = useSum(card?.critBal, BALANCE_LENGTH, validateBalance);
  const amount = useSum(card?.autoPay, AMOUNT_LENGTH, (sum) => validateAmount(sum, card ?? {}));
  return { balance, amount, isUnsaved: Boolean(card?.cardNum) && (balance.isTyped || amount.isTyped) };
}

export type AutoPaymentSums = ReturnType<typeof useAutoPaymentSums>;
