/**
 * Maps lists of which each mostly continues the one before. What begins like the last list keeps its outcome, so
 * a further page costs what the page costs, however long the list.
 */
export function createListMapper<T extends object, R>(mapItem: (item: T) => R) {
  let source: readonly T[] = [];
  let outcome: R[] = [];

  return (list: readonly T[]): R[] => {
    let same = 0;
    while (same < list.length && list[same] === source[same]) same++;
    if (same < list.length || same < source.length) {
      const kept = same < outcome.length ? outcome.slice(0, same) : outcome;
      outcome = kept.concat(list.slice(same).map((item) => mapItem(item)));
    }
    source = list;
    return outcome;
  };
}
