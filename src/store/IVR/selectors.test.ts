import { expect, it } from 'vitest';
import type { IVRNode } from '@/server/operations/models';
import { stateWith } from '@/testing/stateWith';
import { getSchemaMap } from '../selectorIndex';

it.each<[string, IVRNode[] | undefined]>([
  ['the blocks of a scheme', [{ type: 'PROCEDURE', items: [] }, { type: 'PROCEDURE' }]],
  ['nothing while no scheme is loaded', undefined],
])('puts an empty block behind %s', (_, blocks = []) => {
  const map = getSchemaMap(stateWith({ IVRSchemeData: blocks }));

  expect([...map.keys()]).toEqual([...blocks.keys(), blocks.length]);
  expect([...map.values()]).toEqual([...blocks, { type: 'PROCEDURE', items: null, schedule: null }]);
});
