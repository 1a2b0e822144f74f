import type { StateObservable } from 'redux-observable';
import { filter, merge, take } from 'rxjs';
import { TAppState } from '@/platform/device/appState';
import { AuthScreenState } from '../auth/state';
import type { RootState } from '../state';

/** Tells, once, that the page is being left: what isn't sent at this moment never is, and no answer arrives any more. */
export const pageLeft = (state$: StateObservable<RootState>) =>
  state$.pipe(
    filter(({ app }) => app.appState === TAppState.Leaving),
    take(1),
  );

/** Tells, once, that no answer can be waited for: the page is being left, or its user signs off. */
export const noTimeLeft = (state$: StateObservable<RootState>) =>
  merge(
    pageLeft(state$),
    state$.pipe(filter(({ auth }) => auth.currentState === AuthScreenState.logoffing)),
  ).pipe(take(1));
