import { getPhoneNumberFormatted, toOnlyDigits } from './phone';
import { toHyphens } from './words';

/** Without the country's 7. */
const SHORTEST_WHOLE_NUMBER = 10;

const atMost = (part: string, max: number) => (Number(part) > max ? String(max) : part);

const countSigns = (text: string) => text.match(/[\p{L}\p{N}]/gu)?.length ?? 0;

/**
 * What a full field makes of a change: one more typed sign is ignored, and what is pasted takes the old text's place,
 * whether that was selected or not. It may still be too long.
 */
export function typeIntoFull(before: string, typed: string): string {
  let start = 0;
  while (start < before.length && typed[start] === before[start]) start++;
  const rest = before.slice(start);
  if (typed.length <= before.length || !typed.endsWith(rest)) return typed;
  const added = typed.slice(start, typed.length - rest.length);
  if (added.length === 1) return before;
  // Something much shorter belongs to the old text: an extension.
  return countSigns(added) * 3 > countSigns(before) * 2 ? added : typed;
}

/** A change of a field for so many digits, which may be pasted with any signs between them. */
export const typePhone = (shown: string, typed: string, longest: number): string => {
  if (toOnlyDigits(typed).length <= longest) return typed;
  const isWhole = toOnlyDigits(shown).length >= Math.min(longest, SHORTEST_WHOLE_NUMBER);
  return toOnlyDigits(isWhole ? typeIntoFull(shown, typed) : typed).slice(0, longest);
};

/** A mobile number while it is typed: a Russian one ends at its eleventh digit, others may be longer. */
export function typeMobile(shown: string, typed: string, withBrackets = false): string {
  const mask = (text: string) => getPhoneNumberFormatted(text, true, false, false, withBrackets);
  return mask(typePhone(shown, typed, mask(typed).startsWith('+7') ? 11 : 15));
}

/** Puts the dots of a date while it is typed: "31.12.2024". Whoever writes them himself may leave out a zero. */
export function getDate(typed: string, shown = ''): string {
  const hasDots = /^\d{1,2}\D(?:\d{1,2}\D\d{0,4})?$/.test(typed);
  // A digit in the middle is being replaced: what follows would move up and be taken for another month.
  if (hasDots && typed.length === shown.length - 1) return typed;
  const digits = toOnlyDigits(hasDots ? typed.replace(/\b\d(?=\D)/g, '0$&') : typed);
  const parts = [atMost(digits.slice(0, 2), 31), atMost(digits.slice(2, 4), 12), digits.slice(4, 8)];
  return parts.filter(Boolean).join('.');
}

/** Puts the hyphen of a code while it is typed: "123-456". */
export function getPostal(typed: string): string {
  const digits = toOnlyDigits(typed);
  return [digits.slice(0, 3), digits.slice(3, 6)].filter(Boolean).join('-');
}

/** Who issued a passport, in the characters that the operator accepts: "ё" is written as "е". */
export const getIssued = (typed: string): string =>
  // Some programs write "й" as two signs.
  toHyphens(typed.normalize('NFC'))
    .replaceAll('ё', 'е')
    .replaceAll('Ё', 'Е')
    .replace(/[^\sA-Za-zа-яА-Я0-9_-]/g, '')
    .replace(/\s\s/g, ' ');
