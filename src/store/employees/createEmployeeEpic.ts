/*
 * Takes a request for a new employee through a chain in which each step can end it with an error
 * on the request's loader. The fee is settled first, then the line for outgoing calls is found,
 * then the contacts are checked, and only after that is the employee created. If groups were
 * chosen, a joining action follows that carries the same loader, and success is told here only
 * when there are none.
 */
import { catchError, map, mergeMap, type Observable, of } from 'rxjs';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import { isUnauthorised } from '@/server/graphql/requestErrors';
import { FEE_NOT_ACCEPTED } from '@/server/loaders';
import type { LineGroup, Member } from '@/server/operations/models';
import {
  aniNumbersQueryOptions,
  createEmployeeQuery,
  employeesQueryOptions,
} from '@/server/operations/queryBuilderIndex';
import { getRefusalWords, inTurn, loaderErrors, requestSucceeded, standIn } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { employeesAC, graphAPIAC } from '../actionCreatorIndex';
import { EmployeesActions } from '../actionTypeIndex';
import { type ActionOfType, ofAction } from '../base/action';
import type { RootEpic } from '../requests/requestEpics';
import { readingFailure, readNow } from '../requests/saveOver';
import { withoutDoubleTaps } from '../requests/withoutDoubleTaps';
import { getAniNumbers, getIncludedEmployees, getProductId } from '../selectorIndex';
import type { CreateEmployeeRequest } from './actions';
import { saveFailed, saveIfUnique } from './employeeSaving';
import { countEmployees } from './selectors';

type State = Parameters<RootEpic>[1];

/**
 * The line by which he calls out: the exchange's first. Before the lines are known he would get none, and by now they may
 * be those of another exchange.
 */
function findLine(productId: string, state$: State) {
  // The lines in the store count only while its product is the one of the request. Otherwise, or
  // when the store holds none, they are read for that product.
  const known = getProductId(state$.value) === productId ? getAniNumbers(state$.value) : [];
  const lines$ = known.length
    ? of(known)
    : readNow<{ aniNumbers: LineGroup[] }>(aniNumbersQueryOptions(productId), state$).pipe(
        map(({ aniNumbers }) => aniNumbers),
      );
  // An empty list gives undefined instead of an error, so the creation then goes on without a
  // line.
  return lines$.pipe(map(([first]) => first?.data[0]));
}

/** Whether he costs nothing, or what he costs is agreed to. A colleague may have taken the last free place by now. */
function isFeeSettled({ productId, isFeeAccepted }: CreateEmployeeRequest, state$: State) {
  // With an unknown allowance there is nothing to compare, and the creation goes ahead. Otherwise
  // the count must be below it: with 5 included and 4 counted he is the fifth and free, with 5
  // counted he would cost.
  const included = getIncludedEmployees(state$.value);
  if (isFeeAccepted || included === undefined) return of(true);
  return readNow<{ members: Member[] }>(employeesQueryOptions(productId), state$).pipe(
    map(({ members }) => countEmployees(members) < included),
    catchError((error) => {
      // An expired sign-in has to reach the outer `catchError`. Any other failure counts as a fee
      // that isn't settled, so nobody is charged unasked.
      if (isUnauthorised(error)) throw error;
      return of(false);
    }),
  );
}

/** Whatever happens to his groups, he exists by then: only they are tried again, and their failure is told as theirs. */
function createEmployee(
  action: ActionOfType<EmployeesActions.CreateEmployee>,
  state$: State,
): Observable<AnyAction> {
  const { payload: request } = action;
  const { productId, mobile, email, loader, groups = [] } = request;

  const create = (line?: LineGroup['data'][number]) => {
    const query = createEmployeeQuery(request, line);
    return RxGraphAPI.query(query).pipe(
      mergeMap((answer) => {
        requestSucceeded(action);
        const { member, errorFields } = answer.memberCreate ?? {};
        if (!member) {
          // Errors that name form fields come before the general words of a refusal.
          const reason = errorFields?.length ? errorFields : getRefusalWords(answer, { query });
          return loaderErrors([loader], reason);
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
      catchError((error) => saveFailed(error, action, loader)),
    );
  };

  // `create` catches its own failures, so the `catchError` below is left with those of the steps
  // before the save.
  return isFeeSettled(request, state$).pipe(
    mergeMap((isSettled) =>
      isSettled
        ? findLine(productId, state$).pipe(
            mergeMap((line) => saveIfUnique({ productId, mobile, email }, loader, () => create(line))),
          )
        : loaderErrors([loader], FEE_NOT_ACCEPTED),
    ),
    catchError((error) => readingFailure(error, action, loader)),
  );
}

/**
 * `createEmployee` is handed over as a function, so it looks at the store when its turn comes and
 * not when the action arrives.
 */
export const createEmployeeEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(EmployeesActions.CreateEmployee),
    withoutDoubleTaps(),
    mergeMap((action) =>
      inTurn(action, [action.payload.loader], state$, () => createEmployee(action, state$)),
    ),
  );
