import type { StateObservable } from 'redux-observable';
import { concatMap, EMPTY, mergeMap, type Observable, type OperatorFunction, switchMap } from 'rxjs';
import { graphHandler } from '@/server/pipeline';
import type { AnyAction, QueryOptions } from '@/server/requestOptions';
import { type ActionOfType, ofAction, type StoreAction } from './action';
import type { RootState } from './state';

export type RootEpic = (
  action$: Observable<AnyAction>,
  state$: StateObservable<RootState>,
) => Observable<AnyAction>;

type Type = StoreAction['type'];
/** Describes the request of an action; none means that there is nothing to ask for. */
type ToOptions<T extends Type> = (
  action: ActionOfType<T>,
  state: RootState,
) => QueryOptions | QueryOptions[] | undefined;
type Flatten = <T>(project: (value: T) => Observable<AnyAction>) => OperatorFunction<T, AnyAction>;

const send =
  (flatten: Flatten) =>
  <T extends Type>(type: T, toOptions: ToOptions<T>): RootEpic =>
  (action$, state$) =>
    action$.pipe(
      ofAction(type),
      flatten((action) => {
        const options = toOptions(action, state$.value);
        return options ? graphHandler(options, action, action$, state$) : EMPTY;
      }),
    );

/** Sends a request for each action of a type; they run side by side. */
export const sendEach = send((project) => mergeMap(project));

/** Sends a request for each action of a type; a newer one drops the answer to the one before. */
export const sendLatest = send((project) => switchMap(project));

/** Sends a request for each action of a type, each after the one before has ended. */
export const sendInOrder = send((project) => concatMap(project));
