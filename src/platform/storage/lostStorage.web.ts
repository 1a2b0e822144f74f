import { getAppState, onAppStateChange, TAppState } from '../device/appState';
import { onSecureStorageLost } from './secureStorage';

let stopLooking = () => {};

/**
 * Only a page that is loaded anew is sure to reach a lost storage again: `ask` is told whenever this one is in front. It
 * takes the place of the one given before.
 */
export const reloadOnLostStorage = (ask: (reload: () => void) => void) => {
  let isLost = false;
  const look = () => {
    if (isLost && getAppState() === TAppState.Active) ask(() => globalThis.location.reload());
  };
  onSecureStorageLost(() => {
    isLost = true;
    look();
  });
  stopLooking();
  stopLooking = onAppStateChange(look);
};
