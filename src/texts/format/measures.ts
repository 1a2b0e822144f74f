/*
 * Turns seconds, byte counts and dates into short texts for the screen. Clock texts and dates
 * share one padding helper. A recording's length has minutes that run on without hours, while a
 * longer duration is first split into parts that toClock then joins. For sizes, bytesFormat picks
 * the unit and getFileSize does the rounding.
 */
import type { Dayjs } from 'dayjs';
import texts from '../catalogue';

const { dayNamesShort, inChar } = texts.global;

/**
 * Expects whole numbers from zero up; 100 stays "100".
 */
const twoDigits = (value: number) => (value < 10 ? `0${value}` : String(value));

export function getMinSec(seconds: number): { min: number; sec: number } {
  const sec = Math.trunc(seconds % 60);
  // Any fraction left after taking off the seconds vanishes here: 65.7 gives 5 seconds, then 60.7
  // / 60 gives 1 minute.
  return { min: Math.trunc((seconds - sec) / 60), sec };
}

/** The length of a recording, such as "01:05". */
export function getFormattedSecMin(seconds: number): string {
  const { min, sec } = getMinSec(seconds);
  return `${twoDigits(min)}:${twoDigits(sec)}`;
}

/** Such as "Пн, 05.02.2024 в 14:30". Written by hand: the date library would read the format for every row. */
export function getPlayerDateFormatted(date: Dayjs): string {
  // Day.js counts months from 0.
  const day = `${twoDigits(date.date())}.${twoDigits(date.month() + 1)}.${date.year()}`;
  // day() is 0 on Sunday, so the list of names has to begin with Sunday.
  return `${dayNamesShort[date.day()]}, ${day} ${inChar} ${twoDigits(date.hour())}:${twoDigits(date.minute())}`;
}

/**
 * The values are shown to the user as they stand and also serve as the keys of BYTES.
 */
export enum ESizeType {
  BYTE = 'Б',
  KB = 'КБ',
  MB = 'МБ',
}

const BYTES: Readonly<Record<ESizeType, number>> = {
  [ESizeType.BYTE]: 1,
  [ESizeType.KB]: 1024,
  [ESizeType.MB]: 1024 * 1024,
};

export function getFileSize(bytes: number, unit: ESizeType, precise?: boolean): string {
  // A step of 100 keeps up to two decimals: 1536 bytes are 1.5 КБ, without a trailing zero.
  const step = precise ? 100 : 1;
  return `${Math.round((bytes / BYTES[unit]) * step) / step} ${unit}`;
}

export function bytesFormat(bytes: number): string {
  // Megabytes are rounded to whole ones, the smaller units are not.
  if (bytes > BYTES[ESizeType.MB]) return getFileSize(bytes, ESizeType.MB);
  return getFileSize(bytes, bytes > BYTES[ESizeType.KB] ? ESizeType.KB : ESizeType.BYTE, true);
}

export interface DurationParts {
  hours: number;
  minutes: number;
  seconds: number;
  hoursString: string;
  minutesString: string;
  secondsString: string;
}

/** A length in pieces, such as "01", "02" and "05". */
export function getDurationFormatted(length: number): DurationParts {
  // 3725 seconds give 1 hour, then 125 left over give 2 minutes, and 5 seconds remain. Hours are
  // not capped at 24.
  const hours = Math.trunc(length / 3600);
  const minutes = Math.trunc((length % 3600) / 60);
  const seconds = length % 60;
  return {
    hours,
    minutes,
    seconds,
    hoursString: twoDigits(hours),
    minutesString: twoDigits(minutes),
    secondsString: twoDigits(seconds),
  };
}

/** Such as "01:02:05". */
export const toClock = ({ hoursString, minutesString, secondsString }: DurationParts): string =>
  `${hoursString}:${minutesString}:${secondsString}`;
