import { parsePhoneNumberFromString } from 'libphonenumber-js/max';

/**
 * Whether the number is one of Russia's. Its library knows every country's numbers and is large: only screens that
 * are loaded when they open may import this file.
 */
export function isRussianNumber(value: string): boolean {
  const number = parsePhoneNumberFromString(value, 'RU');
  return number?.country === 'RU' && number.isValid();
}
