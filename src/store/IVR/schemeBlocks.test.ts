/*
 * Checks which stored schemes the editor must refuse to open. The cases start from a plain block
 * or greeting and alter it, so a refusal can be put down to that alteration.
 */
import { expect, it } from 'vitest';
import { EIVRSchemeAction, type IVRNode } from '@/server/operations/models';
import { isSchemeUnavailableToShow } from './schemeBlocks';

const { play, dial } = EIVRSchemeAction;
/**
 * `disable: false` is there on purpose: a switch that is off doesn't count as set, so this step
 * stays editable.
 */
const greeting: IVRNode = { type: 'ACTION', action: play, attributes: { voice_id: 1, disable: false } };
const workdays = { rules: [{ day: 'WORK', from: '09:00:00', to: '18:00' }] };
const block = (items: IVRNode[] | null): IVRNode => ({ type: 'PROCEDURE', schedule: null, items });

// The columns are title, whether the scheme is refused, and the block. `{ type: null }` passes as
// a condition because objects are searched for a value that is set.
it.each<[string, boolean, IVRNode]>([
  ['a greeting', false, block([greeting])],
  ['nothing', false, block(null)],
  ['a condition that says nothing', false, block([{ ...greeting, condition: { type: null } }])],
  ['a block that is switched off', true, { ...block([]), attributes: { disable: true } }],
  ['another kind of block', true, { ...block([]), type: 'ACTION' }],
  ['another kind of step', true, block([{ ...greeting, type: 'PROCEDURE' }])],
  ['an unknown action', true, block([{ ...greeting, action: 'menu' }])],
  [
    'an unknown target',
    true,
    block([{ ...greeting, action: dial, attributes: { target: 'queue' as never } }]),
  ],
  ['steps within a step', true, block([{ ...greeting, items: [greeting] }])],
  ['a condition', true, block([{ ...greeting, condition: { type: 'DTMF' } }])],
  ['hours of a single step', true, block([{ ...greeting, schedule: workdays }])],
  ['a spoken text', true, block([{ ...greeting, attributes: { text: 'Здравствуйте' } }])],
])('a scheme with %s is for the web cabinet alone: %s', (_, isComplex, node) => {
  // An editable block stands in front, so looking at the first block alone would miss the refused
  // ones.
  expect(isSchemeUnavailableToShow([block([greeting]), node])).toBe(isComplex);
});
