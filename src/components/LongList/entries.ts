import { useMemo, useState } from 'react';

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
  isLast: boolean;
}

interface Source<T> {
  items?: readonly T[] | null;
  sections?: readonly ListSection<T>[] | null;
  getKey: (item: T) => string | number;
  rowHeight?: number | ((item: T) => number);
}

const TITLE_HEIGHT = 40;

/** A section with its lines; what the next page leaves as it is needs no work then. */
interface Block<T> {
  section: ListSection<T>;
  offset: number;
  scale: number;
  entries: Entry<T>[];
  keys: Set<string>;
  end: number;
}

const continues = <T>(data: readonly T[], earlier: readonly T[]) =>
  data === earlier || (data.length >= earlier.length && earlier.every((item, index) => item === data[index]));

function makeBlock<T>(
  section: ListSection<T>,
  { getKey, rowHeight = 64 }: Source<T>,
  { offset, scale }: Pick<Block<T>, 'offset' | 'scale'>,
  earlier?: Block<T>,
): Block<T> {
  const { data, ...head } = section;
  const { title = '' } = head;
  const isKept =
    earlier?.offset === offset &&
    earlier.scale === scale &&
    earlier.section.title === section.title &&
    earlier.section.data.length > 0 &&
    continues(data, earlier.section.data);
  const isSameHead =
    isKept && earlier.section.count === section.count && earlier.section.detail === section.detail;
  if (isSameHead && earlier.section.data.length === data.length) return earlier;

  const entries = isKept ? earlier.entries.slice() : [];
  const keys = isKept ? earlier.keys : new Set<string>();
  let end = isKept ? earlier.end : offset;
  const add = (height: number, entry: Pick<Entry<T>, 'key' | 'section' | 'item'>) => {
    // A call that comes between two pages shows the last one of the first page again on the second.
    if (keys.has(entry.key)) return;
    keys.add(entry.key);
    const scaled = Math.ceil(height * scale);
    entries.push({ ...entry, height: scaled, offset: end, isLast: false });
    end += scaled;
  };

  if (!isKept && title) add(TITLE_HEIGHT, { key: title, section: head });
  if (isKept) {
    if (title) entries[0] = { ...entries[0], section: head };
    entries.push({ ...(entries.pop() as Entry<T>), isLast: false });
  }
  for (const item of isKept ? data.slice(earlier.section.data.length) : data) {
    const height = typeof rowHeight === 'number' ? rowHeight : rowHeight(item);
    add(height, { key: title ? `${title}\n${getKey(item)}` : String(getKey(item)), item });
  }
  entries[entries.length - 1].isLast = true;
  return { section, offset, scale, entries, keys, end };
}

/** Gives the function that lays a list out; it goes on where the list before ended. */
export function createLayout<T>() {
  let blocks: Block<T>[] = [];
  return (source: Source<T>, fontScale: number): Entry<T>[] => {
    const sections = source.sections ?? [{ data: source.items ?? [] }];
    const next: Block<T>[] = [];
    // A row keeps its room around smaller texts.
    const scale = Math.max(fontScale, 1);
    for (const section of sections.filter(({ data }) => data.length > 0)) {
      const offset = next.at(-1)?.end ?? 0;
      next.push(makeBlock(section, source, { offset, scale }, blocks[next.length]));
    }
    blocks = next;
    return ([] as Entry<T>[]).concat(...next.map(({ entries }) => entries));
  };
}

/** Sections and rows in one flat list, with the place of each. */
export function useEntries<T>(source: Source<T>, fontScale: number) {
  const [layOut] = useState(createLayout<T>);
  // biome-ignore lint/correctness/useExhaustiveDependencies: key and height belong to the item, whoever tells them
  return useMemo(() => layOut(source, fontScale), [source.items, source.sections, fontScale]);
}
