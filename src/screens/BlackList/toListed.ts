import { isShortNumber, toOnlyDigits, toSeven } from '@/texts/format';

const NUMBER = /^\+?[\d\s()-]+$/;
/** A Russian number without the country's 7: a mobile one, or one whose code stands apart. */
const WITHOUT_COUNTRY = /^(?:9\d\d|\([3489]\d\d\)|[3489]\d\d[\s-])[\s-]*(?:\d[\s-]*){7}$/;
const PAIR = /^\+?(\d+)-(\d+)$/;

function isRange(typed: string): boolean {
  const [, first, last] = PAIR.exec(typed) ?? [];
  return first !== undefined && first.length === last.length;
}

/**
 * In the black list "-" makes a range, and "+" stands for calls through the numbers of other operators. One number that
 * is written for people, as this application copies it, has to go without them, or nobody would be blocked.
 */
export function toListed(typed: string): string {
  if (!NUMBER.test(typed) || isRange(typed)) return typed;
  const digits = toOnlyDigits(typed);
  if (WITHOUT_COUNTRY.test(typed)) return `7${digits}`;
  if (!typed.startsWith('+')) return digits.length === 11 ? toSeven(digits) : typed;
  return typed === `+${digits}` || isShortNumber(typed) || digits.length > 15 ? typed : digits;
}
