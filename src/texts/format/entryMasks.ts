import { toOnlyDigits } from './phone';

const atMost = (part: string, max: number) => (Number(part) > max ? String(max) : part);

/** Puts the dots of a date while it is typed: "31.12.2024". */
export function getDate(typed: string): string {
  const digits = toOnlyDigits(typed);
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
  typed
    .replaceAll('ё', 'е')
    .replaceAll('Ё', 'Е')
    .replace(/[^\sA-Za-zа-яА-Я0-9_-]/g, '')
    .replace(/\s\s/g, ' ');
