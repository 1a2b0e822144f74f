import { getCurrencyFormatted, toOnlyDigits } from '@/texts/format';

export const MAX_DIGITS = 7;

/**
 * The whole roubles of what was typed or pasted. Kopecks are cut off: their digits would make a hundredfold sum. The
 * zero of an empty field must not stay behind what is typed before it: 500 would become 5000.
 */
export function getReplaceAmount(typed: string, shown = ''): string {
  if (shown === '0' && /^[1-9]0$/.test(typed)) return typed[0];
  const digits = toOnlyDigits(typed.split(/[.,]/)[0]).slice(0, MAX_DIGITS);
  return digits.replace(/^0(?=\d)/, '') || '0';
}

/** Such as "5 200", or "990,55" for a sum with kopecks. */
export function toLocale(amount: number | string): string {
  const { beforeComma, afterComma } = getCurrencyFormatted(String(amount));
  return !afterComma || afterComma === '00' ? beforeComma : `${beforeComma},${afterComma}`;
}

export const isZero = (amount?: string | null) => !Number(amount);

/** A sum that is easier to remember: 1234 is offered as 1200, and 56 as 50. */
export const roundDown = (roubles: string): string => {
  const digits = toOnlyDigits(roubles);
  const zeros = Math.min(digits.length - 1, 2);
  return digits.slice(0, digits.length - zeros) + '0'.repeat(Math.max(zeros, 0));
};
