import type { Dayjs } from 'dayjs';
import type { ETimetableDays } from '@/texts/enumIndex';

/** A kind of day, or one date, with a start and an end time. */
export interface TimetableRule {
  id?: string | number;
  day: ETimetableDays;
  /** The date of a rule for one day: a date, or the server's "YYYY-MM-DD". */
  exact_day?: Dayjs | string | null;
  from: Dayjs | string;
  to: Dayjs | string;
}

/**
 * When a scheme's block or an employee's rule applies. The period ends with `to` in schemes
 * and with `until` in rules; a text is the server's own and goes back unchanged.
 */
export interface TimetableSchedule {
  id?: string | number;
  from?: Dayjs | string | null;
  to?: Dayjs | string | null;
  until?: Dayjs | string | null;
  rules: TimetableRule[];
}
