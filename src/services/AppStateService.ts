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
  /** Read on leaving: who comes back must not see the page for as long as the storage takes to answer. */
  private hadCode = false;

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
      this.hadCode = (await BiometricService.getBiometricData()).codeVerify;
      return;
    }
    if (!this.leftAt) return;
    const away = Date.now() - this.leftAt;
    // A clock that was set back tells nothing of how long it was.
    if (away >= 0 && Math.floor(away / MINUTE_MS) <= UNLOCKED_MINUTES) return;
    const { hadCode } = this;
    if (hadCode) this.switchLock(true);
    // In a browser another tab may have made a code since, or switched it off.
    const isLocked = hadCode
      ? !(await BiometricService.isSwitchedOff())
      : (await BiometricService.getBiometricData()).codeVerify;
    if (isLocked !== hadCode) this.switchLock(isLocked);
  };

  /** A backup brings the lock to a new phone without its code, and without the sign-in that it guards. */
  private switchLock(isLocked: boolean) {
    const isSignedIn = Boolean(this.store?.getState().auth.data.auth_token);
    if (isSignedIn) this.store?.dispatch(authAC.switchVerifyCode(isLocked));
  }
}

export const AppStateService = new AppStateServiceSingleton();
