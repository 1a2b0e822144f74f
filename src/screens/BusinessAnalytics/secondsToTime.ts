const DAY = 24 * 3600;

const twoDigits = (value: number) => String(value).padStart(2, '0');

/** A length as a clock shows it: "00:00:59". Whole days fall away. */
export function secondsToTime(seconds?: number | null): string {
  const rest = Math.trunc(seconds ?? 0) % DAY;
  return [Math.trunc(rest / 3600), Math.trunc((rest % 3600) / 60), rest % 60].map(twoDigits).join(':');
}
