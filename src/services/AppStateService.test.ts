import { expect, it } from 'vitest';
import { TAppState } from '@/platform/device/appState';
import { authAC } from '@/store/actionCreatorIndex';
import { configureStore } from '@/store/root/configureStore';
import { getIsVerifyOpen } from '@/store/selectorIndex';
import { AppStateService } from './AppStateService';
import { BiometricService } from './BiometricService';
import { LocalStore } from './LocalStore';

it('asks for the PIN code after a long absence, but not on a new phone that got only the lock from a backup', async () => {
  const store = configureStore();
  AppStateService.init(store);
  await BiometricService.setAuthCode('1234');
  await LocalStore.storeData('INACTIVE_TIME', '1');

  await AppStateService.resetSession(TAppState.Active);
  expect(getIsVerifyOpen(store.getState())).toBe(false);

  store.dispatch(authAC.checkTokenSuccess({ auth_token: 'token' }));
  await AppStateService.resetSession(TAppState.Active);
  expect(getIsVerifyOpen(store.getState())).toBe(true);
});
