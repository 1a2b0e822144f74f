/*
 * Supplies the two inputs of a bill order, amount and address. Both are controlled: the form holds
 * the strings, and the fields tidy what is typed before handing it up. The amount field passes the
 * focus on to the next one, and the address field shows the order's refusal until it is edited.
 */
import type { Ref, RefObject } from 'react';
import { CardField, type InputRef } from '@/components';
import { TImage } from '@/components/images';
import texts from '@/texts/catalogue';
import type { useBillOrder } from './BillForm';

const { amountOfPayment, email: emailTitle } = texts.bill;

/** Whole roubles, or nothing yet. */
const readAmount = (typed: string) => {
  // '0150' becomes '150'. '0' and an emptied field both give '', because neither 0 nor NaN is
  // greater than 0, and the form then counts as incomplete.
  const amount = Number.parseInt(typed, 10);
  return amount > 0 ? String(amount) : '';
};

interface AmountFieldProps {
  value: string;
  onChange: (amount: string) => void;
  next: RefObject<InputRef | null>;
}

export const AmountField = ({ value, onChange, next }: AmountFieldProps) => (
  <CardField
    title={amountOfPayment}
    leftIcon={TImage.ic_black_purse}
    value={value}
    onChangeText={(typed) => onChange(readAmount(typed))}
    intOnly
    keyboardType="number-pad"
    maxLength={7}
    returnKeyType="next"
    onSubmitEditing={() => next.current?.focus()}
  />
);

interface EmailFieldProps {
  ref: Ref<InputRef>;
  value: string;
  onChange: (email: string) => void;
  bill: Pick<ReturnType<typeof useBillOrder>, 'emailError' | 'forgetEmailError'>;
}

export const EmailField = ({ ref, value, onChange, bill }: EmailFieldProps) => (
  <CardField
    ref={ref}
    title={emailTitle}
    leftIcon={TImage.ic_black_mail}
    value={value}
    onChangeText={(typed) => {
      // A refusal belongs to the address that was sent. Any edit lifts it, which `Invoice` needs
      // before its button works again.
      bill.forgetEmailError();
      onChange(typed.trim());
    }}
    keyboardType="email-address"
    autoComplete="email"
    maxLength={64}
    isWrong={Boolean(bill.emailError)}
    errorText={bill.emailError}
  />
);
