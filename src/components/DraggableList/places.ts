export interface Sizes {
  /** Of the rows, in the order of the list. */
  heights: number[];
  /** Above each place, whichever row stands there: a gap, a caption. */
  leads: number[];
}

export function moveItem<T>(items: readonly T[], from: number, to: number): T[] {
  const moved = [...items];
  moved.splice(to, 0, ...moved.splice(from, 1));
  return moved;
}

/** Where each row begins once the one at `from` stands at `to`, in the order of the list before. */
export function getTops({ heights, leads }: Sizes, from: number, to: number): number[] {
  const tops: number[] = [];
  let end = 0;
  moveItem([...heights.keys()], from, to).forEach((index, place) => {
    tops[index] = end + leads[place];
    end = tops[index] + heights[index];
  });
  return tops;
}

/** The place nearest to where the dragged row is now. */
export function getTarget(sizes: Sizes, from: number, way: number): number {
  const top = getTops(sizes, from, from)[from] + way;
  const distances = sizes.heights.map((_height, to) => Math.abs(getTops(sizes, from, to)[from] - top));
  return distances.indexOf(Math.min(...distances));
}
