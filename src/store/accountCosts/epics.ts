import { combineEpics } from 'redux-observable';
import { catchError, map, mergeMap } from 'rxjs';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { reportFailure, requestSucceeded } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { ofAction } from '../action';
import { accountCostsAC } from '../actionCreatorIndex';
import { AccountCostsActions } from '../actionTypeIndex';
import type { RootEpic } from '../requestEpics';

const receiveWeekAccountCostsEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(AccountCostsActions.ReceiveWeekAccountCostsStart),
    mergeMap((action) =>
      RxGraphAPI.getWeekAccountCosts().pipe(
        map((costs): AnyAction => {
          requestSucceeded(action);
          return accountCostsAC.receiveWeekAccountCostsSuccess(costs);
        }),
        catchError((error) =>
          reportFailure(error, action, [accountCostsAC.receiveWeekAccountCostsError(error)]),
        ),
      ),
    ),
  );

const receiveMonthAccountCostsEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(AccountCostsActions.ReceiveMonthAccountCostsStart),
    mergeMap((action) =>
      RxGraphAPI.getMonthAccountCosts().pipe(
        map((costs): AnyAction => {
          requestSucceeded(action);
          return accountCostsAC.receiveMonthAccountCostsSuccess(costs);
        }),
        catchError((error) =>
          reportFailure(error, action, [accountCostsAC.receiveMonthAccountCostsError(error)]),
        ),
      ),
    ),
  );

export const accountCostsEpics = combineEpics(receiveWeekAccountCostsEpic, receiveMonthAccountCostsEpic);
