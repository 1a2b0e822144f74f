import { setMarkToString, trimServiceSymbols } from './marks';
import { toOnlyDigits, toSeven } from './phone';

/** What people write between the digits of a number. */
const SIGNS = '[\\s().+-]*';

const isNumber = (text: string) => /^[\d\s().+-]+$/.test(text) && /\d/.test(text);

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

/** The pattern by which lists on the device look for a typed text. */
export const toSearchPattern = (typed: string): string =>
  // The escaping of typed texts knows no "^", which would match every row.
  isNumber(typed) ? toNumberPattern(typed) : trimServiceSymbols(typed).replaceAll('^', '\\^');

/** What a server that knows numbers by their digits is asked for. */
export const toSoughtText = (typed: string): string =>
  isNumber(typed) ? toSeven(toOnlyDigits(typed)) : typed;

/** What a server is asked for that looks for the signs too. */
export const withSeven = (typed: string): string => {
  const digits = toOnlyDigits(typed);
  return isNumber(typed) && toSeven(digits) !== digits ? typed.replace('8', '7') : typed;
};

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
  return isNumber(plain)
    ? text.replace(getPattern(plain), (found) => setMarkToString(found))
    : text.replace(getPattern(search), () => setMarkToString(plain));
}
