import type { BlackWhiteListInfo, Group, IncomingLine, LineGroup, Member } from '@/server/operations/models';
import { EEmptyGroup } from '@/texts/enums/dialAlgorithms';
import type { MemberMove } from '../employees/actions';
import type { GraphAPIState } from './state';

// What the user changed shows at once, without another answer of the server. The stored records stay as
// they are: each change gives new ones.

type Lines = LineGroup<IncomingLine>[];

const changeLines = (
  groups: Lines,
  change: (line: IncomingLine, group: Lines[number]) => IncomingLine,
): Lines => groups.map((group) => ({ ...group, data: group.data.map((line) => change(line, group)) }));

export const changeLineScheme = (
  groups: Lines,
  { profileId, schemaId }: { profileId: string; schemaId: string },
): Lines =>
  changeLines(groups, (line) =>
    line.profile_id === profileId ? { ...line, active_fwd_schema_id: schemaId } : line,
  );

export const changeLineDescription = (
  groups: Lines,
  { regionId, abonentId, description }: { regionId: string; abonentId: string; description: string },
): Lines =>
  changeLines(groups, (line, group) =>
    group.region_id === regionId && line.abonent_id === abonentId
      ? { ...line, number_desc: description }
      : line,
  );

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

/** Brings a member's own list of groups in line with a drag between two groups. */
export function moveMember(
  members: Member[],
  { member, targetGroup, activeGroup, move }: MemberMove,
): Member[] {
  if (!targetGroup || !members.some(({ id }) => id === member.id)) return members;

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

/** Empties what is read anew with each choice of a product. */
export const withoutProductLists = (state: GraphAPIState): GraphAPIState => ({
  ...state,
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

/** Groups that were read before a change reached the server must not undo it. */
export const keepUnsavedMembers = (
  received: Group[],
  stored: Group[],
  unsaved: GraphAPIState['unsavedGroups'] = {},
): Group[] =>
  received.map((group) => {
    const update = unsaved[group.id];
    const changed = update && (stored.find(({ id }) => id === group.id) ?? update.activeGroup);
    return changed ? { ...group, members: changed.members, blocks: changed.blocks } : group;
  });
