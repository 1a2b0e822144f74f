/*
 * Names the steps of signing in, renewing a token and logging off, and builds the plain action for
 * each. Nothing is decided here: a creator only joins a type to its payload, and epics and
 * reducers do the rest. Most flows follow one pattern, a start that is answered by a success or an
 * error. The type strings carry meaning beyond their identity, because the error handler epic
 * searches them for "error" and "success".
 */
import type { AuthTokenData } from '@/server/auth/AuthAnswer';
import type { RegistrationCustomerResult } from '@/server/operations/models';
import { BaseActionCreator } from '../base/BaseActionCreator';
import type { AuthOutcome } from './state';

/**
 * Renaming a value can change behaviour. The error handler epic takes a type containing "error" or
 * "success" for an answer of the server, unless it is listed as no outcome, as ClearLoginError and
 * LogoffError are. All values here also count as sign-in types, so UpdateTokenError with a network
 * message marks the connection as lost at once, without asking the server again.
 */
export enum AuthActions {
  LoginStart = 'LoginStart',
  SSOLoginStart = 'SSOLoginStart',
  LoginSetToken = 'LoginSetToken',
  LoginSuccess = 'LoginSuccess',
  LoginError = 'LoginError',
  ClearLoginError = 'ClearLoginError',
  InitToken = 'InitToken',
  CheckTokenStart = 'CheckTokenStart',
  CheckTokenSuccess = 'CheckTokenSuccess',
  CheckTokenError = 'CheckTokenError',
  UpdateTokenStart = 'UpdateTokenStart',
  UpdateTokenSuccess = 'UpdateTokenSuccess',
  UpdateTokenError = 'UpdateTokenError',
  KeepToken = 'KeepToken',
  LogoffStart = 'LogoffStart',
  LogoffSuccess = 'LogoffSuccess',
  LogoffError = 'LogoffError',
  SwitchVerifyCode = 'SwitchVerifyCode',
  MobileAuthStep1Start = 'MobileAuthStep1Start',
  MobileAuthStep1Success = 'MobileAuthStep1Success',
  MobileAuthStep1Error = 'MobileAuthStep1Error',
  MobileAuthStep1Clear = 'MobileAuthStep1Clear',
  MobileAuthStep2Start = 'MobileAuthStep2Start',
  MobileAuthStep2Success = 'MobileAuthStep2Success',
  MobileAuthStep2Error = 'MobileAuthStep2Error',
  SetRegistrationToken = 'SetRegistrationToken',
  CheckTwoFATokenStart = 'CheckTwoFATokenStart',
  CheckTwoFATokenError = 'CheckTwoFATokenError',
  CheckTwoFATokenSuccess = 'CheckTwoFATokenSuccess',
}

/**
 * The creators are arrow functions in fields and use no `this`, so they can be handed on by
 * themselves. `as const` keeps each type literal, which lets a check of `type` narrow the payload.
 */
export class AuthActionCreator extends BaseActionCreator {
  login = (payload: { username: string; password: string }) =>
    ({ type: AuthActions.LoginStart, payload }) as const;
  SSOLogin = (payload: Record<string, unknown>) => ({ type: AuthActions.SSOLoginStart, payload }) as const;
  /** Carries the whole outcome of a sign-in; despite its name it lays all of it over the slice. */
  setToken = (payload: AuthOutcome) => ({ type: AuthActions.LoginSetToken, payload }) as const;
  loginSuccess = () => ({ type: AuthActions.LoginSuccess }) as const;
  /**
   * The payload has two readers: the sign-in form needs the words in `error`, while the error
   * handler epic looks for a network message, first in `data.message`. Dropping `data` would hide
   * a lost connection from it.
   */
  loginError = (payload: AuthOutcome) => ({ type: AuthActions.LoginError, payload }) as const;
  clearLoginError = () => ({ type: AuthActions.ClearLoginError }) as const;
  initToken = (payload: AuthOutcome) => ({ type: AuthActions.InitToken, payload }) as const;
  checkToken = (payload: AuthOutcome) => ({ type: AuthActions.CheckTokenStart, payload }) as const;
  checkTokenSuccess = (payload: AuthTokenData) => ({ type: AuthActions.CheckTokenSuccess, payload }) as const;
  checkTokenError = (payload: unknown) => ({ type: AuthActions.CheckTokenError, payload }) as const;
  /**
   * Asks only for `data`, so the whole auth slice can be passed as it is.
   */
  updateToken = (payload: { data?: AuthTokenData }) =>
    ({ type: AuthActions.UpdateTokenStart, payload }) as const;
  updateTokenSuccess = (payload: AuthTokenData) =>
    ({ type: AuthActions.UpdateTokenSuccess, payload }) as const;
  updateTokenError = (payload: unknown) => ({ type: AuthActions.UpdateTokenError, payload }) as const;
  /** Goes on with the sign-in as it is: nobody has refused it, and a newer one can't be had. */
  keepToken = () => ({ type: AuthActions.KeepToken }) as const;
  /**
   * The log-off actions carry an empty object, so reading a field of their payload gives undefined
   * instead of throwing.
   */
  logoffStart = () => ({ type: AuthActions.LogoffStart, payload: {} }) as const;
  logoffSuccess = () => ({ type: AuthActions.LogoffSuccess, payload: {} }) as const;
  logoffError = () => ({ type: AuthActions.LogoffError, payload: {} }) as const;
  switchVerifyCode = (payload: boolean) => ({ type: AuthActions.SwitchVerifyCode, payload }) as const;
  mobileAuthStep1Start = (payload: { mobile: string }) =>
    ({ type: AuthActions.MobileAuthStep1Start, payload }) as const;
  mobileAuthStep1Success = (payload: AuthOutcome) =>
    ({ type: AuthActions.MobileAuthStep1Success, payload }) as const;
  mobileAuthStep1Error = (payload: AuthOutcome) =>
    ({ type: AuthActions.MobileAuthStep1Error, payload }) as const;
  mobileAuthStep1Clear = () => ({ type: AuthActions.MobileAuthStep1Clear }) as const;
  mobileAuthStep2Start = (payload: { code: string; mobile: string }) =>
    ({ type: AuthActions.MobileAuthStep2Start, payload }) as const;
  mobileAuthStep2Success = (payload: AuthOutcome) =>
    ({ type: AuthActions.MobileAuthStep2Success, payload }) as const;
  mobileAuthStep2Error = (payload: AuthOutcome) =>
    ({ type: AuthActions.MobileAuthStep2Error, payload }) as const;
  setRegistrationToken = (payload: RegistrationCustomerResult) =>
    ({ type: AuthActions.SetRegistrationToken, payload }) as const;
  authTwoFaStart = (payload: { code: string; token: string; app?: string }) =>
    ({ type: AuthActions.CheckTwoFATokenStart, payload }) as const;
  /**
   * Brings no reason along: whoever handles it learns only that the second factor was refused.
   */
  authTwoFaError = () => ({ type: AuthActions.CheckTwoFATokenError }) as const;
  authTwoFaSuccess = () => ({ type: AuthActions.CheckTwoFATokenSuccess }) as const;
}

export const authAC = new AuthActionCreator();
