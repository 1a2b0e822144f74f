import dayjs from 'dayjs';
import type { MonthWindow, PaymentRow } from '@/server/operations/models';
import { getMonthKey } from '../costs/months';

/**
 * A page of the report ends with the month that the page before it began with, so that month's payments are there
 * twice. Payments have no ids and two of them may be equal, so of equal ones every second is a repetition.
 */
export function withoutRepeatedMonths(
  rows: readonly PaymentRow[],
  { limit, offset }: MonthWindow,
): readonly PaymentRow[] {
  const current = dayjs().startOf('month');
  const shared = new Set(
    Array.from({ length: offset }, (_, page) => getMonthKey(current.subtract((page + 1) * limit, 'month'))),
  );
  const repeated = new Set<string>();
  return rows.filter((row) => {
    if (!shared.has(getMonthKey(row.date))) return true;
    const payment = `${row.date} ${row.payment_sum} ${row.currency}`;
    if (repeated.delete(payment)) return false;
    repeated.add(payment);
    return true;
  });
}
