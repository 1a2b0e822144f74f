/*
 * Runs the lock through absences with a store and storage behind it, moving nothing but the clock.
 * Each test gets its store from start, which also sets a PIN code, and then calls leave before
 * comeBack, because the absence is measured from the time noted on leaving. The service is one
 * shared object, so init hands it the new store every time.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { TAppState } from '@/platform/device/appState';
import { authAC } from '@/store/actionCreatorIndex';
import { configureStore } from '@/store/root/configureStore';
import { getIsVerifyOpen } from '@/store/selectorIndex';
import { AppStateService } from './AppStateService';
import { BiometricService } from './BiometricService';

afterEach(() => vi.restoreAllMocks());

async function start() {
  const store = configureStore();
  AppStateService.init(store);
  await BiometricService.setAuthCode('1234');
  return {
    signIn: () => store.dispatch(authAC.checkTokenSuccess({ auth_token: 'token' })),
    isLocked: () => getIsVerifyOpen(store.getState()),
    leave: () => AppStateService.resetSession(TAppState.Background),
    /** The answer ends once the storage has told its part. */
    comeBack: (minutes: number) => {
      // Builds on the clock as it stands, so a second absence is counted from the previous return.
      const back = Date.now() + minutes * 60_000;
      vi.spyOn(Date, 'now').mockReturnValue(back);
      return AppStateService.resetSession(TAppState.Active);
    },
  };
}

it('asks for the PIN code after a long absence, but not on a new phone that got only the lock from a backup', async () => {
  const { signIn, isLocked, leave, comeBack } = await start();
  const isLockedAfter = async (minutes: number) => {
    await leave();
    await comeBack(minutes);
    return isLocked();
  };
  // A code is set, but without a token switchLock dispatches nothing.
  expect(await isLockedAfter(30)).toBe(false);

  signIn();
  // Five whole minutes are still within the limit, which only a sixth exceeds.
  expect(await isLockedAfter(5)).toBe(false);
  expect(await isLockedAfter(6)).toBe(true);
});

it('asks for the PIN code when the clock was set back meanwhile', async () => {
  const { signIn, isLocked, leave, comeBack } = await start();
  signIn();
  await leave();
  // The absence comes out as minus 120 minutes, which skips the limit and locks.
  await comeBack(-120);
  expect(isLocked()).toBe(true);
});

it('shows nothing before it asks, and goes by what another tab has made of the code meanwhile', async () => {
  const { signIn, isLocked, leave, comeBack } = await start();
  signIn();
  await leave();
  await BiometricService.setAuthCode();
  // Not awaited on purpose: the lock must close before the first storage read, and opens again
  // once that read finds no entry.
  const offElsewhere = comeBack(6);
  expect(isLocked()).toBe(true);
  await offElsewhere;
  expect(isLocked()).toBe(false);

  // Leaving now notes that there is no code, so the lock can close only after storage has
  // answered.
  await leave();
  await BiometricService.setAuthCode('1234');
  await comeBack(6);
  expect(isLocked()).toBe(true);
});
