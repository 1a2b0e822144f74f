import { type MonoTypeOperatorFunction, type Observable, takeUntil } from 'rxjs';
import type { AnyAction } from '@/server/requestOptions';
import { ofAction } from '../action';
import { AuthActions } from '../actionTypeIndex';

/**
 * Drops the check of a code, or the saving of a new password, once the user goes back and signs in another way: its
 * late answer would put another account in place of the open one.
 */
export const untilNextSignIn = <T>(action$: Observable<AnyAction>): MonoTypeOperatorFunction<T> =>
  takeUntil(action$.pipe(ofAction(AuthActions.LoginStart, AuthActions.MobileAuthStep2Start)));
