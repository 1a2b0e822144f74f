import dayjs from 'dayjs';
import type { Store } from 'redux';
import { appAC } from '@/store/actionCreatorIndex';
import { LocalStore } from './LocalStore';

/** So many starts only count. */
const STARTS_BEFORE = 3;

let store: Pick<Store, 'dispatch'> | undefined;

const show = () => store?.dispatch(appAC.setShowRateAppControl(true));

/** Knows when the user may be asked to rate the application. */
export const RateAppService = {
  setStore: (value: Pick<Store, 'dispatch'>) => {
    store = value;
  },

  /** The first sign-in counts until the next log-off. */
  setLoginTime: async () => {
    if ((await LocalStore.retrieveData('LOGIN_TIME')) === null) {
      await LocalStore.storeData('LOGIN_TIME', String(Date.now()));
    }
  },

  setLastCancelRateAppRateAppTime: () =>
    LocalStore.storeData('LAST_CANCEL_RATE_APP_TIME', String(Date.now())),

  /** Counts a start. Asks a week after the sign-in, and again a month after each time the sheet was closed. */
  process: async () => {
    const loginTime = Number(await LocalStore.retrieveData('LOGIN_TIME'));
    const closeTime = Number(await LocalStore.retrieveData('LAST_CANCEL_RATE_APP_TIME'));
    const wasShown = Boolean(await LocalStore.retrieveData('RATE_APP_SHOWN_AFTER_LOGIN'));
    const starts = Number(await LocalStore.retrieveData('APP_USE_COUNTER'));
    const now = dayjs();
    if (!wasShown && starts === STARTS_BEFORE && now.diff(loginTime, 'week') >= 1) {
      show();
      await LocalStore.storeData('RATE_APP_SHOWN_AFTER_LOGIN', 'true');
    }
    if (closeTime && now.diff(closeTime, 'month') >= 1) show();
    if (starts < STARTS_BEFORE) await LocalStore.storeData('APP_USE_COUNTER', String(starts + 1));
  },
};
