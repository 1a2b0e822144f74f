import { combineEpics } from 'redux-observable';
import { catchError, map, mergeMap, type Observable } from 'rxjs';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { isNetworkError } from '@/server/graphql/requestErrors';
import { reportFailure, requestSucceeded } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { ofAction } from '../action';
import { accountCostsAC, graphAPIAC } from '../actionCreatorIndex';
import { AccountCostsActions } from '../actionTypeIndex';
import type { RootEpic } from '../requestEpics';
import type { AccountCosts } from './state';

const receiveCosts =
  (
    start:
      | AccountCostsActions.ReceiveWeekAccountCostsStart
      | AccountCostsActions.ReceiveMonthAccountCostsStart,
    request: () => Observable<AccountCosts>,
    toSuccess: (costs: AccountCosts) => AnyAction,
    toError: (error: unknown) => AnyAction,
  ): RootEpic =>
  (action$) =>
    action$.pipe(
      ofAction(start),
      mergeMap((action) =>
        request().pipe(
          map((costs) => {
            requestSucceeded(action);
            return toSuccess(costs);
          }),
          catchError((error) =>
            reportFailure(error, action, [
              toError(error),
              // Once the server can be reached again, the sum is asked for anew.
              ...(isNetworkError(error) ? [graphAPIAC.graphAPIError(error, action)] : []),
            ]),
          ),
        ),
      ),
    );

export const accountCostsEpics = combineEpics(
  receiveCosts(
    AccountCostsActions.ReceiveWeekAccountCostsStart,
    RxGraphAPI.getWeekAccountCosts,
    accountCostsAC.receiveWeekAccountCostsSuccess,
    accountCostsAC.receiveWeekAccountCostsError,
  ),
  receiveCosts(
    AccountCostsActions.ReceiveMonthAccountCostsStart,
    RxGraphAPI.getMonthAccountCosts,
    accountCostsAC.receiveMonthAccountCostsSuccess,
    accountCostsAC.receiveMonthAccountCostsError,
  ),
);
