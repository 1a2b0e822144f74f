import { catchError, mergeMap, type Observable, of } from 'rxjs';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { createEmployeeQuery } from '@/server/operations/queryBuilderIndex';
import { inTurn, loaderErrors, requestSucceeded, standIn } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { employeesAC, graphAPIAC } from '../actionCreatorIndex';
import { EmployeesActions } from '../actionTypeIndex';
import { type ActionOfType, ofAction } from '../base/action';
import type { RootEpic } from '../requests/requestEpics';
import { withoutDoubleTaps } from '../requests/withoutDoubleTaps';
import { saveFailed, saveIfUnique } from './employeeSaving';

/** Whatever happens to his groups, he exists by then: only they are tried again, and their failure is told as theirs. */
function createEmployee(action: ActionOfType<EmployeesActions.CreateEmployee>): Observable<AnyAction> {
  const { payload: request } = action;
  const { productId, mobile, email, loader, groups = [] } = request;

  return saveIfUnique({ productId, mobile, email }, loader, () =>
    RxGraphAPI.query(createEmployeeQuery(request)).pipe(
      mergeMap(({ memberCreate }) => {
        requestSucceeded(action);
        const member = memberCreate?.member;
        if (!member) {
          const refused = memberCreate?.errorFields;
          return loaderErrors([loader], refused?.length ? refused : undefined);
        }
        if (groups.length === 0) return of(graphAPIAC.loaderSuccess({ loader }));
        const joining = employeesAC.joinGroups({
          productId,
          member,
          groupIds: groups.map(({ id }) => id),
          loader,
        });
        standIn(joining, action);
        return of(joining);
      }),
    ),
  ).pipe(catchError((error) => saveFailed(error, action, loader)));
}

export const createEmployeeEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(EmployeesActions.CreateEmployee),
    withoutDoubleTaps(() => state$.value),
    mergeMap((action) => inTurn(action, [action.payload.loader], state$, () => createEmployee(action))),
  );
