import { expect, it, vi } from 'vitest';
import { TAppState } from '@/platform/device/appState';
import { authAC } from '@/store/actionCreatorIndex';
import { configureStore } from '@/store/root/configureStore';
import { getIsVerifyOpen } from '@/store/selectorIndex';
import { AppStateService } from './AppStateService';
import { BiometricService } from './BiometricService';

it('asks for the PIN code after a long absence, but not on a new phone that got only the lock from a backup', async () => {
  const store = configureStore();
  AppStateService.init(store);
  await BiometricService.setAuthCode('1234');
  const leave = async (minutes: number) => {
    await AppStateService.resetSession(TAppState.Background);
    const back = Date.now() + minutes * 60_000;
    vi.spyOn(Date, 'now').mockReturnValue(back);
    await AppStateService.resetSession(TAppState.Active);
    return getIsVerifyOpen(store.getState());
  };
  expect(await leave(30)).toBe(false);

  store.dispatch(authAC.checkTokenSuccess({ auth_token: 'token' }));
  expect(await leave(5)).toBe(false);
  expect(await leave(6)).toBe(true);
});
