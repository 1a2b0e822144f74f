import { type MonoTypeOperatorFunction, type Observable, takeUntil } from 'rxjs';
import type { AnyAction } from '@/server/requestOptions';
import { ofAction } from '../action';
import { AuthActions, PasswordRecoveryActions } from '../actionTypeIndex';

/**
 * Drops the check of a code, or the saving of a new password, once the user goes back and begins another sign-in or
 * recovery: its late answer would take him away from there, or put another account in place of the open one.
 */
export const untilNextSignIn = <T>(action$: Observable<AnyAction>): MonoTypeOperatorFunction<T> =>
  takeUntil(
    action$.pipe(
      ofAction<AuthActions | PasswordRecoveryActions>(
        AuthActions.LoginStart,
        AuthActions.MobileAuthStep1Start,
        AuthActions.MobileAuthStep2Start,
        PasswordRecoveryActions.PasswordRecoveryStep1Start,
      ),
    ),
  );
