import { MARK } from './marks';
import { sipNumberCheck } from './validation';

const MAX_DIGITS = 15;
const MAX_EXTENSION_DIGITS = 7;
const FULL_NUMBER_DIGITS = 11;
const SHORTEST_NUMBER_DIGITS = 7;

const NOT_A_DIGIT = /\D/g;
/** Names, addresses and numbers with hidden digits are shown as they are. */
const NO_NUMBER = /[@*#A-Za-zА-Яа-яЁё]/;
const FINISHED = /^(?:\+7\s\d{3}\s\d{3}-\d{2}-\d{2}|\d{3}-\d{3}|\d-\d{2}-\d{2})$/;
const SEPARATOR = /[.|,]/;

export const toOnlyDigits = (value?: string | null): string => value?.replace(NOT_A_DIGIT, '') ?? '';

/** The 8 with which Russians dial a long-distance number is the country's 7. Any other number stays as it is. */
export const toSeven = (digits: string): string =>
  digits.length === FULL_NUMBER_DIGITS ? digits.replace(/^8/, '7') : digits;

/**
 * Many write a mobile number without the country's 7. Only of a finished one can that be told, as 992, 996 and 998 are
 * countries; and whoever writes a "+" has named the country.
 */
export function completeMobile(written: string): string {
  const digits = toOnlyDigits(written);
  return !written.includes('+') && /^9\d{9}$/.test(digits) ? `+7${digits}` : written;
}

export function getFormattedPhoneForApi(value: string): string {
  const digits = toOnlyDigits(value);
  return digits.startsWith('8') ? digits : `+${digits}`;
}

const lastParts = (digits: string, from: number) =>
  `${digits.slice(from, from + 3)}-${digits.slice(from + 3, from + 5)}-${digits.slice(from + 5)}`;

/** A number is recognised by its length; one of an unknown length stays as it is. */
function showDigits(digits: string): string {
  switch (digits.length) {
    case FULL_NUMBER_DIGITS:
      return `+${toSeven(digits)[0]} ${digits.slice(1, 4)} ${lastParts(digits, 4)}`;
    case 10:
      return `${digits.slice(0, 3)} ${lastParts(digits, 3)}`;
    case 6:
      return `${digits.slice(0, 3)}-${digits.slice(3)}`;
    case 5:
      return `${digits[0]}-${digits.slice(1, 3)}-${digits.slice(3)}`;
    default:
      return digits;
  }
}

function showNumber(value: string): string {
  if (NO_NUMBER.test(value) || FINISHED.test(value)) return value;
  return showDigits(toOnlyDigits(value).slice(0, MAX_DIGITS));
}

/** Masks a number that holds search marks, and puts them back around the same digits. */
function showMarkedNumber(value: string): string {
  const pieces = value.split(MARK);
  const plain = pieces.join('');
  if (pieces.length === 1) return showNumber(value);
  if (NO_NUMBER.test(plain)) return value;

  const openings = new Set<number>();
  const closings = new Set<number>();
  let count = 0;
  pieces.forEach((piece, index) => {
    if (index % 2 === 1) openings.add(count + 1);
    else if (index > 0) closings.add(count);
    count += toOnlyDigits(piece).length;
  });

  let position = 0;
  return showDigits(toOnlyDigits(plain)).replace(/\d/g, (digit) => {
    position++;
    return `${openings.has(position) ? MARK : ''}${digit}${closings.has(position) ? MARK : ''}`;
  });
}

const cut = (digits: string) => [
  digits.slice(0, 1),
  digits.slice(1, 4),
  digits.slice(4, 7),
  digits.slice(7, 9),
  digits.slice(9, 11),
  digits.slice(11, MAX_DIGITS),
];

function groupDigits(digits: string): string {
  const [country, area, first, second, third, rest] = cut(digits);
  return `${country} ${area} ${first}-${second}-${third} ${rest}`.replace(/[\s-]+$/, '');
}

function groupWithBrackets(digits: string): string {
  const [country, area, first, second, third, rest] = cut(digits);
  return `${country} (${area}) ${first}-${second}-${third} ${rest}`.replace(/[\s()-]+$/, '');
}

function groupWithExtension(value: string): string {
  const place = value.search(SEPARATOR);
  const digits = toOnlyDigits(place < 0 ? value : value.slice(0, place));
  const number = groupDigits(digits);
  if (place < 0 || digits.length < FULL_NUMBER_DIGITS) return number;
  return number + value[place] + toOnlyDigits(value.slice(place)).slice(0, MAX_EXTENSION_DIGITS);
}

function maskTyped(value: string, withExtension: boolean, withBrackets: boolean): string {
  if (sipNumberCheck(value)) return value;
  // Letters alone are no beginning of a number.
  if (!/[\d+]/.test(value)) return '';
  // People copy what stands before a number, too: "тел.: 8…". In "(812) …" the 8 belongs to the code of a city.
  const typed = value.replace(/^[^\d+]+/, '').replace(/^\+?8(?!\d{2,4}\))/, '7');
  if (withBrackets && !withExtension) return `+${groupWithBrackets(toOnlyDigits(typed))}`;
  if (FINISHED.test(typed)) return typed;
  return withExtension ? groupWithExtension(typed) : `+${groupDigits(toOnlyDigits(typed))}`;
}

/**
 * Shows a phone number, or with `asInput` masks one while it is typed.
 * Runs for every row of long lists.
 */
export function getPhoneNumberFormatted(
  value?: string | null,
  asInput = false,
  withMarks = false,
  withExtension = false,
  withBrackets = false,
): string {
  if (!value) return '';
  if (asInput) return maskTyped(value, withExtension, withBrackets);
  return withMarks ? showMarkedNumber(value) : showNumber(value);
}

/** A number within one exchange: in the next one it is somebody else's. */
export const isShortNumber = (value: string): boolean =>
  /^[+\d\s()-]*\d[\d\s()-]*$/.test(value) && toOnlyDigits(value).length < SHORTEST_NUMBER_DIGITS;

/**
 * A number that exists already, as the typing mask shows it. Only a whole Russian number may change its 8 to 7;
 * any other number that the mask would change, such as +86… or the extension 801, stays as it is.
 */
export function maskKnownNumber(value: string, withExtension = false): string {
  if (isShortNumber(value)) return value;
  const masked = getPhoneNumberFormatted(value, true, false, withExtension);
  const [number] = value.split(SEPARATOR);
  const digits = toSeven(toOnlyDigits(number)) + toOnlyDigits(value.slice(number.length));
  return toOnlyDigits(masked) === digits ? masked : value;
}
