import { toBlocks, toSavedMembers } from '@/server/operations/groupMapper';
import type { Group, GroupMember } from '@/server/operations/models';
import { entries, isSame } from '../requests/layOver';

type KnownMember = Pick<GroupMember, 'id'> & Partial<GroupMember>;

/** What a user has made of the members of a group, beside what he found. */
export interface MembersChange {
  opened: readonly KnownMember[];
  edited: readonly KnownMember[];
}

const withMembers = (group: Group, members: GroupMember[]): Group => ({
  ...group,
  members,
  blocks: toBlocks(members),
});

/** All groups with other members in one of them: what `changeGroups` takes. */
export const changeMembers = (
  groups: readonly Group[],
  groupId: string,
  change: (members: readonly GroupMember[]) => GroupMember[],
): Group[] =>
  groups.map((group) => (group.id === groupId ? withMembers(group, change(group.members ?? [])) : group));

/** The new members are called after all others, in the given order. */
export function joinMembers(
  members: readonly GroupMember[],
  joining: readonly Pick<GroupMember, 'id' | 'name' | 'extension'>[],
): GroupMember[] {
  const last = Math.max(0, ...members.map(({ order }) => Number(order) || 0));
  return [
    ...members,
    ...joining
      .filter(({ id }) => !members.some((member) => member.id === id))
      .map(({ id, name, extension }, index) => ({
        id,
        name,
        extension,
        priority: 1,
        order: last + 1 + index,
      })),
  ];
}

const byOrder = <M extends KnownMember>(members: readonly M[]) =>
  [...members].sort((a, b) => Number(a.order) - Number(b.order));

const layOne = entries<KnownMember>({ keyOf: ({ id }) => id });

/** Lays what a user has changed, one after another, over the members as they stand now. */
export function layMembers<M extends GroupMember>(
  changes: readonly MembersChange[],
  members: readonly M[],
): M[] {
  if (changes.length === 0) return [...members];
  return changes
    .reduce<readonly KnownMember[]>(
      (stored, { opened, edited }) => layOne(byOrder(opened), byOrder(edited), stored),
      byOrder(members),
    )
    .map((member, index) => ({ ...(member as M), order: index + 1 }));
}

/** Whether a save of the one would change nothing of the other. */
export const areSameMembers = (one: readonly KnownMember[], other: readonly KnownMember[]) =>
  isSame(toSavedMembers(one), toSavedMembers(other));
