import type { StateObservable } from 'redux-observable';
import { debounce, filter, type MonoTypeOperatorFunction, merge, type Observable, timer } from 'rxjs';
import { TAppState } from '@/platform/device/appState';
import type { AnyAction } from '@/server/requestOptions';
import { AuthActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import type { RootState } from '../state';

/**
 * Of changes that follow each other quickly the last one goes on, after a pause. A log-off doesn't wait, nor does
 * somebody who turns to another application or closes the page: he may never come back.
 */
export const afterPause = <T>(
  milliseconds: number,
  action$: Observable<AnyAction>,
  state$: StateObservable<RootState>,
): MonoTypeOperatorFunction<T> =>
  debounce(() =>
    merge(
      timer(milliseconds),
      action$.pipe(ofAction(AuthActions.LogoffStart)),
      state$.pipe(filter(({ app }) => app.appState !== TAppState.Active)),
    ),
  );
