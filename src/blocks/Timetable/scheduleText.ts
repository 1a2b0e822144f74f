import dayjs, { type Dayjs } from 'dayjs';
import type { TimetableRule, TimetableSchedule } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { ETimetableDays, isDirectDay } from '@/texts/enumIndex';

const { ivrSchemeCreate } = texts.dashboard.settings;

const titled = ['all', 'work', 'off', 'sun', 'sat', 'fri', 'thu', 'wed', 'tue', 'mon', 'another'] as const;

/** The kinds of days with a name of their own. */
export const days = titled.map((kind) => ({ id: ETimetableDays[kind], text: ivrSchemeCreate[kind] }));

export const getClock = (time: Dayjs | string): string => dayjs(time).format(DateUtil.TIME_FORMAT);

export const getDayTitle = (rule: Pick<TimetableRule, 'day' | 'exact_day'>): string =>
  isDirectDay(rule)
    ? dayjs(rule.exact_day).format(DateUtil.DATE_FORMAT)
    : (days.find(({ id }) => id === rule.day)?.text ?? '');

/** Its hours stay on one line. */
export const getScheduleString = (rule: TimetableRule): string =>
  `${getDayTitle(rule)} ${getClock(rule.from)}\u00a0—\u00a0${getClock(rule.to)}`;

const getMoment = (date: Dayjs | string) =>
  dayjs(date).format(`${DateUtil.DATE_FORMAT} ${DateUtil.TIME_FORMAT}`);

/** A schedule in words: a line for its period and one for each rule; nothing when it says nothing. */
export function getScheduleText({ from, to, until, rules }: TimetableSchedule): string | undefined {
  if (!rules?.length && !from && !to) return undefined;
  const end = until ?? to;
  const period = from && end ? [`${ivrSchemeCreate.period}: ${getMoment(from)} - ${getMoment(end)}`] : [];
  return rules && [...period, ...rules.map(getScheduleString)].join('\n');
}
