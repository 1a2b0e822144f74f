/*
 * Checks that moving either end keeps a range in order and within the limit. Days are counted back
 * from one fixed end, so the second number tells where the start has landed even when the end
 * moved.
 */
import dayjs from 'dayjs';
import { expect, it } from 'vitest';
import { getSpan, moveEnd, moveStart } from './range';

const limit = 180;
/**
 * The last instant of a day, against a start at midnight: getSpan drops the hours and gives 9.
 */
const end = dayjs('2026-06-17T23:59:59.999');
const start = end.subtract(9, 'day').startOf('day');
/**
 * A negative count gives a day after the end.
 */
const before = (days: number) => end.subtract(days, 'day').startOf('day');

it.each([
  // What was pressed, then the days between the ends and the first one's distance from the old end.
  ['a first day within reach', moveStart(before(180), { start, end }, limit), 180, 180],
  ['a first day out of reach', moveStart(before(200), { start, end }, limit), 180, 200],
  ['a first day after the end', moveStart(before(-3), { start, end }, limit), 0, 0],
  ['a last day within reach', moveEnd(before(2), { start, end }, limit), 7, 9],
  ['a last day out of reach', moveEnd(before(0), { start: before(200), end: before(190) }, limit), 180, 180],
  ['a last day before the start', moveEnd(before(20), { start, end }, limit), 0, 9],
])('keeps the period within its limit after %s', (_, next, span, distance) => {
  expect(getSpan(next)).toBe(span);
  expect(getSpan({ start: next.start, end })).toBe(distance);
});
