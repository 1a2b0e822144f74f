import { LocalStore } from './LocalStore';

/** Knows when the user may be asked to rate the application. */
export const RateAppService = {
  /** The first sign-in counts until the next log-off. */
  setLoginTime: async () => {
    if ((await LocalStore.retrieveData('LOGIN_TIME')) === null) {
      await LocalStore.storeData('LOGIN_TIME', String(Date.now()));
    }
  },
};
