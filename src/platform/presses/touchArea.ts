/** Spread over a control that is drawn smaller than a finger: `slop` points around it take its presses too. */
export const touchArea = (slop: number): object => ({ hitSlop: slop });
