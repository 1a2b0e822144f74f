import type { StateObservable } from 'redux-observable';
import {
  catchError,
  concatMap,
  defer,
  EMPTY,
  filter,
  from,
  type MonoTypeOperatorFunction,
  map,
  merge,
  mergeMap,
  type Observable,
  of,
  take,
} from 'rxjs';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { type Loader, optimisticLoader, RECORD_GONE } from '@/server/loaders';
import {
  checkGraphApiErrorByResultKey,
  getGraphApiErrorTextByResultKey,
  graphHandler,
  inTurn,
  loaderErrors,
  requestFailure,
} from '@/server/pipeline';
import { GraphRequestOptionsHelper } from '@/server/pipeline/GraphRequestOptionsHelper';
import { isUnanswered } from '@/server/pipeline/MainHandleGraphResult';
import { toStoredData } from '@/server/pipeline/responseChain';
import type { AnyAction, QueryOptions } from '@/server/requestOptions';
import texts from '@/texts/catalogue';
import { graphAPIAC } from '../actionCreatorIndex';
import { GraphAPIActions } from '../actionTypeIndex';
import { type ActionOfType, ofAction, type StoreAction } from '../base/action';
import { getProductId } from '../selectorIndex';
import type { RootState } from '../state';
import { tellUnsent } from './outcomes';
import { noTimeLeft } from './pageLeft';
import type { RootEpic } from './requestEpics';
import { withoutDoubleTaps } from './withoutDoubleTaps';

/**
 * Reads what the server holds at this moment, past the store: a save is laid over it. Gives what the reading would
 * have put into the store.
 */
export const readNow = <Data = Record<string, unknown>>(
  reading: QueryOptions | QueryOptions[],
  state$: StateObservable<RootState>,
): Observable<Data> =>
  defer(() => {
    const { query, variables, files, options } = new GraphRequestOptionsHelper(reading);
    return RxGraphAPI.queryAnswer(query, variables, files).pipe(
      mergeMap((answer) => {
        for (const record of options) {
          if (isUnanswered(answer, record)) throw texts.api.mainError;
          if (checkGraphApiErrorByResultKey(answer.data, record)) {
            throw getGraphApiErrorTextByResultKey(answer.data, record);
          }
        }
        return Promise.all(options.map((record) => toStoredData(answer.data, record, state$.value)));
      }),
      map((mapped) => Object.assign({}, ...mapped) as Data),
    );
  });

interface Change extends QueryOptions {
  /**
   * All of it stands there already: after a lost answer that tells of its success. Before, it is sent all the same:
   * whoever leaves goes by the store, which may hold his change before the server does.
   */
  isStored?: boolean;
}

/** How a change is laid over what stands there now. */
export interface Saving<Stored> {
  loader?: Loader;
  /** Where the user has changed nothing, nothing is asked or sent, and his form closes as after a success. */
  isTouched: boolean;
  reading: QueryOptions | QueryOptions[];
  /** The record in what was read; nothing if it is gone. */
  // biome-ignore lint/suspicious/noExplicitAny: each reading has a shape of its own
  find: (read: any) => Stored | null | undefined;
  /** What is left to send; nothing if that stands there already. */
  toChange: (stored: Stored) => Change | undefined;
}

/**
 * The record as it stands now. Who leaves has no time for an answer: then what was read last counts, unless that is
 * about another exchange.
 */
const readRecord = <Stored>(
  { reading, find }: Pick<Saving<Stored>, 'reading' | 'find'>,
  { payload }: AnyAction,
  state$: StateObservable<RootState>,
) =>
  merge(
    readNow(reading, state$).pipe(map(find)),
    noTimeLeft(state$).pipe(
      filter(() => [undefined, getProductId(state$.value)].includes(payload.productId ?? payload.product_id)),
      map(() => find(state$.value.graphAPI.data)),
      filter(Boolean),
      catchError(() => EMPTY),
    ),
  ).pipe(take(1));

/** The request that saves a record, which knows whether it would change anything of the stored one. */
export const toSave = <Saved>(
  record: Saved,
  stored: Saved,
  toRequest: (record: Saved) => QueryOptions,
): Change => {
  const request = toRequest(record);
  return { ...request, isStored: request.query === toRequest(stored).query };
};

/** A save whose answer got lost has succeeded if by then everything stands there. Else its failure is told. */
export const unlessSaved =
  (isSaved$: Observable<unknown>, done: () => Observable<AnyAction>): MonoTypeOperatorFunction<AnyAction> =>
  (told$) =>
    told$.pipe(
      concatMap((told) => {
        if (told.type !== GraphAPIActions.LoaderError || !told.payload.isAnswerLost) return of(told);
        return isSaved$.pipe(
          catchError(() => of(false)),
          mergeMap((isSaved) => (isSaved ? done() : of(told))),
        );
      }),
    );

/** One try of a save. Whoever is to be asked again reads again. */
export function saveOver<Stored>(
  { loader = optimisticLoader, isTouched, reading, find, toChange }: Saving<Stored>,
  action: AnyAction,
  ...[action$, state$]: Parameters<RootEpic>
): Observable<AnyAction> {
  const done = () => of(graphAPIAC.loaderSuccess({ loader, isStored: true }));
  const isSaved$ = readNow(reading, state$).pipe(
    map(find),
    map((stored) => stored && (toChange(stored) ?? { isStored: true }).isStored),
  );
  if (!isTouched) return done();
  return readRecord({ reading, find }, action, state$).pipe(
    map((stored) => {
      if (stored === undefined || stored === null) return from(loaderErrors([loader], RECORD_GONE));
      const change = toChange(stored);
      if (!change) return done();
      return graphHandler(change, action, action$, state$).pipe(unlessSaved(isSaved$, done));
    }),
    catchError((error) => of(readingFailure(error, action, loader))),
    mergeMap((told$) => told$),
  );
}

interface Checked {
  request: QueryOptions;
  reading: QueryOptions;
  // biome-ignore lint/suspicious/noExplicitAny: each reading has a shape of its own
  isMade: (read: any) => boolean;
}

/** Sends a change for each action of a type. When the answer gets lost, a reading tells whether it was made. */
export const sendChecked =
  <T extends StoreAction['type']>(type: T, toChecked: (action: ActionOfType<T>) => Checked): RootEpic =>
  (action$, state$) =>
    action$.pipe(
      ofAction(type),
      withoutDoubleTaps(),
      mergeMap((action) => {
        const { request, reading, isMade } = toChecked(action);
        const { loader = optimisticLoader, onSuccessActions = [] } = request;
        const done = () => from([graphAPIAC.loaderSuccess({ loader }), ...onSuccessActions]);
        return inTurn(action, [loader], state$, () =>
          graphHandler(request, action, action$, state$).pipe(
            unlessSaved(readNow(reading, state$).pipe(map(isMade)), done),
          ),
        );
      }),
    );

const asUnsent = (told: AnyAction): AnyAction =>
  told.payload?.isAnswerLost ? { ...told, payload: { ...told.payload, isAnswerLost: false } } : told;

/** The reading before a change has failed: nothing was changed yet. */
export const readingFailure = (error: unknown, action: AnyAction, loader: Loader): Observable<AnyAction> =>
  requestFailure(error, action, [loader]).pipe(map(asUnsent));

/** Runs for each action of a type what it asks for, when its turn comes. */
export const sendInTurn =
  <T extends StoreAction['type'], Asked extends { loader?: Loader }>(
    type: T,
    toAsked: (action: ActionOfType<T>, state: RootState) => Asked | undefined,
    run: (asked: Asked, action: AnyAction, ...streams: Parameters<RootEpic>) => Observable<AnyAction>,
  ): RootEpic =>
  (action$, state$) =>
    action$.pipe(
      ofAction(type),
      withoutDoubleTaps(),
      mergeMap((action) => {
        const asked = toAsked(action, state$.value);
        if (!asked) {
          tellUnsent(action);
          return [];
        }
        return inTurn(action, [asked.loader ?? optimisticLoader], state$, () =>
          run(asked, action, action$, state$),
        );
      }),
    );

/** Saves for each action of a type what its user has changed, over what stands there when its turn comes. */
export const sendOver = <T extends StoreAction['type'], Stored>(
  type: T,
  toSaving: (action: ActionOfType<T>, state: RootState) => Saving<Stored> | undefined,
): RootEpic => sendInTurn(type, toSaving, saveOver);
