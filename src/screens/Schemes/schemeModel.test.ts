import { expect, it } from 'vitest';
import { EIVRSchemeAction, EIVRSchemeTarget, type IVRNode } from '@/server/operations/models';
import { ETimetableDays } from '@/texts/enumIndex';
import {
  addSchedule,
  isHidden,
  isSchemeUnavailableToShow,
  makeNewBlocks,
  markIncomplete,
  toBlocks,
} from './schemeModel';

const { play, dial } = EIVRSchemeAction;
const greeting: IVRNode = { type: 'ACTION', action: play, attributes: { voice_id: 1, disable: false } };
const workdays = { rules: [{ day: 'WORK', from: '09:00:00', to: '18:00' }] };
const block = (items: IVRNode[] | null, schedule: IVRNode['schedule'] = null): IVRNode => ({
  type: 'PROCEDURE',
  schedule,
  items,
});
const nothingElse = block(null);
const load = (...blocks: IVRNode[]) => toBlocks(new Map([...blocks, nothingElse].entries()));

it.each<[string, boolean, IVRNode]>([
  ['a greeting', false, block([greeting])],
  ['nothing', false, block(null)],
  ['a condition that says nothing', false, block([{ ...greeting, condition: { type: null } }])],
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
  expect(isSchemeUnavailableToShow([block([greeting]), node])).toBe(isComplex);
});

it('ends with exactly one block for any other time', () => {
  const kinds = (blocks: ReturnType<typeof load>) => blocks.map(({ schedule }) => schedule.rules[0]?.day);
  expect(kinds(load())).toEqual(['another']);
  expect(kinds(load(block([greeting], workdays)))).toEqual(['WORK', 'another']);
  expect(kinds(load(block([greeting], workdays), block([greeting])))).toEqual(['WORK', 'another']);

  const blocks = load(block([greeting]));
  const mondays = { day: ETimetableDays.mon, from: '09:00:00', to: '10:00:00' };
  expect(kinds(addSchedule(blocks, blocks[0].id, { rules: [mondays] }))).toEqual(['MON', 'another']);

  // Mondays beside any other time would be shown and never saved.
  const both = { rules: [...blocks[0].schedule.rules, mondays] };
  expect(addSchedule(blocks, blocks[0].id, both)[0].schedule).toEqual(blocks[0].schedule);
});

it('asks for what is missing in the blocks that are shown, and in no others', () => {
  const [hidden, ...others] = load(block([{ ...greeting, attributes: null }], { rules: [] }));
  expect(isHidden(hidden)).toBe(true);
  expect(markIncomplete([hidden, ...others])).toEqual([hidden, ...others]);

  const marked = markIncomplete(makeNewBlocks()).flatMap(({ items }) => items);
  expect(marked.map(({ isError }) => isError)).toEqual([true, true, true, true, true]);
  const toGroup = { action: dial, attributes: { target: EIVRSchemeTarget.acd, fwd_target_id: 7 } };
  const [whole] = load(block([greeting, toGroup as IVRNode]));
  expect(markIncomplete([whole])[0]).toBe(whole);
});
