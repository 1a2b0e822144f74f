import type { ETimetableDays } from '@/texts/enumIndex';

/** A kind of day, or one date, with a start and an end time: "HH:mm:ss", as the server writes them. */
export interface TimetableRule {
  id?: string | number;
  day: ETimetableDays;
  /** The date of a rule for one day, "YYYY-MM-DD". */
  exact_day?: string | null;
  /** Without hours it counts from its first minute, or to its last one: only the web cabinet makes it so. */
  from?: string | null;
  to?: string | null;
}

/**
 * When a scheme's block or an employee's rule applies, in the server's own texts: what nobody has touched goes back
 * as it came. The period ends with `to` in schemes and with `until` in rules; either of its bounds may be missing.
 */
export interface TimetableSchedule {
  id?: string | number;
  from?: string | null;
  to?: string | null;
  until?: string | null;
  rules: TimetableRule[];
}

export const WHOLE_DAY = { from: '00:00:00', to: '23:59:59' };
export const WORKING_HOURS = { from: '09:00:00', to: '18:00:00' };
