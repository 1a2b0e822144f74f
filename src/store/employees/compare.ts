import { compareNameList } from '@/server/operations/numberSorting';

interface Named {
  id?: string;
  name?: string | null;
}

/** By name, whatever the letters' case; the pinned records go last. */
export const compareByName =
  (pinnedIds: readonly string[] = []) =>
  (a: Named, b: Named): number => {
    const isPinned = ({ id }: Named) => id !== undefined && pinnedIds.includes(id);
    return Number(isPinned(a)) - Number(isPinned(b)) || compareNameList(a, b);
  };

/** The chosen ones first. */
export const compareByStatus =
  () =>
  (a: { isSelected?: boolean }, b: { isSelected?: boolean }): number =>
    Number(Boolean(b.isSelected)) - Number(Boolean(a.isSelected));
