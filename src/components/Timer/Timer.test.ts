/*
 * Checks the countdown against a fake clock, collecting each report and the final 'end' in one
 * list so that their order is tested too.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Timer } from './Timer';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

const start = (beginTime: number) => {
  const shown: string[] = [];
  const timer = new Timer({
    beginTime,
    setFunction: (time) => shown.push(time),
    successFunction: () => shown.push('end'),
  });
  return { timer, shown };
};

test('a wait is counted down to its end, unless it is given up', () => {
  const { shown } = start(3);
  const givenUp = start(3);
  vi.advanceTimersByTime(2000);
  givenUp.timer.clear();
  vi.advanceTimersByTime(5000);
  expect(shown).toEqual(['00:03', '00:02', '00:01', 'end']);
  expect(givenUp.shown).toEqual(['00:03', '00:02']);
});

// The first tick gives 601 - 1 = 600 seconds. Moving the clock by 535 seconds fires no tick, so
// the next one sees 537 seconds passed and reports 601 - 537 = 64, with nothing in between.
test('time in the background counts', () => {
  const { shown } = start(600);
  vi.advanceTimersByTime(1000);
  vi.setSystemTime(Date.now() + 535_000);
  vi.advanceTimersByTime(1000);
  vi.setSystemTime(Date.now() + 600_000);
  vi.advanceTimersByTime(2000);
  expect(shown).toEqual(['10:00', '01:04', 'end']);
});
