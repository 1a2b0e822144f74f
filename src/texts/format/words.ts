import { getPluralForm } from '../pluralForm';

export const declOfNum = (count: number, [one, few, many]: readonly [string, string, string]): string =>
  getPluralForm(count, one, few, many);

export const capitalize = (text: string): string => text.charAt(0).toUpperCase() + text.slice(1);

/** As it stands within a sentence. */
export const uncapitalize = (text: string): string => text.charAt(0).toLowerCase() + text.slice(1);

/**
 * Copied texts bring along signs without any width, such as those that address books put around a number or pages of
 * the web between syllables, and some programs write "й" as two signs. Of other scripts no letter is touched: keyboards
 * put some together while they are typed, and would begin them anew.
 */
export const dropHidden = (text: string): string =>
  text
    .replace(/[\u00ad\u200b\u200e\u200f\u202a-\u202e\u2060-\u2069\ufeff]/g, '')
    .replace(/[\u0400-\u04ff][\u0306\u0308]/g, (letter) => letter.normalize('NFC'));

/**
 * A text of one line. Copied ones have tabs and unbreakable blanks, with which nobody would find them again. The blanks
 * by which Chinese and Japanese keyboards part what is still being typed stay.
 */
export const toOneLine = (text: string): string => dropHidden(text).replace(/[^\S\u2006\u3000]/g, ' ');

/** Copied numbers and names have dashes where their fields and the server know hyphens. */
export const toHyphens = (text: string): string => text.replace(/[\u2010-\u2015\u2212]/g, '-');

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
