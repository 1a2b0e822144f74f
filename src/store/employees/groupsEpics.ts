import { combineEpics, type StateObservable } from 'redux-observable';
import { filter, groupBy, map, merge, mergeMap, Subject, take, tap } from 'rxjs';
import { ILoaderName, isRequestStateLoading } from '@/server/loaders';
import type { Group } from '@/server/operations/models';
import {
  groupsListQueryOptions,
  groupsMoveToNewGroupQueryOptions,
  groupsQueryOptions,
} from '@/server/operations/queryBuilderIndex';
import { inTurn } from '@/server/pipeline';
import { standIn } from '@/server/pipeline/askers';
import type { AnyAction } from '@/server/requestOptions';
import { employeesAC } from '../actionCreatorIndex';
import { EmployeesActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { afterPause } from '../requests/afterPause';
import { type RootEpic, sendLatestOf } from '../requests/requestEpics';
import { sendChecked } from '../requests/saveOver';
import { tellFailures } from '../requests/tellFailures';
import { getEmployeeSearchPhrase, getLoadersRequestState, getProductId } from '../selectorIndex';
import type { RootState } from '../state';
import type { GroupMembersSettled } from './actions';
import type { MembersChange } from './changeMembers';
import { claimChanges, saveJoined, saveMembers } from './saveMembers';

/** Whoever sorts a group pauses no longer than this between two moves. */
const PAUSE_MS = 1000;

/** Groups that are just being read may still be the former ones; until then the change isn't settled. */
const afterReading = (state$: StateObservable<RootState>, action: AnyAction) =>
  state$.pipe(
    filter((state) => !isRequestStateLoading(getLoadersRequestState(state, ILoaderName.GroupList))),
    take(1),
    map(() => action),
  );

/** Who joins or leaves is laid over what stands there, however late. */
const differences = { mayWait: true };

/** Each group waits for its own pause. */
const saveMembersEpic: RootEpic = (action$, state$) => {
  const settled$ = new Subject<GroupMembersSettled>();
  const onSaved = (settled: GroupMembersSettled) => settled$.next(settled);
  return merge(
    settled$.pipe(mergeMap((settled) => afterReading(state$, employeesAC.groupMembersSettled(settled)))),
    action$.pipe(
      ofAction(EmployeesActions.UpdateGroupMembers),
      groupBy(({ payload }) => payload.groupId),
      mergeMap((ofGroup) => {
        let pressed: MembersChange[] = [];
        return ofGroup.pipe(
          tap(({ payload }) => pressed.push(...claimChanges(payload.groupId, state$.value))),
          afterPause(PAUSE_MS, action$, state$),
          map((action) => ({ action, own: pressed })),
          tap(() => {
            pressed = [];
          }),
        );
      }),
      mergeMap(({ action, own }) =>
        inTurn(
          action,
          action.payload.loader ? [action.payload.loader] : [],
          state$,
          () => saveMembers(action.payload, own, action, onSaved, action$, state$),
          differences,
        ),
      ),
    ),
    action$.pipe(
      ofAction(EmployeesActions.JoinGroups),
      mergeMap((action) => {
        const { groupIds, loader } = action.payload;
        const own = groupIds.flatMap((groupId) => claimChanges(groupId, state$.value));
        const run = () => saveJoined(action, own, onSaved, action$, state$);
        return inTurn(action, [loader], state$, run, differences);
      }),
    ),
  );
};

const getGroupsEpic = sendLatestOf(
  EmployeesActions.GetGroups,
  ({ payload: { isList, isWidget } }) => isList && (isWidget ? 'widget' : 'list'),
  ({ payload: { productId, isList, page, isWidget, heldRows, searchText } }, state) =>
    isList
      ? groupsListQueryOptions(
          productId,
          isWidget ? undefined : getEmployeeSearchPhrase(state),
          page,
          isWidget,
          heldRows,
        )
      : groupsQueryOptions(productId, searchText),
);

/** The store has the change already; what is left is to save each group that it touched. */
const groupsUpdateEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(EmployeesActions.ChangeGroups),
    mergeMap((change) => {
      const { updateGroupsList, loader } = change.payload;
      // While the account is read anew no exchange is chosen, but its groups are still in sight.
      const productId = getProductId(state$.value) ?? state$.value.graphAPI.leftProductId;
      if (!productId) return [];
      return updateGroupsList.map((groupId) => {
        const update = employeesAC.updateGroupMembers({ productId, groupId, loader });
        // Whoever asked for the change learns how its saving ends.
        standIn(update, change);
        return update;
      });
    }),
  );

/** He leaves his old group once he is in the new one, also when the answer that would tell so gets lost. */
const moveMemberToNewGroupEpic = tellFailures(
  sendChecked(
    EmployeesActions.moveMemberToNewGroup,
    ({ payload: { productId, memberId, groupIds, isResetGroups = false, fromGroupId } }) => ({
      request: {
        ...groupsMoveToNewGroupQueryOptions(productId, memberId, groupIds, isResetGroups),
        onSuccessActions: fromGroupId
          ? [employeesAC.leaveGroup({ productId, memberId, groupId: fromGroupId })]
          : undefined,
      },
      reading: groupsQueryOptions(productId),
      isMade: ({ groups }: { groups: Group[] }) => {
        const found = groups.filter(({ members }) => members?.some(({ id }) => id === memberId));
        const isIn = groupIds.every((groupId) => found.some(({ id }) => id === groupId));
        return isIn && (!isResetGroups || found.length === groupIds.length);
      },
    }),
  ),
);

const leaveGroupEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(EmployeesActions.LeaveGroup),
    map(({ payload: { productId, groupId } }) => employeesAC.updateGroupMembers({ productId, groupId })),
  );

export const groupsEpics = combineEpics(
  saveMembersEpic,
  groupsUpdateEpic,
  moveMemberToNewGroupEpic,
  leaveGroupEpic,
  ofChosenProduct(getGroupsEpic),
);
