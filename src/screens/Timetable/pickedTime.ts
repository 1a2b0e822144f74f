import dayjs, { type Dayjs } from 'dayjs';

/** Nobody picks seconds: a start is that of its minute. */
export const toStart = (picked: Date): Dayjs => dayjs(picked).startOf('minute');

const isLastOfDay = (minute: Dayjs) => minute.isSame(minute.endOf('day'), 'minute');

/** The day's last minute belongs to what ends with it. */
export const toEnd = (picked: Date): Dayjs => {
  const minute = toStart(picked);
  return isLastOfDay(minute) ? minute.endOf('minute') : minute;
};

/** Whether there is something to change: a stored time that was only looked at and confirmed keeps its seconds. */
export const isAnother = (picked: Date | undefined, stored?: Date | string | null): picked is Date => {
  if (!picked) return false;
  const minute = toStart(picked);
  return !stored || !minute.isSame(stored, 'minute') || isLastOfDay(minute);
};
