import type { RootState } from '../state';
import { AuthScreenState } from './state';

/** The token of a sign-in, or else the passing one of a password recovery or of a sign-up. */
export const getAuthToken = ({ auth, passwordRecovery, graphAPI }: RootState): string | undefined =>
  auth.data.auth_token ||
  passwordRecovery.step2.data?.auth_token ||
  graphAPI.data.registrationCustomerResult?.authToken;

export const getAccountId = ({ auth: { data } }: RootState): string | undefined =>
  data.account_id ? String(data.account_id) : undefined;

export const getAuthState = ({ auth }: RootState) => auth.currentState;

export const getIsLoggingOff = ({ auth }: RootState) => auth.currentState === AuthScreenState.logoffing;

/** What the server told last of the user's rights; nothing before it did, or if he has no list. */
export const getRights = ({ graphAPI }: RootState) => graphAPI.data.abonent?.permissions;

/** The PIN code is asked for, and covers everything. */
export const getIsVerifyOpen = ({ auth }: RootState) => Boolean(auth.isVerifyOpen);

/** The account that a sign-up has just made. */
export const getAccountRegisterId = ({ graphAPI }: RootState) =>
  graphAPI.data.registrationCustomerResult?.billingClient?.accountId;
