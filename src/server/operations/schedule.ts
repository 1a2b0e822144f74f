import dayjs, { type Dayjs } from 'dayjs';
import { DateUtil } from '@/texts/DateUtil';
import { ETimetableDays, isDirectDay } from '@/texts/enumIndex';
import { ifGiven, num, type ValueRecord, word } from './document';
import { EScheduleDay, type TimetableRule, type TimetableSchedule } from './models';

const DAY_TYPES: readonly (readonly [ETimetableDays, EScheduleDay])[] = [
  [ETimetableDays.all, EScheduleDay.ALL_DAYS],
  [ETimetableDays.work, EScheduleDay.WORKING_DAYS],
  [ETimetableDays.off, EScheduleDay.HOLIDAYS],
  [ETimetableDays.sun, EScheduleDay.SUNDAY],
  [ETimetableDays.mon, EScheduleDay.MONDAY],
  [ETimetableDays.tue, EScheduleDay.TUESDAY],
  [ETimetableDays.wed, EScheduleDay.WEDNESDAY],
  [ETimetableDays.thu, EScheduleDay.THURSDAY],
  [ETimetableDays.fri, EScheduleDay.FRIDAY],
  [ETimetableDays.sat, EScheduleDay.SATURDAY],
  [ETimetableDays.direct, EScheduleDay.SPECIFIC_DATE],
];

export const mapDayType = (kind: ETimetableDays) => DAY_TYPES.find(([day]) => day === kind)?.[1];

export const mapDayTypeReverse = (type: EScheduleDay) => DAY_TYPES.find(([, day]) => day === type)?.[0];

/** A text is the server's own and goes back as it came. */
const toText = (value: Dayjs | string, format: string) =>
  typeof value === 'string' ? value : value.format(format);

const toBound = (value: Dayjs | string | null | undefined, format: string) =>
  ifGiven((bound: Dayjs | string) => toText(bound, format), value);

const toExactDay = (rule: TimetableRule) =>
  isDirectDay(rule) ? dayjs(rule.exact_day).format(DateUtil.BACK_FULL_DATE_FORMAT) : null;

/** The schedule of a scheme's block. Only a block without one covers any other time; an empty one takes no call. */
export const buildIVRSchedule = (schedule: TimetableSchedule | null): ValueRecord | undefined => {
  if (!schedule) return undefined;
  return {
    from: toBound(schedule.from, DateUtil.BACK_FULL_DATE_TIME_FORMAT),
    to: toBound(schedule.to, DateUtil.BACK_FULL_DATE_TIME_FORMAT),
    rules: schedule.rules.map((rule) => ({
      day: word(rule.day),
      exact_day: toExactDay(rule),
      from: toText(rule.from, DateUtil.BACK_FULL_TIME_FORMAT),
      to: toText(rule.to, DateUtil.BACK_FULL_TIME_FORMAT),
    })),
  };
};

/** The schedule of an employee's rule. */
export const buildScheduleQuery = (schedule?: TimetableSchedule | null): ValueRecord | undefined =>
  schedule
    ? {
        id: ifGiven(num, schedule.id),
        from: toBound(schedule.from, DateUtil.BACK_FULL_DATE_TIME_FORMAT_S),
        until: toBound(schedule.until, DateUtil.BACK_FULL_DATE_TIME_FORMAT_S),
        items: schedule.rules.map((rule) => ({
          day_type: word(mapDayType(rule.day)),
          valid_date: toExactDay(rule),
          valid_from_time: toText(rule.from, DateUtil.BACK_FULL_TIME_FORMAT),
          valid_until_time: toText(rule.to, DateUtil.BACK_FULL_TIME_FORMAT),
        })),
      }
    : undefined;
