import type { StateObservable } from 'redux-observable';
import {
  catchError,
  concat,
  defer,
  filter,
  finalize,
  map,
  mergeMap,
  type Observable,
  of,
  race,
  take,
} from 'rxjs';
import { graphAPIAC } from '@/store/actionCreatorIndex';
import type { RootState } from '@/store/state';
import RxGraphAPI from '../graphql/RxGraphAPI';
import type { Loader } from '../loaders';
import { isMutation } from '../operations/document';
import type { AnyAction, QueryOptions } from '../requestOptions';
import { onBehalfOf } from './askers';
import { GraphRequestOptionsHelper } from './GraphRequestOptionsHelper';
import { MainHandleGraphResult } from './MainHandleGraphResult';
import { changeEnded, follow } from './overtaken';
import { requestSucceeded } from './requestFailure';
import { rememberLoaders } from './runningLoaders';

/** Runs one request, or several as one document, on behalf of a start action. */
export function graphHandler(
  given: QueryOptions | QueryOptions[],
  action: AnyAction,
  action$: Observable<AnyAction>,
  state$: StateObservable<RootState>,
): Observable<AnyAction> {
  const request = new GraphRequestOptionsHelper(given);
  const handler = MainHandleGraphResult.getInstance();
  rememberLoaders(
    action,
    request.loaders.map(({ loader }) => loader),
    isMutation(request.query),
  );

  const answered$ = defer(() => {
    const isChange = isMutation(request.query);
    const readings = isChange ? [] : request.options.map(follow);
    return RxGraphAPI.queryAnswer(request.query, request.variables, request.files).pipe(
      mergeMap((answer) => {
        requestSucceeded(action);
        const options = request.options.map((record, index) => readings[index]?.judge(answer.data) ?? record);
        return handler.handleGraphApiResult(answer, { ...request, options }, state$);
      }),
      catchError((error) => handler.catchError(error, request, action)),
      finalize(() => {
        if (isChange) changeEnded();
        for (const reading of readings) reading.end();
      }),
    );
  });

  return concat(
    of(graphAPIAC.loaderStart(request.loaders)),
    cancellable(answered$, action$, request.takeUntil, request.takeUntilSuccessLoader),
  ).pipe(onBehalfOf(action));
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
