import type { StateObservable } from 'redux-observable';
import {
  catchError,
  concat,
  defer,
  EMPTY,
  filter,
  finalize,
  from,
  map,
  mergeMap,
  type Observable,
  of,
  race,
  take,
} from 'rxjs';
import { graphAPIAC } from '@/store/actionCreatorIndex';
import { GraphAPIActions } from '@/store/actionTypeIndex';
import type { RootState } from '@/store/state';
import RxGraphAPI from '../graphql/RxGraphAPI';
import { isUnauthorised } from '../graphql/requestErrors';
import type { Loader } from '../loaders';
import { isMutation } from '../operations/document';
import type { AnyAction, QueryOptions } from '../requestOptions';
import { onBehalfOf } from './askers';
import { GraphRequestOptionsHelper } from './GraphRequestOptionsHelper';
import { MainHandleGraphResult } from './MainHandleGraphResult';
import { changeEnded, follow } from './overtaken';
import { isOutdated } from './places';
import { Reauthorization } from './Reauthorization';
import { lostAnswer, requestSucceeded } from './requestFailure';
import { rememberLoaders } from './runningLoaders';

/** Sends a request and tells what becomes of its answer. A failure is left to whoever asks. */
const answerTo = (
  request: GraphRequestOptionsHelper,
  state$: StateObservable<RootState>,
  { isAwaited = true, onAnswer }: { isAwaited?: boolean; onAnswer?: () => void } = {},
): Observable<AnyAction> =>
  defer(() => {
    const isChange = isMutation(request.query);
    const readings = isChange ? [] : request.options.map(follow);
    return RxGraphAPI.queryAnswer(request.query, request.variables, request.files, isAwaited).pipe(
      mergeMap((answer) => {
        onAnswer?.();
        const options = request.options.map((record, index) => readings[index]?.judge(answer.data) ?? record);
        return MainHandleGraphResult.getInstance().handleGraphApiResult(
          answer,
          { ...request, options },
          state$,
        );
      }),
      finalize(() => {
        if (isChange) changeEnded();
        for (const reading of readings) reading.end();
      }),
    );
  });

/** Runs one request, or several as one document, on behalf of a start action. */
export function graphHandler(
  given: QueryOptions | QueryOptions[],
  action: AnyAction,
  action$: Observable<AnyAction>,
  state$: StateObservable<RootState>,
): Observable<AnyAction> {
  const request = new GraphRequestOptionsHelper(given);
  const loaders = request.loaders.map(({ loader }) => loader);
  rememberLoaders(action, loaders, isMutation(request.query));

  const answered$ = defer(() =>
    isOutdated(action) && isMutation(request.query)
      ? lostAnswer(loaders)
      : answerTo(request, state$, { onAnswer: () => requestSucceeded(action) }),
  ).pipe(catchError((error) => MainHandleGraphResult.getInstance().catchError(error, request, action)));

  return concat(
    of(graphAPIAC.loaderStart(request.loaders)),
    cancellable(answered$, action$, request.takeUntil, request.takeUntilSuccessLoader),
  ).pipe(onBehalfOf(action));
}

/**
 * Reads what nobody waits for: no loader turns, and a failure isn't told. Only what the answer brings is, and that it
 * came; a sign-in that has run out meanwhile is renewed first.
 */
export function readQuietly(
  given: QueryOptions[],
  state$: StateObservable<RootState>,
): Observable<AnyAction> {
  const request = new GraphRequestOptionsHelper(given.map((record) => ({ ...record, loader: undefined })));
  const ask$ = answerTo(request, state$, { isAwaited: false });
  return ask$.pipe(
    catchError((error) =>
      isUnauthorised(error)
        ? from(Reauthorization.renew()).pipe(mergeMap((isRenewed) => (isRenewed ? ask$ : EMPTY)))
        : EMPTY,
    ),
    catchError(() => EMPTY),
    filter(({ type }) => type === GraphAPIActions.GraphAPISuccess),
  );
}

/** Lets an action of the cancel type end a request. Its loader ends well: nobody waits any more. */
export function cancellable(
  run$: Observable<AnyAction>,
  action$: Observable<AnyAction>,
  takeUntil?: string,
  loader?: Loader,
): Observable<AnyAction> {
  if (!takeUntil) return run$;
  const cancelled$ = action$.pipe(
    filter(({ type }) => type === takeUntil),
    take(1),
    map(() => graphAPIAC.loaderSuccess(loader ? { loader } : [])),
  );
  return race(run$, cancelled$);
}
