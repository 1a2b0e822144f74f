import type { GroupMember } from '@/server/operations/models';
import type { GroupMemberEntry } from '@/store/selectorIndex';
import { EDialAlgorithms } from '@/texts/enums/dialAlgorithms';

const { serial_by_priority, parallel_by_priority } = EDialAlgorithms;
const LEVELS = 10;

/** Stands above the members of a priority from the second on. */
export interface PriorityDelimiter {
  id: number;
  isDelimiter: true;
}
export type OrderRow = GroupMemberEntry | PriorityDelimiter;

export const isDelimiter = (row?: OrderRow): row is PriorityDelimiter => Boolean(row && 'isDelimiter' in row);
const isMember = (row: OrderRow): row is GroupMemberEntry => !isDelimiter(row);

export const canReorder = (algorithm?: string | null) =>
  algorithm === serial_by_priority || algorithm === parallel_by_priority;

/** Whoever has no priority of the ten is shown at the nearest. */
const getLevel = ({ priority }: GroupMember) =>
  Math.min(Math.max(Math.round(Number(priority)) || 1, 1), LEVELS);

const compareOrder = (a: GroupMember, b: GroupMember) => Number(a.order) - Number(b.order);

/** The members of each priority under its heading, also where nobody has it. */
function getResorted(members: readonly GroupMemberEntry[]): OrderRow[] {
  if (members.length === 0) return [];
  const sorted = [...members].sort(compareOrder);
  return Array.from({ length: LEVELS }, (_, index) => index + 1).flatMap((level) => [
    ...(level > 1 ? [{ id: level, isDelimiter: true } as const] : []),
    ...sorted.filter((member) => getLevel(member) === level),
  ]);
}

export function toRows(members: readonly GroupMemberEntry[], algorithm?: string | null): OrderRow[] {
  if (algorithm === parallel_by_priority) return getResorted(members);
  return algorithm === serial_by_priority ? [...members].sort(compareOrder) : [...members];
}

/** The rows after one was dropped: it takes the priority that it lies under, or all are counted anew. */
export function dropRow(rows: readonly OrderRow[], to: number, algorithm?: string | null): OrderRow[] {
  if (algorithm === serial_by_priority) {
    return rows.map((row, index) => (isMember(row) ? { ...row, order: index + 1 } : row));
  }
  const above = rows.slice(0, to).findLast(isDelimiter);
  return rows.map((row, index) =>
    index === to && isMember(row) ? { ...row, priority: above?.id ?? 1 } : row,
  );
}

/** The moved rows with what the members are called by now: a card opened from here can rename them. */
export function renewRows(rows: readonly OrderRow[], members: readonly GroupMemberEntry[]): OrderRow[] {
  const current = new Map(members.map((member) => [member.id, member]));
  return rows.map((row) =>
    isMember(row) ? { ...row, ...current.get(row.id), order: row.order, priority: row.priority } : row,
  );
}

/** Gives the stored members the places of the rows. Who has joined or left meanwhile stays as he is. */
export function takeOrder(
  stored: readonly GroupMember[],
  rows: readonly OrderRow[],
  algorithm?: string | null,
): GroupMember[] {
  const placed = new Map(
    rows
      .filter(isMember)
      .map(({ id, order, priority }, index) => [
        id,
        { order: algorithm === parallel_by_priority ? index + 1 : order, priority },
      ]),
  );
  return stored.map((member) => ({ ...member, ...placed.get(member.id) })).sort(compareOrder);
}
