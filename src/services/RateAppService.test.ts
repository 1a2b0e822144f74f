/*
 * Plays dated starts against the stored values and takes a dispatch to the mocked store as the
 * sign that RateAppService has asked for a rating.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { LocalStore, type LocalStoreKey } from './LocalStore';
import { RateAppService } from './RateAppService';

const KEYS: LocalStoreKey[] = [
  'LOGIN_TIME',
  'LAST_CANCEL_RATE_APP_TIME',
  'RATE_APP_SHOWN_AFTER_LOGIN',
  'APP_USE_COUNTER',
];
const dispatch = vi.fn();

beforeEach(async () => {
  // Only the date is faked: timers stay real, so work that waits for one still goes on.
  vi.useFakeTimers({ toFake: ['Date'] });
  dispatch.mockClear();
  RateAppService.setStore({ dispatch });
  await Promise.all(KEYS.map(LocalStore.removeData));
});

/** Whether a start of the home screen at that time asks for a rating. */
async function startAt(time: string) {
  vi.setSystemTime(new Date(time));
  dispatch.mockClear();
  await RateAppService.process();
  return dispatch.mock.calls.length > 0;
}

it('asks once, from the fourth start on and a week after the sign-in, and a month after each closing', async () => {
  vi.setSystemTime(new Date('2024-03-01T10:00'));
  await RateAppService.setLoginTime();
  const starts = ['03-01T10:00', '03-02T10:00', '03-20T10:00', '03-20T11:00', '03-21T10:00'];
  const asked = [];
  for (const start of starts) asked.push(await startAt(`2024-${start}`));
  expect(asked).toEqual([false, false, false, true, false]);

  // The clock still stands at 03-21T10:00 from the last start, so the month is over on
  // 04-21T10:00. The start in May asks again because nothing has renewed the closing time.
  await RateAppService.setLastCancelRateAppRateAppTime();
  expect(await startAt('2024-04-21T09:59')).toBe(false);
  expect(await startAt('2024-04-21T10:00')).toBe(true);
  expect(await startAt('2024-05-01T10:00')).toBe(true);
});

it('waits for the week after the sign-in, however often the application starts', async () => {
  vi.setSystemTime(new Date('2024-03-01T10:00'));
  await RateAppService.setLoginTime();
  // Three starts raise the counter to 3; from the fourth on only the missing minute of the week
  // holds the question back.
  for (let start = 0; start < 6; start++) expect(await startAt('2024-03-08T09:59')).toBe(false);
  expect(await startAt('2024-03-08T10:00')).toBe(true);
});
