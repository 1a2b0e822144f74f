/*
 * Checks how an edited scheme is laid over one that has changed on the server meanwhile. Each row
 * writes its schemes in a short notation, which `read` turns into nodes and `toSchemeBlocks` into
 * editor blocks. The merged blocks are then compared with the expected ones, ids aside.
 */
import { expect, it } from 'vitest';
import { RECORD_GONE } from '@/server/loaders';
import { EIVRSchemeAction, type IVRNode } from '@/server/operations/models';
import { layOverScheme } from './layOverScheme';
import { completeScheme, toSchemeBlocks } from './schemeBlocks';

/** "MON a b" is a block for Mondays with two steps; "* a" takes the calls of any other time. */
const read = (text: string): IVRNode[] =>
  text.split(', ').map((block) => {
    const [day, ...steps] = block.split(' ');
    return {
      type: 'PROCEDURE',
      schedule: day === '*' ? null : { rules: [{ day, from: '09:00:00', to: '18:00:00' }] },
      items: steps.map((email) => ({ type: 'ACTION', action: EIVRSchemeAction.fax, attributes: { email } })),
    };
  });

// The columns are title, scheme as opened, edits, scheme on the server now, and result, with null
// for an edit that must fail. Edits are grouped by the opened block's place: [] removes it, and a
// second text adds a block behind it.
it.each([
  ['both have changed a block', 'MON a, *', [['MON b'], ['*']], 'MON a, * c', 'MON b, * c'],
  [
    'a colleague has put one before',
    'MON a, * b',
    [['MON a'], ['* c']],
    'SUN, MON a, * b',
    'SUN, MON a, * c',
  ],
  [
    'a colleague has removed one',
    'MON a, TUE b, *',
    [['MON a'], ['TUE b'], ['* c']],
    'TUE b, *',
    'TUE b, * c',
  ],
  [
    'a colleague has removed the changed one',
    'MON a, TUE b, *',
    [['MON c'], ['TUE b'], ['*']],
    'TUE b, *',
    null,
  ],
  ['the user has removed one', 'MON a, TUE b, *', [[], ['TUE b'], ['*']], 'MON a, TUE c, *', 'TUE c, *'],
  ['an empty last one gets a day', 'MON a, *', [['MON a'], ['SUN', '*']], 'MON a, *', 'MON a, SUN, *'],
  ['an added last one gets a day', 'MON a', [['MON a'], ['SUN', '*']], 'MON a', 'MON a, SUN, *'],
  ['nobody fills the added last one', 'MON a', [['MON b'], ['*']], 'MON a', 'MON b'],
  ['an earlier try was saved', 'MON a, *', [['MON a'], ['SUN', '*']], 'MON a, SUN, *', 'MON a, SUN, *'],
])('%s', (_, before, edits, now, expected) => {
  // `completeScheme` puts an empty block behind "MON a", so that row opens with two blocks and
  // needs edits for both places.
  const opened = { name: '', data: toSchemeBlocks(completeScheme(read(before))) };
  // Each block as the user has left it, with what he has put behind it.
  const data = edits.flatMap((blocks, place) =>
    blocks.flatMap((block, index) => {
      // The first text of a place keeps the opened block's id, which marks it as an edit and not a
      // new block.
      const id = index ? 'added' : opened.data[place].id;
      return toSchemeBlocks(read(block)).map((edited) => ({ ...edited, id }));
    }),
  );
  // Wrapped in a function because `toThrow` has to make the call itself.
  const lay = () => layOverScheme(opened, { name: '', data }, { name: '', nodes: read(now) });
  if (expected === null) return expect(lay).toThrow(RECORD_GONE);
  const laid = lay();
  // Ids differ by origin: with SUN put before two known blocks, the merged ones are "new 0",
  // "stored 0", "stored 1", the expected ones "stored 0" to "stored 2".
  const withoutNames = (blocks: typeof data) => blocks.map(({ id, ...block }) => block);
  expect(withoutNames([...laid.data])).toEqual(withoutNames(toSchemeBlocks(read(expected))));
});
