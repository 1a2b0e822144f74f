import type { RadioItemId } from '../VeltoRadio';

/** What is chosen in a list. Each row asks for itself: among thousands only those that change are drawn anew. */
export function createSelection(selected: readonly RadioItemId[]) {
  let ids: ReadonlySet<RadioItemId> = new Set(selected);
  const rows = new Set<() => void>();
  return {
    has: (id: RadioItemId) => ids.has(id),
    change(chosen: readonly RadioItemId[]) {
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
