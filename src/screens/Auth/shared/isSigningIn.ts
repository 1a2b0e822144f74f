import { AuthScreenState } from '@/store/auth/state';

/** After the right password or code the account is still being opened; behind a code its token is checked too. */
const BUSY_STATES = [
  AuthScreenState.authorising,
  AuthScreenState.authorised,
  AuthScreenState.checkingToken,
  AuthScreenState.checkTokenSuccess,
];

export const isSigningIn = (state: AuthScreenState) => BUSY_STATES.includes(state);
