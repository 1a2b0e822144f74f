/*
 * Keeps the offers taken and the latest push in the account's own state.
 */
import { AccountActions } from '../actionTypeIndex';
import { reduce } from '../base/reduce';
import { type AccountState, initialAccount } from './state';

export const AccountReducer = reduce<AccountState>(
  {
    // The set leaves an offer that is taken twice in the list once.
    [AccountActions.SetBannerSubmitStart]: ({ payload }, state) => ({
      ...state,
      bannerSubmitList: [...new Set([...state.bannerSubmitList, payload])],
    }),
    [AccountActions.SetPushNotificationStart]: ({ payload }, state) => ({ ...state, push: payload }),
  },
  initialAccount,
);
