import type { LineGroup, OutgoingNumber } from './models';

/** The number itself stands for a missing title. */
export const withTitle = <L extends OutgoingNumber>(line: L): L =>
  !line.number_title?.trim() && line.number ? { ...line, number_title: line.number } : line;

/** Groups the numbers by a key, in the order in which the keys first occur. */
export const groupLines = <L extends OutgoingNumber>(
  lines: readonly L[],
  getKey: (line: L) => string,
): LineGroup<L>[] => {
  const groups = new Map<string, LineGroup<L>>();
  for (const line of lines) {
    const region_id = getKey(line);
    const group = groups.get(region_id);
    if (group) {
      group.data.push(line);
    } else {
      groups.set(region_id, {
        index: groups.size,
        region_id,
        region_name: line.region_name,
        data: [line],
      });
    }
  }
  return [...groups.values()];
};
