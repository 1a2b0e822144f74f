import { ETimetableDays } from '@/texts/enumIndex';
import { ifGiven, num, type ValueRecord, word } from './document';
import { EScheduleDay, type TimetableSchedule } from './models';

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

export const mapDayType = (kind: ETimetableDays) => DAY_TYPES.find(([day]) => day === kind)?.[1] ?? kind;

/** A type that isn't known yet has no name here, and goes back as it came. */
export const mapDayTypeReverse = (type: EScheduleDay) =>
  DAY_TYPES.find(([, day]) => day === type)?.[0] ?? (type as string as ETimetableDays);

/** The schedule of a scheme's block. Only a block without one covers any other time; an empty one takes no call. */
export const buildIVRSchedule = (schedule: TimetableSchedule | null): ValueRecord | undefined => {
  if (!schedule) return undefined;
  return {
    from: schedule.from || undefined,
    to: schedule.to || undefined,
    rules: schedule.rules.map(({ day, exact_day, from, to }) => ({
      day: word(day),
      exact_day: exact_day || null,
      from,
      to,
    })),
  };
};

/** The schedule of an employee's rule. */
export const buildScheduleQuery = (schedule?: TimetableSchedule | null): ValueRecord | undefined =>
  schedule
    ? {
        id: ifGiven(num, schedule.id),
        from: schedule.from || undefined,
        until: schedule.until || undefined,
        items: schedule.rules.map(({ day, exact_day, from, to }) => ({
          day_type: word(mapDayType(day)),
          valid_date: exact_day || null,
          valid_from_time: from,
          valid_until_time: to,
        })),
      }
    : undefined;
