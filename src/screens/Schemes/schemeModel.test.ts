/*
 * Checks the functions that edit scheme blocks, without a store or a screen. Nodes are written as
 * the exchange keeps them, completed and turned into blocks by one helper, then edited and
 * compared. Comparisons mostly go by days, steps or object identity, because block and step ids
 * needn't be predictable.
 */
import { expect, it } from 'vitest';
import { EIVRSchemeAction, EIVRSchemeTarget, type IVRNode } from '@/server/operations/models';
import { completeScheme } from '@/store/IVR/schemeBlocks';
import { ETimetableDays } from '@/texts/enumIndex';
import { addSchedule, changeItems, makeItem, makeNewBlocks, markIncomplete, toBlocks } from './schemeModel';

const { play, dial } = EIVRSchemeAction;
/**
 * Complete, since it has a voice_id; tests that need an incomplete step take its attributes away.
 */
const greeting: IVRNode = { type: 'ACTION', action: play, attributes: { voice_id: 1, disable: false } };
const workdays = { rules: [{ day: 'WORK', from: '09:00:00', to: '18:00' }] };
const block = (items: IVRNode[] | null, schedule: IVRNode['schedule'] = null): IVRNode => ({
  type: 'PROCEDURE',
  schedule,
  items,
});
/**
 * The map's keys are the positions in the completed list, and toBlocks reads its values in that
 * order.
 */
const load = (...blocks: IVRNode[]) => toBlocks(new Map(completeScheme(blocks).entries()));
/**
 * Only the first rule's day is looked at; a block without rules gives undefined.
 */
const kinds = (blocks: ReturnType<typeof load>) => blocks.map(({ schedule }) => schedule.rules[0]?.day);

it('ends with exactly one block for any other time', () => {
  expect(kinds(load())).toEqual(['another']);
  expect(kinds(load(block([greeting], workdays)))).toEqual(['WORK', 'another']);
  expect(kinds(load(block([greeting], workdays), block([greeting])))).toEqual(['WORK', 'another']);

  const blocks = load(block([greeting]));
  const mondays = { day: ETimetableDays.mon, from: '09:00:00', to: '10:00:00' };
  // The only block is also the last one, so giving it Mondays makes addSchedule append a block for
  // the rest with the same steps.
  const split = addSchedule(blocks, blocks[0].id, { rules: [mondays] });
  expect(kinds(split)).toEqual(['MON', 'another']);
  // On all other days the callers go on hearing what they heard until then.
  expect(split.map(({ items }) => items.map(({ properties }) => properties))).toEqual([
    [greeting],
    [greeting],
  ]);

  // Mondays beside any other time would be shown and never saved.
  const both = { rules: [...blocks[0].schedule.rules, mondays] };
  // One rule for any other time is enough, wherever it stands in the list: the whole timetable
  // falls back to the initial one and Monday is dropped.
  expect(addSchedule(blocks, blocks[0].id, both)[0].schedule).toEqual(blocks[0].schedule);
});

it('lets a block go with its timetable, but the last one takes the calls of any other time again', () => {
  const blocks = load(block([greeting], workdays), block([greeting]));
  const nothing = { rules: [] };
  // The first block may go because the other one has a step and still takes calls.
  expect(kinds(addSchedule(blocks, blocks[0].id, nothing))).toEqual(['another']);
  // The last block is never removed. Its empty timetable turns into any other time, which it had
  // already, so nothing differs.
  expect(addSchedule(blocks, blocks[1].id, nothing)).toEqual(blocks);

  // Without the only one that does something every caller would be hung up on. One that never applies does nothing.
  const single = load(block([greeting], nothing), block([greeting], workdays));
  // The block that never applies stays in front and is skipped here. The workday block then
  // replaces the empty last one and takes over its time, which leaves no others.
  const [, { schedule, items }, ...others] = addSchedule(single, single[1].id, nothing);
  expect([schedule, items, others]).toEqual([blocks[1].schedule, single[1].items, []]);
});

it('asks for what is missing, but not for what the exchange has so already', () => {
  const blocks = load(block([{ ...greeting, attributes: null }]));
  // The step lacks its attributes, but its properties are the very object found in the stored
  // blocks, so it passes and the same array comes back.
  expect(markIncomplete(blocks, blocks)).toBe(blocks);
  // The new step isn't among the stored ones, so it alone is marked.
  const added = changeItems(blocks, blocks[0].id, (items) => [...items, makeItem({ action: play })]);
  const marks = markIncomplete(added, blocks).flatMap(({ items }) => items.map(({ isError }) => isError));
  expect(marks).toEqual([undefined, true]);

  const marked = markIncomplete(makeNewBlocks()).flatMap(({ items }) => items);
  // A new scheme has three steps in one block and two in the other, each with an action alone.
  expect(marked.map(({ isError }) => isError)).toEqual([true, true, true, true, true]);
  const toGroup = { action: dial, attributes: { target: EIVRSchemeTarget.acd, fwd_target_id: 7 } };
  const whole = load(block([greeting, toGroup as IVRNode]));
  // Identity matters here: the form takes the same array as the sign that the scheme can be sent.
  expect(markIncomplete(whole)).toBe(whole);
});
