/*
 * Checks the contract rules together on one nested account. Each case lays its changes over a
 * valid answer, then expects either no error or one that carries the exact path of the wrong
 * value.
 */
import { expect, test } from 'vitest';
import { boolean, contract, list, number, record, required, text } from './contract';

const account = contract({
  name: required(text),
  balance: required(number),
  comment: text,
  details: list(text),
  isActive: boolean,
  owner: record({ id: required(text) }),
  products: required(list(record({ id: required(text) }), { min: 1 })),
});

/**
 * Zero must count as a given balance, and a numeric id must do as text. Changes replace whole
 * top-level fields, so a case that gives products gives the complete list.
 */
const answer = { name: 'ООО', balance: 0, owner: { id: '1' }, products: [{ id: 7 }] };

test.each([
  ['what is not listed, and what converts cleanly', { extra: 1, balance: '-1.5', name: 5, isActive: 'true' }],
  ['null for what may be missing', { comment: null, isActive: null, details: null }],
])('lets pass %s', (_case, changes) => {
  expect(account.validate({ ...answer, ...changes })).toBeUndefined();
});

// A missing owner is reported as owner.id, because record looks inside an empty one; missing
// products stop at required.
test.each([
  ['name', { name: '' }],
  ['balance', { balance: null }],
  ['balance', { balance: ' ' }],
  ['comment', { comment: {} }],
  ['isActive', { isActive: 'yes' }],
  ['owner.id', { owner: undefined }],
  ['owner.id', { owner: null }],
  ['products', { products: [] }],
  ['products', { products: undefined }],
  ['products', { products: null }],
  ['products[1].id', { products: [{ id: 7 }, {}] }],
])('refuses a wrong %s by its name', (path, changes) => {
  expect(account.validate({ ...answer, ...changes })).toEqual({
    path,
    message: expect.stringContaining(path),
  });
});
