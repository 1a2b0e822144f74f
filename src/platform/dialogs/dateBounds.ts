import type { DateQuestion } from './datePicker.types';

const MINUTE = 60_000;

/** To the minute: nobody can choose the seconds of a bound. */
export function keepInBounds(date: Date, { minimumDate, maximumDate }: DateQuestion): Date {
  const minute = Math.floor(date.getTime() / MINUTE);
  if (minimumDate && minute < Math.floor(minimumDate.getTime() / MINUTE)) return minimumDate;
  if (maximumDate && minute > Math.floor(maximumDate.getTime() / MINUTE)) return maximumDate;
  return date;
}
