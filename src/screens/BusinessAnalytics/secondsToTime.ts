import { getDurationFormatted, toClock } from '@/texts/format';

const DAY = 24 * 3600;

/** A length as a clock shows it: "00:00:59". Whole days fall away. */
export const secondsToTime = (seconds?: number | null): string =>
  toClock(getDurationFormatted(Math.trunc(seconds ?? 0) % DAY));
