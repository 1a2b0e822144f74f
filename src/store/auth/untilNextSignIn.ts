import { filter, type MonoTypeOperatorFunction, type Observable, takeUntil } from 'rxjs';
import { RequestState } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { AuthActions, PasswordRecoveryActions } from '../actionTypeIndex';
import type { RootState } from '../state';
import type { AuthStep } from './state';

const BEGINNINGS: readonly string[] = [
  AuthActions.LoginStart,
  AuthActions.MobileAuthStep1Start,
  AuthActions.MobileAuthStep2Start,
  PasswordRecoveryActions.PasswordRecoveryStep1Start,
];

/** Whether the user begins another sign-in or recovery. */
export const isNextSignIn = ({ type }: AnyAction) => BEGINNINGS.includes(type);

/**
 * Drops the check of a code, or the saving of a new password, once the user goes back and begins another sign-in or
 * recovery: its late answer would take him away from there, or put another account in place of the open one.
 */
export const untilNextSignIn = <T>(action$: Observable<AnyAction>): MonoTypeOperatorFunction<T> =>
  takeUntil(action$.pipe(filter(isNextSignIn)));

const drop = (step: AuthStep): AuthStep =>
  step.currentState === RequestState.in_progress ? { ...step, currentState: RequestState.initial } : step;

/** Nobody waits any more for the answers that are dropped so. */
export const withoutDropped = <State extends Pick<RootState, 'auth' | 'passwordRecovery'>>(
  state: State,
): State => ({
  ...state,
  auth: { ...state.auth, step2: drop(state.auth.step2) },
  passwordRecovery: {
    ...state.passwordRecovery,
    step2: drop(state.passwordRecovery.step2),
    setPassword: drop(state.passwordRecovery.setPassword),
  },
});
