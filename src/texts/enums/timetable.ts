export enum ETimetableDays {
  all = 'ALL',
  work = 'WORK',
  off = 'OFF',
  sun = 'SUN',
  sat = 'SAT',
  fri = 'FRI',
  thu = 'THU',
  wed = 'WED',
  tue = 'TUE',
  mon = 'MON',
  /** Any time that no other rule covers. */
  another = 'another',
  /** One calendar date, held in the rule's `exact_day`. */
  direct = 'DIRECT',
}

export const isDirectDay = (rule: { exact_day?: unknown }): boolean => Boolean(rule.exact_day);
