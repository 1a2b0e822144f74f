import type { LineGroup, OutgoingNumber } from './models';

/** Orders by code units: "Ё" comes before "А". An absent key equals every other. */
export const compareBy =
  <T>(getKey: (item: T) => string | null | undefined) =>
  (a: T, b: T): -1 | 0 | 1 => {
    const [first, second] = [getKey(a), getKey(b)];
    if (typeof first !== 'string' || typeof second !== 'string' || first === second) {
      return 0;
    }
    return first < second ? -1 : 1;
  };

const compareLines = compareBy<OutgoingNumber>(({ number_title }) => number_title?.toLowerCase());
const compareGroups = compareBy<LineGroup>(({ region_name }) => region_name);

/** By number; the entries of the black list. */
export const compareBlackListNumbers = compareBy<{ number?: string | null }>(({ number }) =>
  number?.toUpperCase(),
);

export const compareNameList = compareBy<{ name?: string | null }>(({ name }) => name?.toUpperCase());

export const aniNumbersDataSort = <L extends OutgoingNumber>(lines: readonly L[]): L[] =>
  [...lines].sort(compareLines);

/** Orders the regions by name and the numbers of each, and numbers the regions anew. */
export const aniNumbersSort = <L extends OutgoingNumber>(groups: readonly LineGroup<L>[]): LineGroup<L>[] =>
  [...groups]
    .sort(compareGroups)
    .map((group, index) => ({ ...group, index, data: aniNumbersDataSort(group.data) }));
