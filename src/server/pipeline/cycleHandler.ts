import { catchError, concat, mergeMap, type Observable } from 'rxjs';
import { cycleAC, graphAPIAC } from '@/store/actionCreatorIndex';
import RxGraphAPI from '../graphql/RxGraphAPI';
import type { AnyAction, CycleOptions } from '../requestOptions';
import { onBehalfOf } from './askers';
import { cancellable } from './graphHandler';
import { requestFailure, requestSucceeded } from './requestFailure';
import { rememberLoaders } from './runningLoaders';

/** Runs one two-step report on behalf of a start action. */
export function cycleHandler(
  options: CycleOptions,
  action: AnyAction,
  action$: Observable<AnyAction>,
): Observable<AnyAction> {
  const { loader, takeUntil } = options;
  const loaders = loader ? [loader] : [];
  rememberLoaders(action, loaders);

  const report$ = RxGraphAPI.queryCycle(options).pipe(
    mergeMap((report) => {
      requestSucceeded(action);
      return [
        cycleAC.cycleSuccess(report),
        ...loaders.map((done) => graphAPIAC.loaderSuccess({ loader: done })),
      ];
    }),
    catchError((error) => requestFailure(error, action, loaders)),
  );

  return concat(
    loaders.map((started) => graphAPIAC.loaderStart({ loader: started })),
    cancellable(report$, action$, takeUntil, loader),
  ).pipe(onBehalfOf(action));
}
