export interface Arc {
  /** In radians, clockwise from the top. */
  start: number;
  end: number;
}

const TURN = 2 * Math.PI;

/** Shares a full turn out among the values, the largest first. The answer keeps the order of the values. */
export function getArcs(values: number[]): Arc[] {
  const sum = values.reduce((total, value) => total + value, 0);
  const arcs: Arc[] = values.map(() => ({ start: 0, end: 0 }));
  let end = 0;
  values
    .map((value, index) => ({ value, index }))
    .sort((left, right) => right.value - left.value)
    .forEach(({ value, index }) => {
      const start = end;
      end += sum ? (value / sum) * TURN : 0;
      arcs[index] = { start, end };
    });
  return arcs;
}

/** The line of an arc around the middle of a square. */
export function getArcPath({ start, end }: Arc, middle: number, radius: number): string {
  const point = (angle: number) =>
    `${middle + radius * Math.sin(angle)} ${middle - radius * Math.cos(angle)}`;
  return `M${point(start)}A${radius} ${radius} 0 ${end - start > Math.PI ? 1 : 0} 1 ${point(end)}`;
}

/**
 * A smooth line through points that stand `step` apart, level at both ends. Between two points it never leaves
 * their heights: it shows no value that isn't there.
 */
export function getCurve(heights: number[], step: number): string {
  const slopes = heights.slice(1).map((height, index) => (height - heights[index]) / step);
  const tangents = heights.map((_height, index) => {
    const [before = 0, after = 0] = [slopes[index - 1], slopes[index]];
    if (before * after <= 0) return 0;
    const steepest = 2 * Math.min(Math.abs(before), Math.abs(after));
    return Math.sign(after) * Math.min(steepest, Math.abs(before + after) / 2);
  });
  const third = step / 3;
  return heights.slice(1).reduce((path, height, index) => {
    const [x, end] = [index * step, (index + 1) * step];
    const leaving = heights[index] + tangents[index] * third;
    const arriving = height - tangents[index + 1] * third;
    return `${path}C${x + third} ${leaving} ${end - third} ${arriving} ${end} ${height}`;
  }, `M0 ${heights[0]}`);
}
