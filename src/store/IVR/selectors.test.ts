/*
 * Checks when `getSchemaMap` adds an empty block behind the stored ones, and that its keys are
 * positions.
 */
import { expect, it } from 'vitest';
import type { IVRNode } from '@/server/operations/models';
import { stateWith } from '@/testing/stateWith';
import { getSchemaMap } from '../selectorIndex';

const hours = { rules: [{ day: 'WORK', from: '09:00:00', to: '18:00:00' }] };

// `{ from: null }` is an object but sets no time, so that block already covers the remaining hours
// and nothing is added.
it.each<[string, IVRNode[], boolean]>([
  ['none', [], true],
  ['the last for certain hours', [{ type: 'PROCEDURE', schedule: hours }], true],
  ['the last for any other time', [{ type: 'PROCEDURE', schedule: { from: null } }], false],
])('puts an empty block behind the blocks of a scheme, %s: %s', (_, blocks, isAdded) => {
  // One block with hours must give keys 0 and 1, the second holding this block.
  const added = { type: 'PROCEDURE', items: null, schedule: null };
  const map = getSchemaMap(stateWith({ IVRSchemeData: blocks }));
  expect([...map]).toEqual([...(isAdded ? [...blocks, added] : blocks).entries()]);
});
