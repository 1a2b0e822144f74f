/*
 * Works out what the store holds after a user's edit or a server's answer; the reducer of this
 * folder calls most of these functions and stores what they return. An edit of group members does
 * two things: it changes the members shown and is noted under the group's id in unsavedGroups.
 * keepUnsavedMembers lays those notes over groups that arrive later, and settleMembers removes
 * them once they are settled.
 */
import { incomingRecalls, outgoingQualityCallsLoader } from '@/server/loaders';
import type {
  BlackWhiteListInfo,
  CallHistoryEntry,
  Group,
  IncomingLine,
  LineGroup,
  Member,
} from '@/server/operations/models';
import type { ServerData } from '@/server/operations/serverData';
import { EEmptyGroup } from '@/texts/enums/dialAlgorithms';
import type {
  GroupLeave,
  GroupMembersSettled,
  GroupsChange,
  GroupsJoining,
  MemberMove,
} from '../employees/actions';
import {
  areSameMembers,
  changeMembers,
  joinMembers,
  layMembers,
  type MembersChange,
} from '../employees/changeMembers';
import type { GraphAPIState } from './state';

// What the user changed shows at once, without another answer of the server. The stored records stay as
// they are: each change gives new ones.

type Lines = LineGroup<IncomingLine>[];

/**
 * Hands the group to the callback as well, since the region is known only there. Groups and their
 * data arrays are new each time, but a line the callback returns untouched stays the same object.
 */
const changeLines = (
  groups: Lines,
  change: (line: IncomingLine, group: Lines[number]) => IncomingLine,
): Lines => groups.map((group) => ({ ...group, data: group.data.map((line) => change(line, group)) }));

/**
 * Looks through all groups, so several lines with the same profile_id all get the scheme.
 */
export const changeLineScheme = (
  groups: Lines,
  { profileId, schemaId }: { profileId: string; schemaId: string },
): Lines =>
  changeLines(groups, (line) =>
    line.profile_id === profileId ? { ...line, active_fwd_schema_id: schemaId } : line,
  );

/**
 * Both ids have to match: a line with the same abonent_id in another region keeps its description.
 */
export const changeLineDescription = (
  groups: Lines,
  { regionId, abonentId, description }: { regionId: string; abonentId: string; description: string },
): Lines =>
  changeLines(groups, (line, group) =>
    group.region_id === regionId && line.abonent_id === abonentId
      ? { ...line, number_desc: description }
      : line,
  );

/**
 * A number stands both in list_numbers and in the objectNumbers index, so it has to leave both.
 * Given no black list, this would still return one, with an undefined list and an empty index; the
 * reducer therefore calls it only when black is there.
 */
export const dropFromBlackList = (info: BlackWhiteListInfo, numberId: string): BlackWhiteListInfo => ({
  ...info,
  black: {
    ...info.black,
    list_numbers: info.black?.list_numbers?.filter(({ number_id }) => number_id !== numberId),
    objectNumbers: Object.fromEntries(
      Object.entries(info.black?.objectNumbers ?? {}).filter(([, { number_id }]) => number_id !== numberId),
    ),
  },
});

const CALL_LISTS = ['History', 'WATSHistory', 'widgetsWATSCalls', 'memberHistoryData'] as const;

/**
 * A part is either an array of calls or a record with a list, and both end up in one flat array.
 * Object.values takes an array of parts and an object of parts alike; a list that isn't stored
 * gives no calls.
 */
const callsIn = (data: Partial<ServerData>, list: (typeof CALL_LISTS)[number]): CallHistoryEntry[] =>
  Object.values(data[list]?.callsHistoryResult?.data ?? {}).flatMap((part) =>
    Array.isArray(part) ? part : part.list,
  );

/** Calls once opened stay at hand. What a list brings of them later is newer: somebody may have called back. */
export function renewOpenedCalls(stored: ServerData, received: Partial<ServerData>): Partial<ServerData> {
  const opened = stored.historyOnes?.callsHistoryOneCallResult?.data;
  if (!opened) return received;
  const renewed = CALL_LISTS.flatMap((list) => {
    // Calls that were never opened are left out here: with 1 and 2 opened, a list of 1, 2 and 3
    // renews only 1 and 2.
    const known = callsIn(received, list).filter(({ context_id }) => opened[context_id]);
    // A further page comes with those before it.
    const earlier = known.length > 0 ? callsIn(stored, list) : [];
    // Compares objects, not ids. A record carried over from the stored list is the same object and
    // may be older than the opened call, so it is skipped; one just read is a new object and
    // counts, even under a known context_id. Copying calls on their way into the store would break
    // this.
    return known.filter((call) => !earlier.includes(call));
  });
  if (renewed.length === 0) return received;
  // The renewed calls come last so that they win over the opened ones with the same context_id.
  const data = { ...opened, ...Object.fromEntries(renewed.map((call) => [call.context_id, call])) };
  return { ...received, historyOnes: { ...stored.historyOnes, callsHistoryOneCallResult: { data } } };
}

/** Brings a member's own list of groups in line with a drag between two groups. */
export function moveMember(
  members: Member[],
  { member, targetGroup, activeGroup, move }: MemberMove,
): Member[] {
  // Gives back the very same array when there is no target or the member isn't listed; the reducer
  // takes that as a sign that nothing changed.
  if (!targetGroup || !members.some(({ id }) => id === member.id)) return members;

  // The target is first filtered out and then appended, so it is there once. From groups 1 and 2
  // with 1 active, a drag to 3 gives 2, 3 when move is false and 1, 2, 3 when it is true: a true
  // move keeps the active group.
  const groupsAfter = (groups: NonNullable<Member['groups']>) => {
    if (targetGroup.id === EEmptyGroup.emptyGroup) return [];
    const { id, name, desc } = targetGroup;
    const others = groups.filter((group) => group.id !== id && (move || group.id !== activeGroup.id));
    return [...others, { id, name, desc }];
  };
  return members.map((record) =>
    record.id === member.id ? { ...record, groups: groupsAfter(record.groups ?? []) } : record,
  );
}

/** These are asked for a moment after their cards show: until then an ended request would make zeros of no figures. */
const AWAITED = [outgoingQualityCallsLoader.key, incomingRecalls.key];

/** Empties what is read anew with each choice of a product. */
export const withoutProductLists = (state: GraphAPIState): GraphAPIState => ({
  ...state,
  loaders: Object.fromEntries(Object.entries(state.loaders ?? {}).filter(([key]) => !AWAITED.includes(key))),
  data: {
    ...state.data,
    roles: [],
    members: [],
    groups: [],
    aniNumbers: [],
    outgoingNumbers: [],
    blackWhiteListInfo: undefined,
    cloudStorageInfo: undefined,
    getSpeechToTextServiceState: undefined,
    calls: null,
    missed: null,
    fwdSchemas: [],
    regions: [],
    incomingLines: [],
    widgetsLines: [],
    callbackServiceStatus: undefined,
    widgetsWATSCalls: undefined,
    widgetsWATSGroups: undefined,
    widgetsWATSCallRecords: undefined,
    widgetsWATSVoiceMail: undefined,
    widgetsWATSIncomingRecallsData: undefined,
    outgoingQualityCallsData: { outgoingQualityCallsResult: {} },
    outgoingQualityCallsDataByMembers: { outgoingQualityCallsResult: {} },
    missedCallsReasonsData: { missedCallsReasonsResult: {} },
    missedCallsReasonsHistoryData: { missedCallsReasonsHistoryResult: {} },
    incomingRecallsData: { incomingRecallsResult: {} },
    incomingMissedTimeData: { incomingMissedTimeResult: {} },
  },
});

/**
 * An unknown group counts as one without members, so the comparison in changeGroups needs no
 * special case.
 */
const findMembers = (groups: readonly Group[], groupId: string) =>
  groups.find(({ id }) => id === groupId)?.members ?? [];

/**
 * Appends to the group's list, which keeps the changes in the order they were made; layMembers is
 * given them in that order.
 */
const noteChange = (state: GraphAPIState, groupId: string, change: MembersChange): GraphAPIState => ({
  ...state,
  unsavedGroups: {
    ...state.unsavedGroups,
    [groupId]: [...(state.unsavedGroups?.[groupId] ?? []), change],
  },
});

const withGroups = (state: GraphAPIState, groups: Group[]): GraphAPIState => ({
  ...state,
  data: { ...state.data, groups },
});

/** Shows the groups as the user has changed them, and remembers what he found: a save changes nothing else. */
export const changeGroups = (
  state: GraphAPIState,
  { groups, updateGroupsList }: GroupsChange,
): GraphAPIState =>
  updateGroupsList.reduce(
    (noted, groupId) => {
      // Read from state, not from noted: the reduce starts with the new groups already in place,
      // so noted no longer knows the members as they were.
      const opened = findMembers(state.data.groups, groupId);
      const edited = findMembers(groups, groupId);
      // A listed group whose members are the same as before gets no note, so nothing waits to be
      // saved for it.
      return areSameMembers(opened, edited) ? noted : noteChange(noted, groupId, { opened, edited });
    },
    withGroups(state, groups),
  );

/** The group may be one of an exchange that isn't open any more. */
const changeGroup = (state: GraphAPIState, groupId: string, change: MembersChange) =>
  noteChange(
    withGroups(
      state,
      changeMembers(state.data.groups, groupId, (members) => layMembers([change], members)),
    ),
    groupId,
    change,
  );

/**
 * The change names this member alone, present before and absent after, and says nothing about the
 * others in the group.
 */
export const leaveGroup = (state: GraphAPIState, { groupId, memberId }: GroupLeave) =>
  changeGroup(state, groupId, { opened: [{ id: memberId }], edited: [] });

/**
 * Each group builds on the state left by the one before. Starting every step from the first state
 * would keep only the last group's change.
 */
export const joinGroups = (state: GraphAPIState, { groupIds, member }: GroupsJoining) =>
  groupIds.reduce(
    (joined, groupId) => changeGroup(joined, groupId, { opened: [], edited: joinMembers([], [member]) }),
    state,
  );

/**
 * Settles the given changes of one group. With c1 and c2 noted and c1 settled, c2 stays noted and
 * is laid over the members that came, so an edit made during the save isn't lost. Without members
 * the groups shown stay as they are.
 */
export function settleMembers(
  state: GraphAPIState,
  { groupId, changes, members }: GroupMembersSettled,
): GraphAPIState {
  const { [groupId]: noted = [], ...others } = state.unsavedGroups ?? {};
  // Found by identity: the payload has to carry the same change objects that were noted, as a copy
  // would stay unsaved.
  const newer = noted.filter((change) => !changes.includes(change));
  // A group with nothing left to save loses its key instead of keeping an empty list.
  const unsavedGroups = newer.length ? { ...others, [groupId]: newer } : others;
  const groups = members
    ? changeMembers(state.data.groups, groupId, () => layMembers(newer, members))
    : state.data.groups;
  return { ...withGroups(state, groups), unsavedGroups };
}

/** Groups that were read before a change reached the server must not undo it. */
export const keepUnsavedMembers = (
  received: Group[],
  unsaved: GraphAPIState['unsavedGroups'] = {},
): Group[] =>
  Object.entries(unsaved).reduce(
    (groups, [groupId, changes]) => changeMembers(groups, groupId, (members) => layMembers(changes, members)),
    received,
  );
