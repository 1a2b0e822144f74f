import { isRequestStateError } from '@/server/loaders';
import type { AccountCostsState } from '@/store/accountCosts/state';
import { isZero, roundDown } from './amount';

/**
 * What the account spends in a week, a month and two; nothing for what is still being read. In its first week a
 * company would be offered one sum twice.
 */
export function getInstanceAmounts({ week, month }: AccountCostsState) {
  const monthCosts = month.data?.costs;
  const offers = [
    { period: week, roubles: week.data?.costs.beforeComma },
    { period: month, roubles: monthCosts?.beforeComma },
    { period: month, roubles: monthCosts && String(2 * Math.trunc(Number(monthCosts.origin))) },
  ];
  const amounts = offers
    .filter(({ period, roubles }) => roubles || !isRequestStateError(period.currentState))
    .map(({ roubles }) => roubles && roundDown(roubles));
  return amounts.filter((amount, at) => !amount || (!isZero(amount) && amounts.indexOf(amount) === at));
}
