import type { StateObservable } from 'redux-observable';
import { filter, take } from 'rxjs';
import { TAppState } from '@/platform/device/appState';
import type { RootState } from '../state';

/** Tells, once, that the page is being left: what isn't sent at this moment never is, and no answer arrives any more. */
export const pageLeft = (state$: StateObservable<RootState>) =>
  state$.pipe(
    filter(({ app }) => app.appState === TAppState.Leaving),
    take(1),
  );
