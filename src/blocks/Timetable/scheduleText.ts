import dayjs from 'dayjs';
import { type TimetableRule, type TimetableSchedule, WHOLE_DAY } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { ETimetableDays, isDirectDay } from '@/texts/enumIndex';

const { ivrSchemeCreate } = texts.dashboard.settings;

const titled = ['all', 'work', 'off', 'sun', 'sat', 'fri', 'thu', 'wed', 'tue', 'mon', 'another'] as const;

/** The kinds of days with a name of their own. */
export const days = titled.map((kind) => ({ id: ETimetableDays[kind], text: ivrSchemeCreate[kind] }));

const getClock = (time: string): string => DateUtil.getTime(time).format(DateUtil.TIME_FORMAT);

/** From when to when a rule counts on its days, such as "09:00" and "18:00". */
export const getHours = ({ from, to }: Pick<TimetableRule, 'from' | 'to'>) => ({
  from: getClock(from || WHOLE_DAY.from),
  to: getClock(to || WHOLE_DAY.to),
});

export const getDayTitle = (rule: Pick<TimetableRule, 'day' | 'exact_day'>): string =>
  isDirectDay(rule)
    ? dayjs(rule.exact_day).format(DateUtil.DATE_FORMAT)
    : (days.find(({ id }) => id === rule.day)?.text ?? '');

/** Its hours stay on one line. */
export function getScheduleString(rule: TimetableRule): string {
  const { from, to } = getHours(rule);
  return `${getDayTitle(rule)} ${from}\u00a0—\u00a0${to}`;
}

const getMoment = (date: string) => dayjs(date).format(`${DateUtil.DATE_FORMAT} ${DateUtil.TIME_FORMAT}`);

/** The web cabinet also makes periods that only begin or only end. */
function getPeriodText(from?: string | null, end?: string | null): string | undefined {
  if (from && end) return `${getMoment(from)} - ${getMoment(end)}`;
  if (from) return `${ivrSchemeCreate.from} ${getMoment(from)}`;
  return end ? `${ivrSchemeCreate.to} ${getMoment(end)}` : undefined;
}

/** A schedule in words: a line for its period and one for each rule; nothing when it says nothing. */
export function getScheduleText({ from, to, until, rules }: TimetableSchedule): string | undefined {
  const period = getPeriodText(from, until ?? to);
  const lines = [period && `${ivrSchemeCreate.period}: ${period}`, ...rules.map(getScheduleString)];
  return lines.filter(Boolean).join('\n') || undefined;
}
