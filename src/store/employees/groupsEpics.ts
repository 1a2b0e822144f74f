import { combineEpics, type StateObservable } from 'redux-observable';
import { filter, groupBy, map, merge, mergeMap, type Observable, of, Subject, take } from 'rxjs';
import { ILoaderName, isRequestStateLoading } from '@/server/loaders';
import type { GroupMember } from '@/server/operations/models';
import {
  groupsListQueryOptions,
  groupsMoveToNewGroupQueryOptions,
  groupsQueryOptions,
  groupsUpdateQueryOptions,
} from '@/server/operations/queryBuilderIndex';
import { graphHandler, inTurn } from '@/server/pipeline';
import { standIn } from '@/server/pipeline/askers';
import type { AnyAction } from '@/server/requestOptions';
import { ErrorHandler } from '@/services/ErrorHandler';
import { EEmptyGroup } from '@/texts/enums/dialAlgorithms';
import { employeesAC, graphAPIAC } from '../actionCreatorIndex';
import { EmployeesActions, GraphAPIActions } from '../actionTypeIndex';
import { type ActionOfType, ofAction } from '../base/action';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { afterPause } from '../requests/afterPause';
import { type RootEpic, sendEach, sendLatestOf } from '../requests/requestEpics';
import { tellFailures } from '../requests/tellFailures';
import {
  getEmployeeSearchPhrase,
  getGroupsList,
  getLoadersRequestState,
  getProductId,
} from '../selectorIndex';
import type { RootState } from '../state';
import type { GroupMembersUpdate } from './actions';
import { changeMembers } from './changeMembers';

/** Whoever sorts a group pauses no longer than this between two moves. */
const PAUSE_MS = 1000;

/** The group as the store holds it, as long as the store holds the groups of that product. */
function getCurrentGroup({ productId, groupId, activeGroup }: GroupMembersUpdate, state: RootState) {
  const groups = getProductId(state) === productId ? getGroupsList(state) : [];
  return groups.find(({ id }) => id === groupId) ?? activeGroup;
}

/** Groups that are just being read may still be the former ones; until then the change isn't settled. */
const afterReading = (state$: StateObservable<RootState>, action: AnyAction) =>
  state$.pipe(
    filter((state) => !isRequestStateLoading(getLoadersRequestState(state, ILoaderName.GroupList))),
    take(1),
    map(() => action),
  );

/** Sends the members of a group with all changes up to now. */
const saveMembers = (
  action: ActionOfType<EmployeesActions.UpdateGroupMembers>,
  saved$: Subject<GroupMembersUpdate>,
  ...[action$, state$]: Parameters<RootEpic>
): Observable<AnyAction> => {
  const { productId, groupId, loader } = action.payload;
  const update = state$.value.graphAPI.unsavedGroups?.[groupId];
  // Taken along by the save before.
  if (!update) return of(graphAPIAC.loaderSuccess(loader ? { loader } : []));

  const group = getCurrentGroup(update, state$.value);
  return graphHandler(
    groupsUpdateQueryOptions(productId, groupId, group, loader),
    action,
    action$,
    state$,
  ).pipe(
    mergeMap((told) => {
      if (told.type === GraphAPIActions.LoaderError) {
        if (!loader) ErrorHandler.alert();
        const isShown = getProductId(state$.value) === productId;
        return [
          told,
          employeesAC.groupMembersSettled(update),
          ...(isShown ? [employeesAC.getGroups({ productId })] : []),
        ];
      }
      if (told.type === GraphAPIActions.LoaderSuccess && told.payload.length > 0) saved$.next(update);
      return [told];
    }),
  );
};

/** A save carries the whole list of members, so each group waits for its own pause. */
const updateGroupMembersEpic: RootEpic = (action$, state$) => {
  const saved$ = new Subject<GroupMembersUpdate>();
  return merge(
    saved$.pipe(mergeMap((update) => afterReading(state$, employeesAC.groupMembersSettled(update)))),
    action$.pipe(
      ofAction(EmployeesActions.UpdateGroupMembers),
      groupBy(({ payload }) => payload.groupId),
      mergeMap((ofGroup) => ofGroup.pipe(afterPause(PAUSE_MS, action$, state$))),
      mergeMap((action) =>
        inTurn(action, action.payload.loader ? [action.payload.loader] : [], state$, () =>
          saveMembers(action, saved$, action$, state$),
        ),
      ),
    ),
  );
};

const getGroupsEpic = sendLatestOf(
  EmployeesActions.GetGroups,
  ({ payload: { isList, isWidget } }) => isList && (isWidget ? 'widget' : 'list'),
  ({ payload: { productId, isList, page, isWidget, searchText } }, state) =>
    isList
      ? groupsListQueryOptions(productId, getEmployeeSearchPhrase(state), page, isWidget)
      : groupsQueryOptions(productId, searchText),
);

/** The store has the change already; what is left is to save each group that it touched. */
const groupsUpdateEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(EmployeesActions.ChangeGroups),
    mergeMap((change) => {
      const { groups, updateGroupsList, loader } = change.payload;
      const productId = getProductId(state$.value);
      return updateGroupsList.flatMap((groupId) => {
        const activeGroup = groups.find(({ id }) => id === groupId);
        if (!productId || !activeGroup || groupId === EEmptyGroup.emptyGroup) return [];
        const update = employeesAC.updateGroupMembers({ productId, groupId, activeGroup, loader });
        // Whoever asked for the change learns how its saving ends.
        standIn(update, change);
        return update;
      });
    }),
  );

/** A change that seems to have failed may be done all the same: the next save of those groups would take it back. */
const readGroupsAfterFailure =
  (epic: RootEpic): RootEpic =>
  (action$, state$) =>
    epic(action$, state$).pipe(
      mergeMap((told) => {
        const productId = getProductId(state$.value);
        const hasFailed = told.type === GraphAPIActions.LoaderError;
        return hasFailed && productId ? [told, employeesAC.getGroups({ productId })] : [told];
      }),
    );

const moveMemberToNewGroupEpic = tellFailures(
  readGroupsAfterFailure(
    sendEach(
      EmployeesActions.moveMemberToNewGroup,
      ({ payload: { productId, memberId, groupIds, isResetGroups, fromGroupId } }) => ({
        ...groupsMoveToNewGroupQueryOptions(productId, memberId, groupIds, isResetGroups),
        // Until the store knows it too, saving one of those groups would take the change back.
        onSuccessActions: [
          ...(fromGroupId ? [employeesAC.leaveGroup({ productId, memberId, groupId: fromGroupId })] : []),
          employeesAC.getGroups({ productId }),
          employeesAC.getEmployees({ productId }),
        ],
      }),
    ),
  ),
);

/** The members as the store holds them at this moment: a copy made earlier would bring removed ones back. */
const leaveGroupEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(EmployeesActions.LeaveGroup),
    filter(({ payload }) => payload.productId === getProductId(state$.value)),
    map(({ payload: { groupId, memberId } }) => {
      const withoutMember = (members: readonly GroupMember[]) => members.filter(({ id }) => id !== memberId);
      return employeesAC.changeGroups(changeMembers(getGroupsList(state$.value), groupId, withoutMember), [
        groupId,
      ]);
    }),
  );

export const groupsEpics = combineEpics(
  updateGroupMembersEpic,
  groupsUpdateEpic,
  moveMemberToNewGroupEpic,
  leaveGroupEpic,
  ofChosenProduct(getGroupsEpic),
);
