import type { Store } from 'redux';
import { getAppState, onAppStateChange, TAppState } from '@/platform/device/appState';
import { appAC, authAC } from '@/store/actionCreatorIndex';
import type { RootState } from '@/store/state';
import { BiometricService } from './BiometricService';

const MINUTE_MS = 60_000;
/** Away for more whole minutes than this, and the PIN code is asked for again. */
const UNLOCKED_MINUTES = 5;

/** Follows the application into the background and back, and locks it after a long absence. */
class AppStateServiceSingleton {
  private store?: Store<RootState>;
  private prevAppState?: TAppState;
  /** Not stored: a start locks anyway, and a browser's tabs are left each at its own time. */
  private leftAt?: number;

  init = (store: Store<RootState>) => {
    this.store = store;
    this.prevAppState = getAppState();
    onAppStateChange(this.handleAppStateChange);
  };

  handleAppStateChange = (appState: TAppState) => {
    this.store?.dispatch(appAC.setAppState({ appState, prevAppState: this.prevAppState }));
    this.prevAppState = appState;
    this.resetSession(appState);
  };

  resetSession = async (appState: TAppState) => {
    if (appState !== TAppState.Active) {
      this.leftAt = Date.now();
      return;
    }
    if (!this.leftAt || Math.floor((Date.now() - this.leftAt) / MINUTE_MS) <= UNLOCKED_MINUTES) return;
    const { codeVerify } = await BiometricService.getBiometricData();
    // A backup brings the lock to a new phone without its code, and without the sign-in that it guards.
    const isSignedIn = Boolean(this.store?.getState().auth.data.auth_token);
    if (codeVerify && isSignedIn) this.store?.dispatch(authAC.switchVerifyCode(true));
  };
}

export const AppStateService = new AppStateServiceSingleton();
