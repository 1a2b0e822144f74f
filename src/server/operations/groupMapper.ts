import type { Group, GroupBlock, GroupMember, ServerGroup } from './models';

/** The members by priority, in the order in which the priorities first occur. */
export const toBlocks = <M extends GroupMember>(members: readonly M[]): GroupBlock<M>[] => {
  const blocks = new Map<number, GroupBlock<M>>();
  for (const member of members) {
    if (!member?.id) {
      continue;
    }
    const priority = Number(member.priority);
    const block = blocks.get(priority);
    if (block) {
      block.employees.push(member);
    } else {
      blocks.set(priority, { id: priority, employees: [member] });
    }
  }
  return [...blocks.values()];
};

/** Adds to each group its members by priority. */
export const groupMapper = (groups: readonly ServerGroup[]): Group[] =>
  groups
    .filter((group) => Boolean(group?.id))
    .map((group) => ({ ...group, blocks: toBlocks(group.members ?? []) }));

/** What a save tells of the members, in the order in which they are called. */
export const toSavedMembers = (members: readonly Partial<GroupMember>[]) =>
  [...members]
    .sort((a, b) => Number(a.order) - Number(b.order))
    .map(({ id, priority, active }) => ({
      id,
      priority: typeof priority === 'number' ? priority : undefined,
      active: active ?? true,
    }));
