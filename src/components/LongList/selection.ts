import { useLayoutEffect, useState, useSyncExternalStore } from 'react';

type Id = string | number;

function createSelection(selected: readonly Id[]) {
  let ids: ReadonlySet<Id> = new Set(selected);
  const rows = new Set<() => void>();
  return {
    has: (id: Id) => ids.has(id),
    change(chosen: readonly Id[]) {
      ids = new Set(chosen);
      for (const follow of rows) follow();
    },
    subscribe(row: () => void) {
      rows.add(row);
      return () => rows.delete(row);
    },
  };
}
export type Selection = ReturnType<typeof createSelection>;

/** What is chosen in a `StillList`. Each row asks for itself: among thousands only those that change are drawn anew. */
export function useSelection(selected: readonly Id[]): Selection {
  const [selection] = useState(() => createSelection(selected));
  useLayoutEffect(() => selection.change(selected), [selection, selected]);
  return selection;
}

export function useIsSelected({ has, subscribe }: Selection, id: Id): boolean {
  const isSelected = () => has(id);
  return useSyncExternalStore(subscribe, isSelected, isSelected);
}
