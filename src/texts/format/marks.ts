/** Stands before and after each stretch of a text that a search has found. */
export const MARK = '%Mark%';

const ANY_MARK = /%mark%/gi;
const SPECIAL = /[[\]?*+|{}$\\()@.\n\r]/g;

export const checkMarks = (text: string): boolean => text.includes(MARK);

export const clearMarks = <T extends string | null | undefined>(text: T): T =>
  text?.includes(MARK) ? (text.replace(ANY_MARK, '') as T) : text;

export const cleanMark = (text: string): string => text.replaceAll(MARK, '');

export const setMarkToString = (text: string): string => MARK + text + MARK;

/** Makes a typed text safe to search for as a pattern. */
export const trimServiceSymbols = (text = ''): string => text.replace(SPECIAL, '\\$&');
