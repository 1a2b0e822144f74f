import { concat, concatMap, defer, EMPTY, filter, from, mergeMap, type Observable, of } from 'rxjs';
import { GROUPS_REFUSED, optimisticLoader, RECORD_GONE } from '@/server/loaders';
import type { Group, GroupMember } from '@/server/operations/models';
import { groupsQueryOptions, groupsUpdateQueryOptions } from '@/server/operations/queryBuilderIndex';
import { loaderErrors } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { ErrorHandler } from '@/services/ErrorHandler';
import texts from '@/texts/catalogue';
import { employeesAC, graphAPIAC } from '../actionCreatorIndex';
import { type EmployeesActions, GraphAPIActions } from '../actionTypeIndex';
import type { ActionOfType } from '../base/action';
import type { RootEpic } from '../requests/requestEpics';
import { saveOver, toSave } from '../requests/saveOver';
import type { RootState } from '../state';
import type { GroupMembersSettled, GroupMembersUpdate } from './actions';
import { layMembers, type MembersChange } from './changeMembers';

const tellRefused = (error: unknown) =>
  ErrorHandler.alert(error === RECORD_GONE ? { error: { message: texts.global.recordGone } } : undefined);

const claimed = new WeakSet<MembersChange>();
/** What no group has taken, and whether a dialog has told so. */
const takenBack = new WeakMap<MembersChange, boolean>();

/** The changes that a press has just made. Another one's save may take them along before its own has its turn. */
export function claimChanges(groupId: string, { graphAPI: { unsavedGroups } }: RootState): MembersChange[] {
  const own = (unsavedGroups?.[groupId] ?? []).filter((change) => !claimed.has(change));
  for (const change of own) claimed.add(change);
  return own;
}

function takeBack(groupId: string, changes: readonly MembersChange[], isTold: boolean) {
  for (const change of changes) takenBack.set(change, isTold);
  return employeesAC.groupMembersSettled({ groupId, changes });
}

/** Whoever a group has refused doesn't leave another one for it, as long as that isn't saved. */
function keepRefused(
  refusing: string,
  changes: readonly MembersChange[],
  isTold: boolean,
  { graphAPI: { unsavedGroups = {} } }: RootState,
) {
  const has = (members: MembersChange['opened'], id: string) => members.some((member) => member.id === id);
  const refused = changes.flatMap(({ opened, edited }) => edited.filter(({ id }) => !has(opened, id)));
  return Object.entries(unsavedGroups).flatMap(([groupId, noted]) => {
    const leaving = noted.filter(({ opened, edited }) =>
      refused.some(({ id }) => has(opened, id) && !has(edited, id)),
    );
    return groupId === refusing || leaving.length === 0 ? [] : takeBack(groupId, leaving, isTold);
  });
}

/** An answer to several records tells of those that went well, even if there are none. */
const isSaved = ({ type, payload }: AnyAction) =>
  type === GraphAPIActions.LoaderSuccess && [payload].flat().length > 0;

/**
 * Saves what the user has changed in the members of a group up to now, and nothing else of them.
 * @param own is what this press has changed: it has failed as well if an earlier save has taken that along in vain.
 */
export function saveMembers(
  { productId, groupId, loader }: GroupMembersUpdate,
  own: readonly MembersChange[],
  action: AnyAction,
  onSaved: (settled: GroupMembersSettled) => void,
  ...[action$, state$]: Parameters<RootEpic>
): Observable<AnyAction> {
  // None if the save before has taken them along.
  const changes = state$.value.graphAPI.unsavedGroups?.[groupId] ?? [];
  let members: GroupMember[] = [];
  return saveOver(
    {
      loader,
      isTouched: changes.length > 0,
      reading: groupsQueryOptions(productId),
      find: ({ groups }: { groups: Group[] }) => groups.find(({ id }) => id === groupId),
      toChange: (group: Group) => {
        members = layMembers(changes, group.members ?? []);
        return toSave(members, group.members ?? [], (saved) =>
          groupsUpdateQueryOptions(productId, groupId, { members: saved }, loader),
        );
      },
    },
    action,
    action$,
    state$,
  ).pipe(
    mergeMap((told) => {
      if (told.type === GraphAPIActions.LoaderError) {
        if (!loader) tellRefused(told.payload.error);
        return [
          ...keepRefused(groupId, changes, !loader, state$.value),
          told,
          takeBack(groupId, changes, !loader),
        ];
      }
      if (!isSaved(told)) return [told];
      if (changes.length > 0) onSaved({ groupId, changes, members });
      const lost = own.filter((change) => takenBack.has(change));
      if (lost.length === 0) return [told];
      if (!loader && lost.some((change) => !takenBack.get(change))) tellRefused(undefined);
      return loaderErrors([loader ?? optimisticLoader], undefined);
    }),
  );
}

/** Saves several groups, whose outcome is told as one. */
export function saveJoined(
  action: ActionOfType<EmployeesActions.JoinGroups>,
  own: readonly MembersChange[],
  ...given: [onSaved: (settled: GroupMembersSettled) => void, ...Parameters<RootEpic>]
): Observable<AnyAction> {
  const { productId, groupIds, loader } = action.payload;
  let left = groupIds.length;
  let isRefused = false;
  const isUnderWay = (told: AnyAction) => {
    const hasFailed = told.type === GraphAPIActions.LoaderError;
    const hasEnded = hasFailed || isSaved(told);
    if (hasEnded) left--;
    isRefused ||= hasFailed;
    return !hasEnded;
  };
  return concat(
    from(groupIds).pipe(
      concatMap((groupId) => saveMembers({ productId, groupId, loader }, own, action, ...given)),
      filter(isUnderWay),
    ),
    defer(() => {
      // What waits for the connection goes on by itself.
      if (left > 0) return EMPTY;
      return isRefused ? loaderErrors([loader], GROUPS_REFUSED) : of(graphAPIAC.loaderSuccess({ loader }));
    }),
  );
}
