import type { Dayjs } from 'dayjs';

export interface Days {
  start: Dayjs;
  end: Dayjs;
}

/** Whole days from the first to the last one; none for a single day. */
export const getSpan = ({ start, end }: Days) => end.startOf('day').diff(start.startOf('day'), 'day');

/** The range after another first day was pressed. A day out of reach takes the end along. */
export function moveStart(day: Dayjs, { end }: Days, limit: number): Days {
  const span = getSpan({ start: day, end });
  if (span > limit) return { start: day, end: day.add(limit, 'day') };
  return span < 0 ? { start: end.startOf('day'), end } : { start: day, end };
}

/** The same for the last day. */
export function moveEnd(day: Dayjs, { start }: Days, limit: number): Days {
  const span = getSpan({ start, end: day });
  if (span > limit) return { start: day.subtract(limit, 'day'), end: day };
  return span < 0 ? { start, end: start } : { start, end: day };
}
