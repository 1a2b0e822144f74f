import type { StateObservable } from 'redux-observable';
import {
  asapScheduler,
  concat,
  defer,
  EMPTY,
  filter,
  finalize,
  merge,
  mergeMap,
  type Observable,
  of,
  ReplaySubject,
  Subject,
  startWith,
  take,
} from 'rxjs';
import { graphAPIAC } from '@/store/actionCreatorIndex';
import { GraphAPIActions } from '@/store/actionTypeIndex';
import type { LoaderEntry } from '@/store/graphAPI/actions';
import { pageLeft } from '@/store/requests/pageLeft';
import { isReplayable } from '@/store/requests/replay';
import { touched } from '@/store/requests/stale';
import type { RootState } from '@/store/state';
import type { Loader } from '../loaders';
import type { AnyAction, QueryOptions } from '../requestOptions';
import { onBehalfOf } from './askers';
import { graphHandler } from './graphHandler';
import { leavePlace, takePlace, whatItWaitsFor } from './places';
import { rememberLoaders } from './runningLoaders';

/** Changes that share a loader: it turns until the last of them has ended. */
interface Progress {
  running: number;
  /** What the loader shows in the end. A failure stays, whatever succeeds beside it. */
  outcome?: AnyAction;
}

interface Place {
  action: AnyAction;
  turn$: ReplaySubject<void>;
}

class Changes {
  private readonly lines = new Map<string, Place[]>();
  private readonly progresses = new Map<string, Progress>();
  /** One has ended, or waits to be sent again. */
  readonly moved$ = new Subject<void>();

  /** Nothing goes on by itself: each line is empty, or its first waits for the network or a new token. */
  areAtRest = () => [...this.lines.values()].every(([first]) => !first || whatItWaitsFor(first.action));

  /**
   * What can be sent again goes out one by one, whatever it changes: so no older change ever overwrites a newer one.
   * What can't be sent again must not wait behind a lost connection: it only waits for its like.
   */
  getLine(action: AnyAction) {
    const name = isReplayable(action) ? '' : action.type;
    const line = this.lines.get(name) ?? [];
    this.lines.set(name, line);
    return line;
  }

  join(loaders: Loader[]) {
    for (const { key } of loaders) {
      const progress = this.progresses.get(key) ?? { running: 0 };
      progress.running++;
      this.progresses.set(key, progress);
    }
  }

  leave(loaders: Loader[]) {
    for (const { key } of loaders) {
      const progress = this.progresses.get(key);
      if (progress) progress.running--;
      if (!progress?.running) this.progresses.delete(key);
    }
  }

  /** Whoever asked learns at once how his own change ended, the loader only what came of all. */
  tell = (told: AnyAction): AnyAction[] => {
    const isFailure = told.type === GraphAPIActions.LoaderError;
    if (!isFailure && told.type !== GraphAPIActions.LoaderSuccess) return [told];
    return ([told.payload ?? []].flat() as LoaderEntry[]).flatMap((entry) => {
      const own = { ...told, payload: entry };
      const progress = this.progresses.get(entry.loader?.key ?? '');
      if (!progress) return [own];
      if (isFailure || !progress.outcome) progress.outcome = own;
      const ended = this.conclude(entry.loader);
      return ended[0] === own ? ended : [{ ...told, payload: { ...entry, isTurning: true } }, ...ended];
    });
  };

  conclude = (loader?: Loader): AnyAction[] => {
    const progress = this.progresses.get(loader?.key ?? '');
    if (!progress?.outcome || progress.running > 1) return [];
    const { outcome } = progress;
    progress.outcome = undefined;
    return [outcome];
  };
}

const changesOf = new WeakMap<object, Changes>();

function getChanges(state$: StateObservable<RootState>): Changes {
  const changes = changesOf.get(state$) ?? new Changes();
  changesOf.set(state$, changes);
  return changes;
}

/**
 * After this a change is no longer what its user wants now: at nine in the morning nobody expects what he chose without a
 * connection at six in the evening. It ends as one whose answer got lost: what stands there is read, and tells.
 */
const LONGEST_WAIT_MS = 5 * 60_000;

/**
 * Runs a change once those before it have ended. While it waits to be sent again, for the network or a new token,
 * all later ones wait behind it. Its loaders turn from the press on. Who leaves the page makes nobody wait.
 */
export const inTurn = (
  action: AnyAction,
  loaders: Loader[],
  state$: StateObservable<RootState>,
  run: () => Observable<AnyAction>,
  { mayWait = false }: { /** It is right whenever it arrives. */ mayWait?: boolean } = {},
): Observable<AnyAction> =>
  defer(() => {
    const pressedAt = Date.now();
    if (__DEV__ && !(action.type in touched)) {
      throw new Error(
        `${action.type} needs a line in store/requests/stale.ts: what does it make stale elsewhere?`,
      );
    }
    const changes = getChanges(state$);
    const line = changes.getLine(action);
    const place: Place = { action, turn$: new ReplaySubject<void>(1) };
    const goOn = () => line[0]?.turn$.next();

    const attempt = (): Observable<AnyAction> => {
      takePlace(action, !mayWait && Date.now() - pressedAt > LONGEST_WAIT_MS);
      return concat(
        defer(run),
        defer(() => {
          changes.moved$.next();
          return whatItWaitsFor(action)?.pipe(take(1), mergeMap(attempt)) ?? EMPTY;
        }),
      );
    };

    takePlace(action);
    rememberLoaders(action, loaders, true);
    changes.join(loaders);
    line.push(place);
    goOn();
    return concat(
      of(graphAPIAC.loaderStart(loaders.map((loader) => ({ loader })))),
      merge(place.turn$, pageLeft(state$)).pipe(take(1), mergeMap(attempt), mergeMap(changes.tell)),
      defer(() => loaders.flatMap(changes.conclude)),
    ).pipe(
      onBehalfOf(action),
      finalize(() => {
        leavePlace(action);
        changes.leave(loaders);
        line.splice(line.indexOf(place), 1);
        changes.moved$.next();
        // A log-off ends them all at once: by then none may have begun in the place of another.
        asapScheduler.schedule(goOn);
      }),
    );
  });

/** Tells, once, that of all changes made so far none is on its way. */
export const changesAtRest = (state$: StateObservable<RootState>): Observable<void> =>
  defer(() => {
    const { moved$, areAtRest } = getChanges(state$);
    return moved$.pipe(startWith(undefined), filter(areAtRest), take(1));
  });

/** Runs a change that is one request. */
export const changeHandler = (
  options: QueryOptions,
  action: AnyAction,
  action$: Observable<AnyAction>,
  state$: StateObservable<RootState>,
): Observable<AnyAction> =>
  inTurn(action, options.loader ? [options.loader] : [], state$, () =>
    graphHandler(options, action, action$, state$),
  );
