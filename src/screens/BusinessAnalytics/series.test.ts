/*
 * Pins down how report rows are cut to a period, how employees are sorted and how seconds are
 * written as a clock.
 */
import { expect, it } from 'vitest';
import type { QualityCallsMember } from '@/server/operations/models';
import { dateUnit } from '@/texts/DateUtil';
import { sortMembers } from './report/sortMembers';
import { secondsToTime } from './secondsToTime';
import { getMutableDataArray, qualitySeries } from './series';

/**
 * Each row equals its own index, so the first value of a cut tells where it begins: the last seven
 * of rows 0 to 30 start at 24.
 */
const rows = Array.from({ length: 31 }, (_, index) => index);

it.each([
  [dateUnit.day, false, 30, 1],
  [dateUnit.week, true, 24, 7],
  [dateUnit.month, false, 0, 31],
  // The first row is the sum of the others.
  [dateUnit.month, true, 1, 30],
  [dateUnit.period, true, 1, 30],
])('cuts the days of a %s out of the report (with a total: %s)', (period, hasTotal, first, count) => {
  const cut = getMutableDataArray(rows, period, hasTotal);
  expect([cut[0], cut.length]).toEqual([first, count]);
});

it('never counts the total among the days, however few they are', () => {
  // Dropping row 0 comes before taking the last seven. The other way round, four rows would all
  // fit into the week and the total would stay.
  expect(getMutableDataArray(rows.slice(0, 4), dateUnit.week, true)).toEqual([1, 2, 3]);
});

it('sorts employees by what the ticks leave, equal ones as the server does', () => {
  // The count of low quality calls is left out, and sorting takes it as 0.
  const member = (name: string, quality: number, missed: number) =>
    ({ name, quality_calls_qty: quality, missed_calls_qty: missed }) as QualityCallsMember;
  const members = [member('яна', 1, 9), member('Анна', 5, 0), member('Борис', 1, 0)];
  const sort = (...[sortBy, series]: [Parameters<typeof sortMembers>[1], typeof qualitySeries]) =>
    sortMembers(members, sortBy, series).map(({ name }) => name);

  expect(sort('name', qualitySeries)).toEqual(['Анна', 'Борис', 'яна']);
  // The sums are 10, 5 and 1, and 'minCall' puts the largest first.
  expect(sort('minCall', qualitySeries)).toEqual(['яна', 'Анна', 'Борис']);
  // Only the first series counts here, giving 1, 5 and 1: the two equal employees keep their given
  // order ahead of the third.
  expect(sort('maxCall', qualitySeries.slice(0, 1))).toEqual(['яна', 'Борис', 'Анна']);
});

// Fractions are cut off and not rounded, 25 hours lose a whole day and leave one hour, and null
// counts as zero.
it.each([
  [59.9, '00:00:59'],
  [25 * 3600, '01:00:00'],
  [null, '00:00:00'],
])('writes %s seconds as %s', (seconds, text) => {
  expect(secondsToTime(seconds)).toBe(text);
});
