/*
 * Checks the melody selectors on a state with the melodies of two products, 7 and 8, so that a
 * melody taken from the wrong one would show.
 */
import { expect, it } from 'vitest';
import type { Melody, Product } from '@/server/operations/models';
import { stateWith } from '@/testing/stateWith';
import { getMelodiesList, getMelody } from '../selectorIndex';

const melody = (id: string, name: string, is_system = false): Melody => ({ id, name, is_system });
/**
 * 'A' and 'a' are equal once lowercased, so they keep their stored order and 'b' follows: 2, 3, 1.
 * Product 9 is left out on purpose of the case before loading.
 */
const melodies = {
  7: [melody('1', 'b'), melody('2', 'A'), melody('3', 'a'), melody('4', 'Марш', true)],
  8: [melody('5', 'Чужая')],
};

/**
 * Without an id the state has no product at all, which differs from a product without melodies.
 */
const stateOf = (id?: string) => {
  const { product } = stateWith({});
  return stateWith({ melodies }, { product: { ...product, product: id ? ({ id } as Product) : null } });
};

it.each([
  ['added and built-in melodies by name', '7', false, { default: [], added: ['2', '3', '1'], system: ['4'] }],
  [
    'the choice of none first when asked',
    '8',
    true,
    { zeroValue: [null], default: [], added: ['5'], system: [] },
  ],
  ['empty sections before the melodies are loaded', '9', false, { default: [], added: [], system: [] }],
  ['nothing without a product', undefined, true, {}],
])('shows %s', (_, productId, withZeroValue, expected) => {
  const sections = getMelodiesList(stateOf(productId), withZeroValue);

  // Compared as ordered pairs, not as an object, so the order of the sections is checked too.
  expect(sections.map(({ type, data }) => [type, data.map(({ id }) => id)])).toEqual(
    Object.entries(expected),
  );
});

it("knows the chosen product's melodies alone", () => {
  expect(getMelody(stateOf('7'), '4')?.name).toBe('Марш');
  expect(getMelody(stateOf('7'), '5')).toBeUndefined();
});
