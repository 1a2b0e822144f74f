/*
 * Checks how values are shared out around the ring and that the curve stays between its points.
 */
import { expect, it } from 'vitest';
import { getArcs, getCurve } from './geometry';

// Of a sum of 4, the 3 goes first and takes 0 to 1.5; the 1 follows up to 2, and the zero is left
// empty at 2.
it('starts the ring with the largest value and gives none of it to zeros', () => {
  const turns = getArcs([1, 0, 3]).map(({ start, end }) => [start / Math.PI, end / Math.PI]);
  expect(turns).toEqual([
    [1.5, 2],
    [2, 2],
    [0, 1.5],
  ]);
});

it('draws a smooth line that never leaves the heights of its neighbouring points', () => {
  const heights = [5, 5, 0, 0, 9, 8, 1, 1];
  const curves = getCurve(heights, 10).split('C').slice(1);
  expect(curves).toHaveLength(heights.length - 1);
  curves.forEach((curve, index) => {
    // A cubic piece lists two control points and its end; the x of both controls is skipped.
    const [, leaving, , arriving, x, height] = curve.split(' ').map(Number);
    expect([x, height]).toEqual([(index + 1) * 10, heights[index + 1]]);
    const [low, high] = [heights[index], height].sort((left, right) => left - right);
    for (const control of [leaving, arriving]) {
      expect(control).toBeGreaterThanOrEqual(low);
      expect(control).toBeLessThanOrEqual(high);
    }
  });
});
