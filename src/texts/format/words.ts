import { getPluralForm } from '../pluralForm';

export const declOfNum = (count: number, [one, few, many]: readonly [string, string, string]): string =>
  getPluralForm(count, one, few, many);

export const capitalize = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** Keeps a text on one line, wherever the system would like to break it. */
export const toNoBreaks = (text: string): string =>
  Array.from(text, (letter) => `${/\s/.test(letter) ? '\u00a0' : letter}\ufeff`).join('');

export const removeLastDot = (text: string): string => text.replace(/(\S)\.$/, '$1');

export const trimString = (text: string, length: number): string =>
  text.length > length ? text.slice(0, length) : text;

/** A field shows nothing instead of a zero. */
export const notZeroString = (value?: string | null): string => (!value || value === '0' ? '' : value);

/** The whole number that a text begins with, from nothing to `max`. */
export const limitNumber = (value: unknown, max = 100): number =>
  Math.max(0, Math.min(Number.parseInt(String(value), 10) || 0, max));

/** The server's words for a flag. */
export const valueToBoolean = (value: unknown): boolean => value === 'yes';
export const booleanToValue = (flag: boolean): 'yes' | 'no' => (flag ? 'yes' : 'no');

/** Writes the pairs of a link, from its first one on or to be added to others. */
export function toQueryString(pairs: Iterable<readonly [string, string | number]>, first: boolean): string {
  const written = Array.from(new Map(pairs), ([key, value]) => `${key}=${encodeURIComponent(value)}`);
  return (first ? '?' : '&') + written.join('&');
}
