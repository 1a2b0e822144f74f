/*
 * Turns the sign-in, token, log-off and code actions into the next AuthState. Four tables of
 * handlers are merged into one and given to `reduce`, which looks a handler up by the action's
 * type. The first three share `currentState` and `data`, which holds the tokens that getAuthToken
 * reads; the table of codes leaves both alone. Handlers send nothing themselves: requests run in
 * epics such as those of tokenEpics.ts, whose answers come back here as further actions.
 */
import { RequestState } from '@/server/loaders';
import { AuthActions, PasswordRecoveryActions } from '../actionTypeIndex';
import { type Handlers, reduce } from '../base/reduce';
import { AuthScreenState, type AuthState, type AuthStep, initialAuth, initialStep, noError } from './state';

/**
 * `data` stays, so the tokens of an earlier sign-in can still be read while the new one is being
 * tried.
 */
const authorising = (_: unknown, state: AuthState): AuthState => ({
  ...state,
  currentState: AuthScreenState.authorising,
  error: noError,
});

const signIn: Handlers<AuthState> = {
  [AuthActions.LoginStart]: authorising,
  [AuthActions.SSOLoginStart]: authorising,
  // Takes nothing from the action: the tokens must already be in `data` by now.
  [AuthActions.LoginSuccess]: (_, state) => ({
    ...state,
    currentState: AuthScreenState.authorised,
    error: noError,
  }),
  // The payload is spread over the state itself, so a `data` in it replaces the old one whole.
  // `error` comes last and wins over one in the payload.
  [AuthActions.LoginSetToken]: ({ payload }, state) => ({ ...state, ...payload, error: noError }),
  // For example, { auth_token: 'a', account_id: 7, result: 'x' } is kept as { result: 'x' }.
  // Without an answer `data` becomes {}.
  [AuthActions.LoginError]: ({ payload }, state) => {
    // Nobody is signed in now, even if the password was right: what is left is the answer's reason and wait.
    const { auth_token, refresh_token, account_id, customer_id, ...answer } = payload.data ?? {};
    // A missing `payload.error` spreads to {}, so `error` is an object in either case.
    return {
      ...state,
      data: answer,
      error: { ...payload.error },
      currentState: AuthScreenState.error,
      // An accepted SMS code leads here too when what follows it fails; a new code must then be possible.
      step2: { ...state.step2, currentState: RequestState.initial },
    };
  },
  // The passing token must serve the new password, not one that an earlier sign-in left behind.
  [PasswordRecoveryActions.PasswordRecoveryStep2Success]: (_, state) => ({ ...state, data: {} }),
  // Replaces `data` whole but leaves `currentState`, so the tokens alone don't make the user
  // signed in. The ids become numbers, '12' being kept as 12; this matters where `refused`
  // compares `account_id` with ===.
  [AuthActions.SetRegistrationToken]: ({ payload }, state) => ({
    ...state,
    data: {
      refresh_token: payload.refreshToken,
      auth_token: payload.authToken,
      customer_id: Number(payload.billingClient.customerId),
      account_id: Number(payload.billingClient.accountId),
    },
    error: noError,
  }),
};

const token: Handlers<AuthState> = {
  [AuthActions.InitToken]: (_, state) => ({
    ...state,
    currentState: AuthScreenState.authorising,
    checkTokenError: false,
  }),
  // An earlier `checkTokenError` stays set until the outcome of this check is known.
  [AuthActions.CheckTokenStart]: (_, state) => ({ ...state, currentState: AuthScreenState.checkingToken }),
  // Nothing of the old `data` survives, so the payload must be the full record. checkTokenEpic
  // therefore merges the answer into the data it was given.
  [AuthActions.CheckTokenSuccess]: ({ payload }, state) => ({
    ...state,
    data: { ...payload },
    currentState: AuthScreenState.checkTokenSuccess,
    checkTokenError: false,
  }),
  // The tokens stay: checkTokenEpic sends this for failures that are no refusal of the token,
  // which may still be good.
  [AuthActions.CheckTokenError]: (_, state) => ({
    ...state,
    currentState: AuthScreenState.checkTokenError,
    checkTokenError: true,
  }),
  [AuthActions.UpdateTokenStart]: (_, state) => ({
    ...state,
    currentState: AuthScreenState.updatingToken,
    checkTokenError: false,
  }),
  // Merges, so what the server doesn't repeat is kept: { account_id: 7, auth_token: 'a' } with {
  // auth_token: 'b' } gives { account_id: 7, auth_token: 'b' }.
  [AuthActions.UpdateTokenSuccess]: ({ payload }, state) => ({
    ...state,
    data: { ...state.data, ...payload },
    currentState: AuthScreenState.updateTokenSuccess,
    checkTokenError: false,
    updateTokenError: false,
  }),
  [AuthActions.UpdateTokenError]: (_, state) => ({
    ...state,
    currentState: AuthScreenState.updateTokenError,
    checkTokenError: false,
    updateTokenError: true,
  }),
  // Leads back from `updatingToken` when the renewal was only tried and failed. The values stay
  // the same, but `data` is a new object to whatever compares by reference.
  [AuthActions.KeepToken]: (_, state) => ({
    ...state,
    data: { ...state.data },
    currentState: AuthScreenState.authorised,
  }),
};

const logoff: Handlers<AuthState> = {
  // The tokens stay until the outcome, so getAuthToken still finds them while the log-off runs.
  [AuthActions.LogoffStart]: (_, state) => ({ ...state, currentState: AuthScreenState.logoffing }),
  [AuthActions.LogoffSuccess]: (_, state) => ({
    ...state,
    data: {},
    error: {},
    currentState: AuthScreenState.logoffSuccess,
  }),
  // A failed log-off forgets the tokens just as a successful one does; only `currentState` tells
  // them apart.
  [AuthActions.LogoffError]: (_, state) => ({
    ...state,
    data: {},
    error: {},
    currentState: AuthScreenState.logoffError,
  }),
};

/**
 * One object shared by each start, so it must be copied and never changed in place. Its empty
 * `data` drops the answer of the previous attempt.
 */
const stepStarted: AuthStep = { data: {}, currentState: RequestState.in_progress, error: noError };
/**
 * Put in place of the whole step, it also removes the `mobile` of step 1.
 */
const stepCleared: AuthStep = { ...initialStep, data: undefined };

const codes: Handlers<AuthState> = {
  [AuthActions.ClearLoginError]: (_, state) => ({ ...state, error: noError, step1: stepCleared }),
  [AuthActions.MobileAuthStep1Start]: ({ payload: { mobile } }, state) => ({
    ...state,
    step1: { ...stepStarted, mobile },
  }),
  [AuthActions.MobileAuthStep1Clear]: (_, state) => ({ ...state, step1: stepCleared }),
  // Spreading the old step keeps the `mobile` that the start has stored. `currentState` comes
  // after the payload so that the payload can't override it.
  [AuthActions.MobileAuthStep1Success]: ({ payload }, state) => ({
    ...state,
    step1: { ...state.step1, ...payload, currentState: RequestState.success },
  }),
  [AuthActions.MobileAuthStep1Error]: ({ payload }, state) => ({
    ...state,
    step1: { ...state.step1, ...payload, currentState: RequestState.error },
  }),
  [AuthActions.MobileAuthStep2Start]: (_, state) => ({ ...state, step2: stepStarted }),
  [AuthActions.MobileAuthStep2Success]: ({ payload }, state) => ({
    ...state,
    step2: { ...state.step2, ...payload, currentState: RequestState.success, error: noError },
  }),
  [AuthActions.MobileAuthStep2Error]: ({ payload }, state) => ({
    ...state,
    step2: { ...state.step2, ...payload, currentState: RequestState.error, error: noError },
  }),
  [AuthActions.CheckTwoFATokenStart]: (_, state) => ({
    ...state,
    twoFA: { currentState: RequestState.in_progress },
  }),
  [AuthActions.CheckTwoFATokenSuccess]: (_, state) => ({
    ...state,
    twoFA: { currentState: RequestState.success },
  }),
  [AuthActions.CheckTwoFATokenError]: (_, state) => ({
    ...state,
    twoFA: { currentState: RequestState.error },
  }),
  [AuthActions.SwitchVerifyCode]: ({ payload }, state) => ({ ...state, isVerifyOpen: payload }),
};

/**
 * If two tables had a handler for the same type, the later one would silently replace the earlier.
 */
export const AuthReducer = reduce<AuthState>({ ...signIn, ...token, ...logoff, ...codes }, initialAuth);
