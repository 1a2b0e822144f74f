import { expect, it } from 'vitest';
import { getTarget, getTops } from './places';

// Two captions stand above the first two places; the second row is twice as high as the others.
const sizes = { heights: [50, 100, 50], leads: [20, 20, 8] };

it('lets the rows give way around captions that stay', () => {
  expect(getTops(sizes, 0, 0)).toEqual([20, 90, 198]);
  expect(getTops(sizes, 0, 1)).toEqual([140, 20, 198]);
  expect(getTops(sizes, 2, 0)).toEqual([90, 148, 20]);
});

it('takes the place that a dragged row is nearest to, also beyond the ends', () => {
  expect([-500, 0, 50, 70, 130, 160, 900].map((way) => getTarget(sizes, 0, way))).toEqual([
    0, 0, 0, 1, 1, 2, 2,
  ]);
});
