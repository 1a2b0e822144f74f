import { setMarkToString, trimServiceSymbols } from './marks';
import { toOnlyDigits, toSeven } from './phone';
import { toHyphens } from './words';

/** What people write between the digits of a number. */
const SIGNS = '[\\s().+-]*';

/** What was typed, if it is a number or a part of one. */
function readNumber(typed: string): string | undefined {
  const text = toHyphens(typed);
  return /^[\d\s().+-]+$/.test(text) && /\d/.test(text) ? text : undefined;
}

const spell = (digits: string) => [...digits].join(SIGNS);

/** Finds a number however either side is written: before its last ten digits stands a 7, an 8 or nothing. */
function toNumberPattern(typed: string): string {
  const digits = toOnlyDigits(typed);
  // Where a "+" was typed, it is coloured too.
  const asTyped = `${typed.includes('+') ? '\\+?' : ''}${spell(digits)}`;
  const [, rest] = /^[78](\d+)$/.exec(digits) ?? [];
  if (!rest) return asTyped;
  return `^${SIGNS}(?:[78]${SIGNS})?(?=(?:\\d${SIGNS}){10}$)${spell(rest)}|${asTyped}`;
}

/** The pattern by which lists on the device look for a typed text. Most people write "е" for "ё". */
export function toSearchPattern(typed: string): string {
  const number = readNumber(typed);
  if (number) return toNumberPattern(number);
  // The escaping of typed texts knows no "^", which would match every row.
  return trimServiceSymbols(typed).replaceAll('^', '\\^').replace(/ +/g, '\\s+').replace(/[её]/gi, '[её]');
}

/** What a server that knows numbers by their digits is asked for. */
export const toSoughtText = (typed: string): string =>
  readNumber(typed) ? toSeven(toOnlyDigits(typed)) : typed;

/** What a server is asked for that looks for the signs too. */
export function withSeven(typed: string): string {
  const number = readNumber(typed);
  const digits = toOnlyDigits(number);
  return toSeven(digits) === digits ? (number ?? typed) : (number ?? typed).replace('8', '7');
}

let lastSearch = '';
let lastPattern = /(?:)/gi;

/** One search runs over every row of a list: its pattern is built once. */
function getPattern(search: string): RegExp {
  if (search !== lastSearch) {
    lastPattern = new RegExp(toSearchPattern(search), 'gi');
    lastSearch = search;
  }
  return lastPattern;
}

/** Marks what was searched for, a word in the letters in which it was typed, a number as it stands there. */
export function markMatches(text: string, search: string): string {
  const plain = search.replaceAll('\\', '');
  return readNumber(plain)
    ? text.replace(getPattern(plain), (found) => setMarkToString(found))
    : text.replace(getPattern(search), () => setMarkToString(plain));
}
