/** Megabytes: less than the smallest order adds, and more than rounding does. */
const NOTABLE = 500;

/** Whether nobody has bought room in the cloud between two readings of all there is. Unknown room says nothing. */
export const isSameSpace = (one?: number, other?: number) =>
  one !== undefined && other !== undefined && Math.abs(one - other) < NOTABLE;
