import { catchError, concat, mergeMap, type Observable } from 'rxjs';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { reportFailure, requestSucceeded } from '@/server/pipeline';
import { rememberLoaders } from '@/server/pipeline/runningLoaders';
import type { AnyAction, CycleOptions } from '@/server/requestOptions';
import { ofAction } from '../action';
import { cycleAC, graphAPIAC } from '../actionCreatorIndex';
import { CycleActions } from '../actionTypeIndex';

/** Runs the report that an action carries whole. Reports run side by side and end only by themselves. */
export const cycleEpic = (action$: Observable<AnyAction>) =>
  action$.pipe(
    ofAction(CycleActions.CycleStart),
    mergeMap((action) => {
      const options: CycleOptions = action.payload;
      const loaders = options.loader ? [options.loader] : [];
      rememberLoaders(action, loaders);

      return concat(
        loaders.map((loader) => graphAPIAC.loaderStart({ loader })),
        RxGraphAPI.queryCycle(options).pipe(
          mergeMap((report): AnyAction[] => {
            requestSucceeded(action);
            return [
              cycleAC.cycleSuccess(report),
              ...loaders.map((loader) => graphAPIAC.loaderSuccess({ loader })),
            ];
          }),
          catchError((error) =>
            reportFailure(error, action, [
              cycleAC.cycleError(error, action),
              ...loaders.map((loader) => graphAPIAC.loaderError({ loader })),
            ]),
          ),
        ),
      );
    }),
  );
