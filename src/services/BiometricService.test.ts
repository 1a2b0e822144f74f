/*
 * Checks that the lock keeps working when ordinary storage refuses to write or to read, by making
 * single storage calls fail after a code has been set.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { storage } from '@/platform/storage/storage';
import { BiometricService } from './BiometricService';

vi.mock('@/platform/dialogs/dialogs', () => ({ showAlert: vi.fn() }));

afterEach(() => vi.restoreAllMocks());

it('counts three wrong codes also on a full phone', async () => {
  await BiometricService.setAuthCode('1234');
  vi.spyOn(storage, 'setItem').mockRejectedValue(new Error('No space left'));
  const outcomes = [];
  // The stored count stays at 3, and the smaller one in memory goes 2, 1, 0.
  for (let count = 0; count < 3; count++) outcomes.push(await BiometricService.retry());
  expect(outcomes).toEqual([true, true, false]);
});

it('goes by the kept code where nobody can read whether it is asked for', async () => {
  const isAsked = async () => (await BiometricService.getBiometricData()).codeVerify;
  await BiometricService.setAuthCode('1234');
  // The code itself lies in the secure storage, which still answers.
  vi.spyOn(storage, 'getItem').mockRejectedValue(new Error('The file is broken'));
  expect(await isAsked()).toBe(true);
  await BiometricService.setAuthCode();
  expect(await isAsked()).toBe(false);
});
