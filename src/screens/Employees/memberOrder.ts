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

/** The members after one was dropped at a place: he takes the priority that he lies under, and all are counted anew. */
export function dropMember(rows: readonly OrderRow[], to: number): GroupMemberEntry[] {
  const hasLevels = rows.some(isDelimiter);
  const priority = rows.slice(0, to).findLast(isDelimiter)?.id ?? 1;
  return rows
    .map((row, index) => (hasLevels && index === to ? { ...row, priority } : row))
    .filter(isMember)
    .map((member, index) => ({ ...member, order: index + 1 }));
}
