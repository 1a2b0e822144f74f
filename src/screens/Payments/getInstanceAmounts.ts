import { isRequestStateError } from '@/server/loaders';
import type { AccountCostsState } from '@/store/accountCosts/state';
import { isZero, MAX_DIGITS, roundDown } from './amount';

/**
 * What the account spends in a week, a month and two; nothing for what is still being read. In its first week a
 * company would be offered one sum twice. Money that came back is no expense, and the field holds only so many digits.
 */
export function getInstanceAmounts({ week, month }: AccountCostsState) {
  const monthCosts = month.data?.costs;
  const offers = [
    { period: week, roubles: week.data?.costs.beforeComma },
    { period: month, roubles: monthCosts?.beforeComma },
    { period: month, roubles: monthCosts && String(2 * Math.trunc(Number(monthCosts.origin))) },
  ];
  const amounts = offers
    .filter(({ period, roubles }) =>
      roubles ? !roubles.startsWith('-') : !isRequestStateError(period.currentState),
    )
    .map(({ roubles }) => roubles && roundDown(roubles));
  const canPay = (amount: string) => !isZero(amount) && amount.length <= MAX_DIGITS;
  return amounts.filter((amount, at) => !amount || (canPay(amount) && amounts.indexOf(amount) === at));
}
