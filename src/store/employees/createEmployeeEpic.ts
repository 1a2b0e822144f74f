import type { StateObservable } from 'redux-observable';
import {
  catchError,
  concat,
  concatMap,
  from,
  ignoreElements,
  mergeMap,
  type Observable,
  of,
  tap,
} from 'rxjs';
import RxGraphAPI from '@/server/graphql/RxGraphAPI';
import type { Group, GroupMember } from '@/server/operations/models';
import {
  createEmployeeQuery,
  groupsUpdateQueryOptions,
  toBlocks,
} from '@/server/operations/queryBuilderIndex';
import {
  checkGraphApiErrorByResultKey,
  inTurn,
  loaderErrors,
  reportFailure,
  requestSucceeded,
  standIn,
} from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { employeesAC, graphAPIAC } from '../actionCreatorIndex';
import { EmployeesActions } from '../actionTypeIndex';
import { type ActionOfType, ofAction } from '../base/action';
import type { RootEpic } from '../requests/requestEpics';
import { withoutDoubleTaps } from '../requests/withoutDoubleTaps';
import { getGroupsList } from '../selectorIndex';
import type { RootState } from '../state';
import type { CreateEmployeeRequest } from './actions';
import { GROUPS_REFUSED, saveFailed, saveIfUnique } from './employeeSaving';

type Creation = ActionOfType<EmployeesActions.CreateEmployee>;
type NewMember = NonNullable<CreateEmployeeRequest['created']>;

const withMember = (group: Group, { id, name }: NewMember): Group => {
  const members: GroupMember[] = group.members ?? [];
  if (members.some((member) => member.id === id)) return group;
  const joined = [...members, { id, name, order: members.length + 1, priority: 1 }];
  return { ...group, members: joined, blocks: toBlocks(joined) };
};

/** Saves a group together with its new member, as the store holds it when its turn comes. */
function joinGroup(groupId: string, productId: string, member: NewMember, state: RootState) {
  const group = getGroupsList(state).find(({ id }) => id === groupId);
  if (!group) throw new Error(`The group ${groupId} is gone`);
  const options = groupsUpdateQueryOptions(productId, groupId, withMember(group, member));
  return RxGraphAPI.query(options.query).pipe(
    tap((answer) => {
      if (checkGraphApiErrorByResultKey(answer, options)) throw new Error(`The group ${groupId} was refused`);
    }),
  );
}

/**
 * The employee exists by now. Whatever happens to the groups, only they are tried again, and their failure is
 * told as theirs.
 */
function joinGroups(member: NewMember, action: Creation, state$: StateObservable<RootState>) {
  const { productId, loader, groups: chosen = [] } = action.payload;
  const done = graphAPIAC.loaderSuccess({ loader });
  if (chosen.length === 0) return of(done);

  const ids = chosen.map(({ id }) => id);
  const groups = getGroupsList(state$.value).map((group) =>
    ids.includes(group.id) ? withMember(group, member) : group,
  );
  return concat(
    of(employeesAC.changeGroups(groups, [])),
    from(ids).pipe(
      concatMap((id) => joinGroup(id, productId, member, state$.value)),
      ignoreElements(),
    ),
    of(done),
  ).pipe(
    catchError((error) =>
      reportFailure(error, action, [
        employeesAC.errorEmployee(error),
        employeesAC.getGroups({ productId }),
        ...loaderErrors([loader], GROUPS_REFUSED),
      ]),
    ),
  );
}

function createEmployee(action: Creation, state$: StateObservable<RootState>): Observable<AnyAction> {
  const { payload: request } = action;
  const { productId, mobile, email, loader, created } = request;
  if (created) return joinGroups(created, action, state$);

  return saveIfUnique({ productId, mobile, email }, loader, () =>
    RxGraphAPI.query(createEmployeeQuery(request)).pipe(
      mergeMap(({ memberCreate }) => {
        requestSucceeded(action);
        const member = memberCreate?.member;
        if (member) {
          const rest = employeesAC.createEmployee({ ...request, created: member });
          standIn(rest, action);
          return joinGroups(member, rest, state$);
        }
        const refused = memberCreate?.errorFields;
        return loaderErrors([loader], refused?.length ? refused : undefined);
      }),
    ),
  ).pipe(catchError((error) => saveFailed(error, action, loader)));
}

export const createEmployeeEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(EmployeesActions.CreateEmployee),
    withoutDoubleTaps(() => state$.value),
    mergeMap((action) =>
      inTurn(action, [action.payload.loader], state$, () => createEmployee(action, state$)),
    ),
  );
