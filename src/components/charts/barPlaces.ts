/** Bars are this wide whatever room a column has. */
export const BAR_WIDTH = 28;
/** Between a bar and its tooltip. */
const GAP = 7;
const WEEK = 7;

interface TooltipPlace {
  index: number;
  count: number;
  pitch: number;
  /** Of all columns. */
  width: number;
  /** Of the tooltip. */
  own: number;
}

/** The tooltip stands to the right of its bar, of the last ones to the left, and never beyond the chart. */
export function getTooltipLeft({ index, count, pitch, width, own }: TooltipPlace) {
  const middle = (index + 0.5) * pitch;
  const isRight = index < count - (count > WEEK ? 3 : 4);
  const left = isRight ? middle + BAR_WIDTH / 2 + GAP : middle - BAR_WIDTH / 2 - GAP - own;
  return Math.max(0, Math.min(left, width - own));
}

/** Between the stacked parts. */
const PART_GAP = 2;
/** A single call beside hundreds must be seen too. */
const SMALLEST_PART = 3;

/** How high each part of a bar is drawn when `maximum` fills the room. */
export function getPartHeights(values: number[], maximum: number, room: number) {
  const gaps = Math.max(values.filter((value) => value > 0).length - 1, 0) * PART_GAP;
  return values.map((value) => (value > 0 ? Math.max((value / maximum) * (room - gaps), SMALLEST_PART) : 0));
}
