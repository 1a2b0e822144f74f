/*
 * Checks with faked timers that a delayed end doesn't wipe out a payment begun after it.
 */
import { expect, it, vi } from 'vitest';
import { LocalStore } from './LocalStore';
import { UnheardPayment } from './UnheardPayment';

it('is remembered although one that was refused a moment before ends meanwhile', async () => {
  vi.useFakeTimers();
  await UnheardPayment.begin();
  UnheardPayment.end(5000);
  await UnheardPayment.begin();
  // Runs past the 5000 ms of the first end, which would have removed the mark had the second begin
  // not cleared its timer.
  await vi.advanceTimersByTimeAsync(6000);
  expect(await LocalStore.retrieveData('UNHEARD_PAYMENT')).toBe('yes');

  UnheardPayment.end(0);
  await vi.advanceTimersByTimeAsync(10);
  expect(await LocalStore.retrieveData('UNHEARD_PAYMENT')).toBeFalsy();
  vi.useRealTimers();
});
