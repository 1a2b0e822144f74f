import { debounce, type MonoTypeOperatorFunction, merge, type Observable, timer } from 'rxjs';
import type { AnyAction } from '@/server/requestOptions';
import { AuthActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';

/** Of changes that follow each other quickly the last one goes on, after a pause. A log-off doesn't wait. */
export const afterPause = <T>(
  milliseconds: number,
  action$: Observable<AnyAction>,
): MonoTypeOperatorFunction<T> =>
  debounce(() => merge(timer(milliseconds), action$.pipe(ofAction(AuthActions.LogoffStart))));
