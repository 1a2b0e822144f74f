/*
 * Derives from the store what is shown of payments. Raw rows lose their repetitions, are joined by
 * day in `getPayments` and are then laid into a calendar of months by `getPaymentSections`; both
 * are memoized, so unchanged inputs give the same result object. Limit and offset serve both
 * steps, since they tell which months two pages share and how many to list. Short selectors beside
 * them read the card, the payer and request states.
 */
import { createSelector } from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import { ILoaderName } from '@/server/loaders';
import type { PaymentRow } from '@/server/operations/models';
import { DateUtil } from '@/texts/DateUtil';
import { addAmounts, getTwoDigitsAfterDot } from '@/texts/format';
import { getAccount } from '../account/selectors';
import { getAccountId, getAccountRegisterId } from '../auth/selectors';
import { getToday } from '../base/today';
import { getMonthKey, listMonths } from '../costs/months';
import { selectRequestState } from '../graphAPI/loaderSelectors';
import type { RootState } from '../state';
import { withoutRepeatedMonths } from './sharedMonths';

/** The payments of one day. */
export interface FormattedPayment extends Omit<PaymentRow, 'payment_sum'> {
  /**
   * Text with two decimals once a day has several payments, otherwise the value as it came;
   * calculations use `sum`.
   */
  payment_sum: number | string;
  sum: number;
  dateFormatted: string;
}

/** One month of the list. */
export interface PaymentSection {
  /** Its first day. */
  date: string;
  dateFormatted: string;
  payments: FormattedPayment[];
  total: number;
}

export const getPaymentsLimit = ({ graphAPI }: RootState) => graphAPI.data.payments.limit;

export const getPaymentsOffset = ({ graphAPI }: RootState) => graphAPI.data.payments.offset;

/**
 * A Map keeps the order of insertion, so a day stands where its first row stood. Its other fields,
 * such as the currency, also come from that first row.
 */
function joinDays(rows: readonly PaymentRow[]): FormattedPayment[] {
  const days = new Map<string, FormattedPayment>();
  for (const row of rows) {
    const earlier = days.get(row.date);
    if (earlier) {
      // Adds to the numeric `sum`, not to the text: 0.1 and then 0.2 give the sum 0.3 and the text
      // '0.30'.
      const sum = addAmounts(earlier.sum, row.payment_sum);
      days.set(row.date, { ...earlier, sum, payment_sum: getTwoDigitsAfterDot(sum) });
    } else {
      const dateFormatted = dayjs(row.date).format(DateUtil.FULL_DAY_AND_MONTH_FORMAT);
      days.set(row.date, { ...row, sum: Number(row.payment_sum), dateFormatted });
    }
  }
  return [...days.values()];
}

/**
 * Gives no list until a report has come, and an empty one for a report without rows;
 * `getPaymentSections` tells the two apart.
 */
export const getPayments = createSelector(
  [
    ({ graphAPI }: RootState) => graphAPI.data.payments.paymentsReportResult?.data,
    getPaymentsLimit,
    getPaymentsOffset,
  ],
  (rows, limit, offset) => rows && joinDays(withoutRepeatedMonths(rows, { limit, offset })),
);

/** The payments month by month, as far as pages were asked for. */
export const getPaymentSections = createSelector(
  [
    getPayments,
    getPaymentsLimit,
    getPaymentsOffset,
    (state: RootState) => getAccount(state)?.maxSearchDate,
    getToday,
  ],
  (payments, limit, offset, maxSearchDate): PaymentSection[] | undefined => {
    // An empty array passes this check, so a report without payments still yields its months.
    if (!payments) return undefined;
    const byMonth = new Map<string, FormattedPayment[]>();
    for (const payment of payments) {
      const month = getMonthKey(payment.date);
      byMonth.set(month, [...(byMonth.get(month) ?? []), payment]);
    }
    // The calendar leads, not the payments: a month without any gets an empty list and the total
    // 0, and a payment outside the listed months doesn't appear. `getToday` is an input although
    // its value isn't used here, so that the months are worked out again when the day changes.
    return listMonths({ limit, offset }, maxSearchDate).map(({ period, dateFormatted }) => {
      const ofMonth = byMonth.get(getMonthKey(period)) ?? [];
      const total = addAmounts(...ofMonth.map(({ sum }) => sum));
      return { date: period, dateFormatted, payments: ofMonth, total };
    });
  },
);

/** What the account spent lately: the top-up offers these amounts. */
export const getPaymentCosts = ({ accountCosts }: RootState) => accountCosts;

/** Whose money it is: also somebody's who has just signed up and isn't signed in yet. */
export const getPayerId = (state: RootState): string | undefined => {
  // The registered account counts just when the signed-in one is null or undefined. The id becomes
  // a string, whichever of the two it came from.
  const id = getAccountId(state) ?? getAccountRegisterId(state);
  return id ? String(id) : undefined;
};

/** The gateway's permission to bind a card. */
export const getPayMasterAddCardSign = ({ graphAPI }: RootState) => graphAPI.data.payMasterAddCardSign;

/**
 * `autoPaymentEpic` takes the number from here to compare it with a fresh reading before it
 * charges.
 */
export const getCardInfo = ({ graphAPI }: RootState) => graphAPI.data.autoPaymentCardInfo?.cardInfo;

export const getCardInfoRequestState = selectRequestState(ILoaderName.PaymentCardInfo);

/** How the top-up from the bound card ended. */
export const getPaymentInfo = ({ graphAPI }: RootState) => graphAPI.data.autoPaymentFastpay;

export const getPaymentRequestState = selectRequestState(ILoaderName.AutoPayment);
