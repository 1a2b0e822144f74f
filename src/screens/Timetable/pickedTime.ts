import dayjs, { type Dayjs } from 'dayjs';

/** Nobody picks seconds: a start is that of its minute. */
export const toStart = (picked: Date): Dayjs => dayjs(picked).startOf('minute');

/** The day's last minute belongs to what ends with it. */
export const toEnd = (picked: Date): Dayjs => {
  const minute = toStart(picked);
  return minute.isSame(minute.endOf('day'), 'minute') ? minute.endOf('minute') : minute;
};
