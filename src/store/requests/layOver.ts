/**
 * Lays what a user has changed over what stands there now: (opened, edited, stored) → what to save. What he left alone
 * keeps what a colleague has made of it meanwhile.
 */
export type Part<T> = (opened: T, edited: T, stored: T) => T;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' &&
  value !== null &&
  !Array.isArray(value) &&
  !('valueOf' in value && isDate(value));

/** Dates compare by what they stand for, whichever library made them. */
const isDate = (value: object) => typeof value.valueOf() === 'number';

/** Whether two values say the same. What is missing says the same as nothing. */
export function isSame(one: unknown, other: unknown): boolean {
  if (Object.is(one, other) || (one ?? null) === (other ?? null)) return true;
  if (Array.isArray(one) && Array.isArray(other)) {
    return one.length === other.length && one.every((value, index) => isSame(value, other[index]));
  }
  if (isRecord(one) && isRecord(other)) {
    return [...new Set([...Object.keys(one), ...Object.keys(other)])].every((key) =>
      isSame(one[key], other[key]),
    );
  }
  return typeof one === 'object' && typeof other === 'object' && one?.valueOf() === other?.valueOf();
}

/** Taken as one: whoever has changed anything in it gets all of his. */
export const whole = <T>(opened: T, edited: T, stored: T): T => (isSame(opened, edited) ? stored : edited);

/** The fields in which the user has changed something: what a form's checks judge. */
export const changedFields = <T extends object>(opened: T, edited: T): (keyof T)[] =>
  (Object.keys({ ...opened, ...edited }) as (keyof T)[]).filter(
    (name) => !isSame(opened[name], edited[name]),
  );

/** A record whose fields are changed one by one. Those without a part of their own are taken as a whole. */
export const fields =
  <T extends object>(parts: { [Name in keyof T]?: Part<T[Name]> } = {}): Part<T> =>
  (opened, edited, stored) => {
    const laid = { ...stored };
    for (const name of changedFields(opened, edited)) {
      laid[name] = (parts[name] ?? whole)(opened[name], edited[name], stored[name]);
    }
    return laid;
  };

interface Entries<T> {
  /** Tells entries apart; nothing for one that the server doesn't know yet. */
  keyOf: (entry: T) => unknown;
  part?: Part<T>;
  /** Whether a stored entry is the new one that an earlier try has added already. */
  isTwin?: (added: T, stored: T) => boolean;
}

/** What stands only in the other list joins behind its neighbour there; what is last there is last here, too. */
function weave<T>(list: readonly T[], other: readonly T[]): T[] {
  const woven = [...list];
  const lastShared = other.findLastIndex((entry) => list.includes(entry));
  other.forEach((entry, index) => {
    if (woven.includes(entry)) return;
    const place = index > lastShared ? woven.length : woven.indexOf(other[index - 1]) + 1;
    woven.splice(place, 0, entry);
  });
  return woven;
}

/** A list whose entries come, go, change and move, each by itself. What a colleague has removed stays away. */
export const entries =
  <T extends object>({
    keyOf,
    part = fields() as Part<T>,
    isTwin = isSame,
  }: Entries<T>): Part<readonly T[]> =>
  (opened, edited, stored) => {
    const find = (list: readonly T[], entry: T) =>
      keyOf(entry) === undefined ? undefined : list.find((one) => keyOf(one) === keyOf(entry));
    const kept = stored
      .filter((entry) => !find(opened, entry) || find(edited, entry))
      .map((entry) => {
        const [before, after] = [find(opened, entry), find(edited, entry)];
        return before && after ? part(before, after, entry) : entry;
      });
    const byUser = edited.flatMap((entry) => {
      const laid = find(kept, entry);
      if (laid) return laid;
      if (find(opened, entry)) return [];
      const isNew = (one: T) => !find(opened, one);
      return stored.find((one) => isNew(one) && isTwin(entry, one)) ?? entry;
    });
    const keysOf = (list: readonly T[], others: readonly T[]) =>
      list.filter((entry) => find(others, entry)).map(keyOf);
    const isSorted = !isSame(keysOf(opened, edited), keysOf(edited, opened));
    return isSorted ? weave(byUser, kept) : weave(kept, byUser);
  };

/** Whether the user has changed an entry that somebody has deleted meanwhile: what he did there has no place any more. */
export const isChangeGone = <T extends object>(
  keyOf: Entries<T>['keyOf'],
  opened: readonly T[],
  edited: readonly T[],
  stored: readonly T[],
): boolean =>
  edited.some((entry) => {
    const find = (list: readonly T[]) => list.find((one) => keyOf(one) === keyOf(entry));
    const before = keyOf(entry) === undefined ? undefined : find(opened);
    return before && !isSame(before, entry) && !find(stored);
  });
