import { useMemo } from 'react';

export interface ListSection<T> {
  /** Also tells the sections apart. Without one the rows stand alone. */
  title?: string;
  count?: number;
  /** Stands at the right: a duration, a sum. */
  detail?: string;
  data: readonly T[];
}

/** One line of the list: a section's title or a row. */
export interface Entry<T> {
  key: string;
  height: number;
  offset: number;
  section?: Omit<ListSection<T>, 'data'>;
  item?: T;
  isLast?: boolean;
}

interface Source<T> {
  items?: readonly T[] | null;
  sections?: readonly ListSection<T>[] | null;
  getKey: (item: T) => string | number;
  rowHeight?: number | ((item: T) => number);
}

const TITLE_HEIGHT = 40;

export function toEntries<T>({ items, sections, getKey, rowHeight = 64 }: Source<T>, fontScale: number) {
  const entries: Entry<T>[] = [];
  const keys = new Set<string>();
  let offset = 0;
  // A row keeps its room around smaller texts.
  const scale = Math.max(fontScale, 1);
  const add = (height: number, entry: Pick<Entry<T>, 'key' | 'section' | 'item'>) => {
    // A call that comes between two pages shows the last one of the first page again on the second.
    if (keys.has(entry.key)) return;
    keys.add(entry.key);
    const scaled = Math.ceil(height * scale);
    entries.push({ ...entry, height: scaled, offset });
    offset += scaled;
  };
  for (const { data, ...section } of sections ?? [{ data: items ?? [] }]) {
    if (data.length === 0) continue;
    const { title = '' } = section;
    if (title) add(TITLE_HEIGHT, { key: title, section });
    for (const item of data) {
      const height = typeof rowHeight === 'number' ? rowHeight : rowHeight(item);
      add(height, { key: title ? `${title}\n${getKey(item)}` : String(getKey(item)), item });
    }
    entries[entries.length - 1].isLast = true;
  }
  return entries;
}

/** Sections and rows in one flat list, with the place of each. */
export const useEntries = <T>(source: Source<T>, fontScale: number) =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: key and height belong to the item, whoever tells them
  useMemo(() => toEntries(source, fontScale), [source.items, source.sections, fontScale]);
