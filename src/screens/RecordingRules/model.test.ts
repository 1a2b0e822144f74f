/*
 * Checks the pure helpers for directions and for merging rule lists, without rendering anything.
 */
import { describe, expect, it } from 'vitest';
import type { CallRecRule } from '@/server/operations/models';
import {
  type Direction,
  everyDirection,
  fromFlags,
  getRecordDirectionsValue,
  toggleDirection,
} from './directions';
import { updateRules } from './rules';

describe('a tap on a direction', () => {
  // Each row is the list before, the tap and the resulting text. The fifth shows that a partial
  // choice keeps the order of taps.
  it.each<[Direction[], Direction | 'all', string]>([
    [[...everyDirection], 'all', ''],
    [['internal'], 'all', 'Все'],
    [['incoming', 'outgoing'], 'internal', 'Все'],
    [[...everyDirection], 'outgoing', 'Входящие, Внутренние'],
    [['internal'], 'incoming', 'Внутренние, Входящие'],
    [['incoming'], 'incoming', ''],
  ])('%j, %s → %s', (chosen, tapped, text) =>
    expect(getRecordDirectionsValue(toggleDirection(chosen, tapped))).toBe(text),
  );

  it('starts from what the server records', () => {
    expect(fromFlags({ incoming: true, outgoing: true, internal: false })).toEqual(['incoming', 'outgoing']);
  });
});

it('keeps the places of rules, puts new ones first, and never shows one twice', () => {
  const rule = (id: number, desc = '') => ({ id, desc }) as CallRecRule;
  // Nothing is shown yet, so all three count as new and keep the order they were read in.
  const shown = updateRules([], [rule(1), rule(2), rule(3)]);
  // Rule 4 is new and goes first, 1 and 3 keep their places, 3 takes its new content, and 2 is
  // dropped.
  const updated = updateRules(shown, [rule(3, 'changed'), rule(1), rule(4)]);
  expect(updated).toEqual([rule(4), rule(1), rule(3, 'changed')]);
});
