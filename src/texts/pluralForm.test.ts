/*
 * Checks which form of one word each count takes, with a negative count and fractions among them.
 */
import { expect, test } from 'vitest';
import { getPluralForm } from './pluralForm';

test.each([
  ['минута', [1, 21, 101, -1]],
  ['минуты', [2, 4, 34, 102, 2.5]],
  ['минут', [0, 5, 11, 12, 14, 19, 20, 25, 111, 112, 1.5]],
])('%s', (form, counts) => {
  for (const count of counts)
    expect([count, getPluralForm(count, 'минута', 'минуты', 'минут')]).toEqual([count, form]);
});
