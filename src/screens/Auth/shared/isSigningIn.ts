import { AuthScreenState } from '@/store/auth/state';

/** After the right password the account is still being opened. */
const BUSY_STATES = [AuthScreenState.authorising, AuthScreenState.authorised];

export const isSigningIn = (state: AuthScreenState) => BUSY_STATES.includes(state);
