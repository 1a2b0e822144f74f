const two = (value: number) => String(value).padStart(2, '0');

/** "YYYY-MM-DD", local time, as every date that the servers send. */
export const dayText = (date: Date) =>
  `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

const clockText = (date: Date) =>
  `${two(date.getHours())}:${two(date.getMinutes())}:${two(date.getSeconds())}`;

export const dateTimeText = (date: Date) => `${dayText(date)} ${clockText(date)}`;

export const startOfDay = (date: Date, addDays = 0) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + addDays);

/** What the clock shows, not the time that has passed: where clocks are changed a day may have 23 or 25 hours. */
export const secondOfDay = (date: Date) =>
  (date.getHours() * 60 + date.getMinutes()) * 60 + date.getSeconds();

export const atSecond = (day: Date, second: number) =>
  new Date(day.getFullYear(), day.getMonth(), day.getDate(), 0, 0, second);

export const startOfMonth = (date: Date, addMonths = 0) =>
  new Date(date.getFullYear(), date.getMonth() + addMonths, 1);

/** Reads "DD.MM.YYYY", "YYYY-MM-DD" and "YYYY-MM-DD HH:mm:ss". */
export const parseDate = (text: string): Date => {
  const russian = /^(\d\d)\.(\d\d)\.(\d{4})$/.exec(text);
  const parts = russian
    ? [russian[3], russian[2], russian[1]]
    : /^(\d{4})-(\d\d)-(\d\d)(?:[ T](\d\d):(\d\d)(?::(\d\d))?)?$/.exec(text)?.slice(1);
  if (!parts) {
    throw new Error(`Not a date: "${text}"`);
  }
  const [year, month, day, hour, minute, second] = parts.map((part) => Number(part ?? 0));
  return new Date(year ?? 0, (month ?? 1) - 1, day, hour ?? 0, minute ?? 0, second ?? 0);
};

export interface Period {
  from: Date;
  /** The first moment after the period. */
  until: Date;
}

/** An end without a time means that whole day. Without a start: today. */
export const periodOf = (start: string | undefined, end: string | undefined, now: Date): Period => {
  const until = end ? parseDate(end) : now;
  const isWholeDay = end !== undefined && !end.includes(':');
  return {
    from: start ? parseDate(start) : startOfDay(now),
    until: isWholeDay ? startOfDay(until, 1) : new Date(until.getTime() + 1000),
  };
};
