import type { StateObservable } from 'redux-observable';
import {
  distinctUntilChanged,
  filter,
  map,
  merge,
  type Observable,
  of,
  shareReplay,
  switchMap,
  take,
  timer,
} from 'rxjs';
import { TAppState } from '@/platform/device/appState';
import { getIsLoggingOff } from '../selectorIndex';
import type { RootState } from '../state';

/** Tells, once, that the page is being left: what isn't sent at this moment never is, and no answer arrives any more. */
export const pageLeft = (state$: StateObservable<RootState>) =>
  state$.pipe(
    filter(({ app }) => app.appState === TAppState.Leaving),
    take(1),
  );

/** So long a log-off waits for what saves read first. The rest of its time is for the saves themselves. */
export const LAST_READINGS_MS = 1000;

const lastReadings = new WeakMap<StateObservable<RootState>, Observable<boolean>>();

/** Whether a log-off has waited long enough. The time counts for all readings together, whenever they began. */
function areReadingsOver(state$: StateObservable<RootState>) {
  const known = lastReadings.get(state$);
  if (known) return known;
  const areOver$ = state$.pipe(
    map(getIsLoggingOff),
    distinctUntilChanged(),
    switchMap((isLoggingOff) => (isLoggingOff ? timer(LAST_READINGS_MS).pipe(map(() => true)) : of(false))),
    shareReplay(1),
  );
  lastReadings.set(state$, areOver$);
  return areOver$;
}

/** Tells, once, that no reading can be waited for any more: the page is being left, or a log-off has to go on. */
export const noTimeLeft = (state$: StateObservable<RootState>) =>
  merge(pageLeft(state$), areReadingsOver(state$).pipe(filter(Boolean))).pipe(take(1));
