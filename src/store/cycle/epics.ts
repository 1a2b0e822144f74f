/*
 * Runs reports: each start becomes loader actions, a query, and then a success or an error. Starts
 * are split by `ofProduct` into two streams that differ only in the wrapper around the second, so
 * a start is handled by exactly one of them.
 */
import { combineEpics } from 'redux-observable';
import { catchError, concat, filter, mergeMap } from 'rxjs';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { reportFailure, requestSucceeded } from '@/server/pipeline';
import { rememberLoaders } from '@/server/pipeline/runningLoaders';
import type { AnyAction } from '@/server/requestOptions';
import { cycleAC, graphAPIAC } from '../actionCreatorIndex';
import { CycleActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { latestOf, placeOf, type RootEpic } from '../requests/requestEpics';

/** Runs the report that an action carries whole; a newer one for the same place drops the one before. */
const runReports =
  (ofProduct: boolean): RootEpic =>
  (action$) =>
    action$.pipe(
      ofAction(CycleActions.CycleStart),
      filter(({ payload }) => Boolean(payload.ofProduct) === ofProduct),
      latestOf(
        ({ payload }) => placeOf(payload),
        (action) => {
          // The loader is optional; without one the list is empty and no loader actions are sent.
          const loaders = action.payload.loader ? [action.payload.loader] : [];
          rememberLoaders(action, loaders);

          // The loader starts before the query is subscribed to, so its start cannot follow its
          // end. Errors are caught inside this inner stream, so one failed report does not stop
          // later ones from running.
          return concat(
            loaders.map((loader) => graphAPIAC.loaderStart({ loader })),
            RxGraphAPI.queryCycle(action.payload).pipe(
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
        },
      ),
    );

/**
 * A start that leaves `ofProduct` out counts as false and takes the first stream.
 */
export const cycleEpic = combineEpics(runReports(false), ofChosenProduct(runReports(true))) as RootEpic;
