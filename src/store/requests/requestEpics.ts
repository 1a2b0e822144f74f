import type { StateObservable } from 'redux-observable';
import {
  defer,
  EMPTY,
  filter,
  groupBy,
  map,
  merge,
  mergeMap,
  type Observable,
  type OperatorFunction,
  share,
  switchMap,
  tap,
} from 'rxjs';
import { isMutation } from '@/server/operations/document';
import { changeHandler, cycleHandler, graphHandler, Reauthorization } from '@/server/pipeline';
import type { AnyAction, CycleOptions, QueryOptions } from '@/server/requestOptions';
import { type ActionOfType, ofAction, type StoreAction } from '../base/action';
import type { RootState } from '../state';
import { endLoaders, OpenLoaders } from './openLoaders';
import { tellUnsent } from './outcomes';
import { isReplayable } from './replay';
import { withoutDoubleTaps } from './withoutDoubleTaps';

export type RootEpic = (
  action$: Observable<AnyAction>,
  state$: StateObservable<RootState>,
) => Observable<AnyAction>;

type Type = StoreAction['type'];
/** Describes the request of an action; none means that there is nothing to ask for. */
type ToOptions<T extends Type, Options = QueryOptions | QueryOptions[]> = (
  action: ActionOfType<T>,
  state: RootState,
) => Options | undefined;
type Flatten = <T>(run: (value: T) => Observable<AnyAction>) => OperatorFunction<T, AnyAction>;

/**
 * Follows the newest run only. The loaders of the one before end with it, unless the newer run turns them
 * itself.
 */
export const latest: Flatten = (run) => (source) =>
  defer(() => {
    const open = new OpenLoaders();
    return source.pipe(
      switchMap((value) => {
        const left = open.release();
        Reauthorization.dropReadings(left);
        return merge(
          run(value).pipe(tap(open.watch)),
          defer(() => endLoaders(left.filter((loader) => !open.has(loader)))),
        );
      }),
    );
  });

/** Follows the newest run of each key; those of different keys go on side by side. */
export const latestOf =
  <T>(
    keyOf: (value: T) => unknown,
    run: (value: T) => Observable<AnyAction>,
  ): OperatorFunction<T, AnyAction> =>
  (source) =>
    source.pipe(
      groupBy(keyOf),
      mergeMap((ofKey) => ofKey.pipe(latest(run))),
    );

/**
 * Reads once what an action is about. When it is sent again it asks for the same, whatever the user has chosen
 * meanwhile.
 */
export const readOnce = <Action extends AnyAction, T>(read: (action: Action, state: RootState) => T) => {
  const known = new WeakMap<AnyAction, T>();
  return (action: Action, state: RootState): T => {
    const value = known.get(action) ?? read(action, state);
    if (value) known.set(action, value);
    return value;
  };
};

interface Request<Options = QueryOptions | QueryOptions[] | undefined> {
  action: AnyAction;
  options: Options;
}

const answerTo =
  (...[action$, state$]: Parameters<RootEpic>) =>
  ({ action, options }: Request): Observable<AnyAction> => {
    if (options) return graphHandler(options, action, action$, state$);
    tellUnsent(action);
    return EMPTY;
  };

const isChange = (request: Request): request is Request<QueryOptions> => {
  const { action, options } = request;
  if (!options || Array.isArray(options)) return false;
  return isMutation(options.query) || !isReplayable(action);
};

/** Whoever goes on to something else drops what he read, but not what he changed. */
const send =
  (flatten: Flatten) =>
  <T extends Type>(type: T, toOptions: ToOptions<T>): RootEpic =>
  (action$, state$) => {
    const getOptions = readOnce(toOptions);
    const answer = answerTo(action$, state$);
    const toRequest = (action: ActionOfType<T>) =>
      [getOptions(action, state$.value)]
        .flat()
        .map((options) => options?.query)
        .join();
    const request$ = action$.pipe(
      ofAction(type),
      withoutDoubleTaps(toRequest),
      map((action): Request => ({ action, options: getOptions(action, state$.value) })),
      share(),
    );
    return merge(
      request$.pipe(
        filter(isChange),
        mergeMap(({ action, options }) => changeHandler(options, action, action$, state$)),
      ),
      request$.pipe(
        filter((request) => !isChange(request)),
        flatten(answer),
      ),
    );
  };

/** Sends a request for each action of a type. Readings run side by side, changes in turn. */
export const sendEach = send((run) => mergeMap(run));

/** The same, but a newer reading drops the answer to the one before. */
export const sendLatest = send(latest);

/** The same for readings that have a key in common, such as the list that they fill. */
export const sendLatestOf =
  <T extends Type>(type: T, keyOf: (action: ActionOfType<T>) => unknown, toOptions: ToOptions<T>): RootEpic =>
  (action$, state$) => {
    const getOptions = readOnce(toOptions);
    const answer = answerTo(action$, state$);
    return action$.pipe(
      ofAction(type),
      latestOf(keyOf, (action) => answer({ action, options: getOptions(action, state$.value) })),
    );
  };

/** Reports that share a loader show their progress, and mostly their rows, in one place. */
export const placeOf = ({ loader, stateKey }: CycleOptions) => loader?.key ?? stateKey;

/** Runs the report of each action of a type; a newer one for the same place drops the one before. */
export const report =
  <T extends Type>(type: T, toOptions: ToOptions<T, CycleOptions>): RootEpic =>
  (action$, state$) =>
    action$.pipe(
      ofAction(type),
      mergeMap((action) => {
        const options = toOptions(action, state$.value);
        return options ? [{ action, options }] : [];
      }),
      latestOf(
        ({ options }) => placeOf(options),
        ({ action, options }) => cycleHandler(options, action, action$),
      ),
    );
