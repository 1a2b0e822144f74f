/*
 * Times three text formatters over the same prepared calls and sets each beside a plain joining of
 * strings. The calls are built once, outside the timing, and each figure is the median for a pass
 * over all of them, not for a single call.
 */
import dayjs from 'dayjs';
import { getBalanceFormatted, getPhoneNumberFormatted, getPlayerDateFormatted } from '@/texts/format';
import { measure } from './measure';

const CALLS = 10_000;

/** The texts of 10,000 calls, compared with merely joining their raw values. */
export function benchFormatting(): string[] {
  const start = dayjs('2024-01-31T23:59');
  // Call 1 has the number 89161000001, the first minute of February 1 and the cost "0.01".
  const calls = Array.from({ length: CALLS }, (_, index) => ({
    number: `8916${String(1_000_000 + index)}`,
    date: start.add(index, 'minute'),
    cost: String(index / 100),
  }));
  const plain = measure(() => calls.map(({ number, cost }) => `${number} ${cost}`));

  const line = (title: string, run: () => unknown) => {
    const time = measure(run);
    return `${title}: ${time.toFixed(1)} ms for ${CALLS} calls, ${(time / plain).toFixed(1)} × a plain pass`;
  };
  return [
    line('Phone numbers', () => calls.map(({ number }) => getPhoneNumberFormatted(number))),
    line('Dates', () => calls.map(({ date }) => getPlayerDateFormatted(date))),
    line('Money', () => calls.map(({ cost }) => getBalanceFormatted(cost))),
  ];
}
