import { combineEpics } from 'redux-observable';
import { catchError, map, mergeMap, type Observable } from 'rxjs';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { reportFailure, requestSucceeded } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { accountCostsAC } from '../actionCreatorIndex';
import { AccountCostsActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import type { RootEpic } from '../requests/requestEpics';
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
          catchError((error) => reportFailure(error, action, [toError(error)])),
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
