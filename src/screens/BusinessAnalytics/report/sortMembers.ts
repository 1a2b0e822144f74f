import type { QualityCallsMember } from '@/server/operations/models';
import { type qualitySeries, sum } from '../series';
import type { MemberSort } from './SortModal';

const compareNames = (one: string, other: string) => (one < other ? -1 : one > other ? 1 : 0);

/** By name, or by the calls of the series that are shown. Who is equal keeps the server's order. */
export function sortMembers(
  members: readonly QualityCallsMember[],
  sortBy: MemberSort,
  active: typeof qualitySeries,
): QualityCallsMember[] {
  const sorted = [...members];
  if (sortBy === 'name') {
    const toKey = ({ name }: QualityCallsMember) => (name ?? '').toLowerCase();
    return sorted.sort((one, other) => compareNames(toKey(one), toKey(other)));
  }
  const count = (member: QualityCallsMember) =>
    sum(active.map(({ graph_title }) => Number(member[graph_title] ?? 0)));
  // The labels say the order, the names of the keys don't.
  const direction = sortBy === 'minCall' ? -1 : 1;
  return sorted.sort((one, other) => direction * (count(one) - count(other)));
}
