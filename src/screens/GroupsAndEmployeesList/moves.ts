import type { Group } from '@/server/operations/models';
import { changeMembers } from '@/store/employees/changeMembers';
import type { GroupListEntry, GroupMemberEntry } from '@/store/selectorIndex';
import { EDialAlgorithms, EEmptyGroup } from '@/texts/enums/dialAlgorithms';

/** Where a member stands, or would land: after `index` others of a block. */
export interface Spot {
  groupId: string;
  block: number;
  index: number;
}

/** Where a card lies in the list, and its rows in the card. A closed card has no blocks. */
export interface CardLayout {
  groupId: string;
  top: number;
  blocks: { top: number; height: number; rows: number[] }[];
}

const LEVELS = 10;

export const isByPriority = ({ dial_alg_group }: Pick<Group, 'dial_alg_group'>) =>
  dial_alg_group === EDialAlgorithms.parallel_by_priority;
export const isPseudoGroup = ({ id }: Pick<Group, 'id'>) => id === EEmptyGroup.emptyGroup || id === '-1';

const byOrder = (a: GroupMemberEntry, b: GroupMemberEntry) => Number(a.order) - Number(b.order);

/** The members as a card shows them: apart by priority only where the priority counts. */
export function getDrawnBlocks(group: GroupListEntry) {
  const sorted = [...group.blocks].sort((a, b) => a.id - b.id);
  const blocks =
    isByPriority(group) || sorted.length < 2
      ? sorted
      : [{ id: sorted[0].id, employees: sorted.flatMap(({ employees }) => employees) }];
  return blocks.map(({ id, employees }) => ({ id, employees: [...employees].sort(byOrder) }));
}

/**
 * Where the dragged row would land with its upper edge at `point`. `from` is where it was taken. Below the last
 * block begins the next priority, if the group has priorities.
 */
export function findSpot(
  cards: readonly CardLayout[],
  point: number,
  from: Spot,
  hasPriorities: (groupId: string) => boolean,
): Spot {
  const below = cards.findIndex(({ top }) => top >= point);
  const card = cards[Math.max((below < 0 ? cards.length : below) - 1, 0)];
  const { groupId, blocks } = card;
  const isAbove = ({ top, height }: CardLayout['blocks'][number]) => point > card.top + top + height;
  const passed = blocks.findIndex((block) => !isAbove(block));
  const next = passed < 0 ? blocks.length : passed;
  const block = hasPriorities(groupId) ? next : 0;

  const rows = blocks[block]?.rows ?? [];
  let end = card.top + (blocks[block]?.top ?? 0);
  let index = 0;
  while (index < rows.length && end < point) end += rows[index++];
  const isSource = groupId === from.groupId && block === from.block;
  return { groupId, block, index: isSource && index > from.index ? index - 1 : index };
}

interface Move {
  member: GroupMemberEntry;
  from: Spot;
  to: Spot;
  /** He also stays in the group that he was taken from. */
  stays?: boolean;
}

interface Moved {
  groups: Group[];
  /** The groups with other members than before. The one that he joins comes first: it may refuse him. */
  changed: string[];
  member: GroupMemberEntry;
}

function getPriority(target: GroupListEntry, { member, from, to }: Move) {
  const isSame = from.groupId === to.groupId;
  if (!isByPriority(target)) return isSame ? Number(member.priority) || 1 : 1;
  const blocks = getDrawnBlocks(target);
  // Who is alone at his priority would leave a gap behind.
  const isAlone = isSame && blocks[from.block]?.employees.length === 1;
  if (isAlone && to.block > from.block) return Number(member.priority);
  return Math.min(blocks[to.block]?.id ?? (blocks.at(-1)?.id ?? 0) + 1, LEVELS);
}

/** All groups after a member was dropped; nothing when that changes nothing. */
export function moveEmployee(groups: readonly GroupListEntry[], move: Move): Moved | undefined {
  const { member, from, to, stays = false } = move;
  const source = groups.find(({ id }) => id === from.groupId);
  const target = groups.find(({ id }) => id === to.groupId);
  if (!source || !target) return undefined;
  const isSame = source === target;
  const isMember = ({ id }: { id: string }) => id === member.id;
  if (!isSame && target.members?.some(isMember)) return undefined;
  if (isSame && from.block === to.block) {
    const isOrdered = source.dial_alg_group === EDialAlgorithms.serial_by_priority;
    if (!isOrdered || from.index === to.index) return undefined;
  }

  const { id, name, extension, active } = member;
  const moved: GroupMemberEntry = { id, name, extension, active, priority: getPriority(target, move) };
  const others = (target.members ?? []).filter((one) => !isMember(one)).sort(byOrder);
  const neighbours = (getDrawnBlocks(target)[to.block]?.employees ?? []).filter((one) => !isMember(one));
  const [before, after] = [neighbours[to.index - 1], neighbours[0]];
  const place = (one?: GroupMemberEntry) => others.findIndex((other) => other.id === one?.id);
  const at = before ? place(before) + 1 : after ? place(after) : others.length;
  const members = [...others.slice(0, at), moved, ...others.slice(at)].map((one, index) => ({
    ...one,
    order: index + 1,
  }));

  const real = groups.filter((group) => !isPseudoGroup(group));
  const leaves = isPseudoGroup(target) ? real.filter((group) => group.members?.some(isMember)) : [];
  if (!isSame && !stays && !isPseudoGroup(target) && !isPseudoGroup(source)) leaves.push(source);
  const withoutHim = leaves.reduce<Group[]>(
    (list, group) => changeMembers(list, group.id, (now) => now.filter((one) => !isMember(one))),
    real,
  );
  const changed = leaves.map((group) => group.id);
  return {
    groups: isPseudoGroup(target) ? withoutHim : changeMembers(withoutHim, target.id, () => members),
    changed: isPseudoGroup(target) ? changed : [target.id, ...changed],
    member: members[at],
  };
}
