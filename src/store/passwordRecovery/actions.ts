/*
 * Makes the actions for the three steps of password recovery: asking by account and e-mail,
 * confirming with the code, and setting the new password. The first two steps end in an
 * AuthOutcome, good or bad, while the last ends in the raw answer or an error text.
 */
import type { AnswerData } from '@/server/requestOptions';
import type { AuthOutcome } from '../auth/state';
import { BaseActionCreator } from '../base/BaseActionCreator';

export enum PasswordRecoveryActions {
  PasswordRecoveryStep1Start = 'PasswordRecoveryStep1Start',
  PasswordRecoveryStep1Success = 'PasswordRecoveryStep1Success',
  PasswordRecoveryStep1Error = 'PasswordRecoveryStep1Error',
  PasswordRecoveryStep2Start = 'PasswordRecoveryStep2Start',
  PasswordRecoveryStep2Success = 'PasswordRecoveryStep2Success',
  PasswordRecoveryStep2Error = 'PasswordRecoveryStep2Error',
  SetPasswordStart = 'SetPasswordStart',
  SetPasswordSuccess = 'SetPasswordSuccess',
  SetPasswordError = 'SetPasswordError',
}

export class PasswordRecoveryActionCreator extends BaseActionCreator {
  PasswordRecoveryStep1Start = (payload: { account: string; email: string }) =>
    ({ type: PasswordRecoveryActions.PasswordRecoveryStep1Start, payload }) as const;
  PasswordRecoveryStep1Success = (payload: AuthOutcome) =>
    ({ type: PasswordRecoveryActions.PasswordRecoveryStep1Success, payload }) as const;
  PasswordRecoveryStep1Error = (payload: AuthOutcome) =>
    ({ type: PasswordRecoveryActions.PasswordRecoveryStep1Error, payload }) as const;
  /**
   * Account and e-mail are sent along again: the second request carries all it needs and doesn't
   * lean on the first.
   */
  PasswordRecoveryStep2Start = (payload: { account: string; code: string; email: string }) =>
    ({ type: PasswordRecoveryActions.PasswordRecoveryStep2Start, payload }) as const;
  PasswordRecoveryStep2Success = (payload: AuthOutcome) =>
    ({ type: PasswordRecoveryActions.PasswordRecoveryStep2Success, payload }) as const;
  PasswordRecoveryStep2Error = (payload: AuthOutcome) =>
    ({ type: PasswordRecoveryActions.PasswordRecoveryStep2Error, payload }) as const;
  /**
   * The epic hands newPassword to the GraphQL client as the query itself, so it must be the
   * finished request, not the bare password. Without authCredentials the recovery epic passes the
   * action over, since it could not sign the user in afterwards.
   */
  SetPasswordStart = (newPassword: string, authCredentials?: { username: string; password: string }) =>
    ({ type: PasswordRecoveryActions.SetPasswordStart, payload: { newPassword, authCredentials } }) as const;
  SetPasswordSuccess = (payload: AnswerData) =>
    ({ type: PasswordRecoveryActions.SetPasswordSuccess, payload }) as const;
  /**
   * Takes the bare text and wraps it, so the reducer finds it under payload.error.
   */
  SetPasswordError = (error: string) =>
    ({ type: PasswordRecoveryActions.SetPasswordError, payload: { error } }) as const;
}

export const passwordRecoveryAC = new PasswordRecoveryActionCreator();
