import { typeIntoFull } from '@/texts/format';

/** Sums are copied with their groups of digits: "9 101,70 ₽". */
const joinGroups = (text: string) =>
  text.replace(/^\s*[+-]?\d{1,3}(?:\s\d{3})+(?!\d)/, (groups) => groups.replace(/\s/g, ''));

/** The whole number at the start of a typed text, as text: "007" is "7", "12.5" is "12", "abc" is "". */
export const readWholeNumber = (text: string) => {
  const [, sign = '', digits = ''] = joinGroups(text).match(/^\s*([+-]?)0*(\d+)/) ?? [];
  return sign === '-' && digits !== '0' ? `-${digits}` : digits;
};

/** A change of a field for so many digits: all that was pasted is read before it is cut. */
export const typeWholeNumber = (shown: string, typed: string, longest = Number.POSITIVE_INFINITY) =>
  readWholeNumber(shown.length >= longest ? typeIntoFull(shown, typed) : typed).slice(0, longest);
