import { toBlocks } from '@/server/operations/groupMapper';
import type { Group, GroupMember } from '@/server/operations/models';

/** All groups with other members in one of them: what `changeGroups` takes. */
export const changeMembers = (
  groups: readonly Group[],
  groupId: string,
  change: (members: readonly GroupMember[]) => GroupMember[],
): Group[] =>
  groups.map((group) => {
    if (group.id !== groupId) return group;
    const members = change(group.members ?? []);
    return { ...group, members, blocks: toBlocks(members) };
  });
