/*
 * Checks the rules for moving members between and within groups, without drawing anything. Groups
 * are built from short texts, one move is made on them, and the changed groups are written back
 * into the same short form to be compared. The same `groups` serve each case, so `moveEmployee`
 * must not change what it is given. A separate case feeds made-up card positions to `findSpot`.
 */
import { expect, it } from 'vitest';
import { changeMembers } from '@/store/employees/changeMembers';
import type { GroupListEntry } from '@/store/selectorIndex';
import { EDialAlgorithms, EEmptyGroup } from '@/texts/enums/dialAlgorithms';
import { type CardLayout, findSpot, moveEmployee, type Spot } from './moves';

const { serial_by_priority, parallel_by_priority, random } = EDialAlgorithms;

/** Members are written as "A1 B1 C2": a name with its priority, in the order of calling. */
function group(id: string, dial_alg_group: EDialAlgorithms | undefined, text: string): GroupListEntry {
  const members = text.split(' ').map(([name, priority], index) => ({
    id: name,
    name,
    priority: Number(priority),
    order: index + 1,
  }));
  // The blocks start out empty and the members come in through the callback, so the blocks that
  // `moveEmployee` reads have to come from `changeMembers`.
  return changeMembers([{ id, name: id, dial_alg_group, blocks: [] }], id, () => members)[0];
}

const groups = [
  group('serial', serial_by_priority, 'A1 B1 C1 D1 E1'),
  group('levels', parallel_by_priority, 'A1 F1 C2 D2 G3'),
  group('random', random, 'A1 H1'),
  group('gap', parallel_by_priority, 'K1 L1 M3'),
  group(EEmptyGroup.emptyGroup, undefined, 'X1 Y1'),
];

const spot = (groupId: string, block: number, index: number): Spot => ({ groupId, block, index });

/** Each changed group as it is written above. */
function move(name: string, from: Spot, to: Spot, stays = false) {
  // A name that is not in the group of `from` gives undefined, just like a move that changes
  // nothing. A case that expects undefined therefore needs a name that exists there.
  const member = groups.find(({ id }) => id === from.groupId)?.members?.find(({ id }) => id === name);
  const moved = member && moveEmployee(groups, { member, from, to, stays });
  if (!moved) return undefined;
  // The pseudo group is only a place to drag from or to and must not get into the result.
  expect(moved.groups.some(({ id }) => id === EEmptyGroup.emptyGroup)).toBe(false);
  const write = (id: string) =>
    moved.groups
      .find((one) => one.id === id)
      ?.members?.map((one) => `${one.name}${one.priority}`)
      .join(' ');
  return Object.fromEntries(moved.changed.map((id) => [id, write(id)]));
}

// Block numbers count the drawn blocks, not the priorities. In `gap` the blocks have priorities 1
// and 3, so block 1 turns K1 into K3. In `levels` block 3 lies after the last one, so F gets 3 + 1
// = 4, while G, alone at 3, keeps his priority.
it.each<[string, string, Spot, Spot, Record<string, string> | undefined]>([
  ['further down', 'B', spot('serial', 0, 1), spot('serial', 0, 3), { serial: 'A1 C1 D1 B1 E1' }],
  ['to the top', 'E', spot('serial', 0, 4), spot('serial', 0, 0), { serial: 'E1 A1 B1 C1 D1' }],
  ['where he was', 'B', spot('serial', 0, 1), spot('serial', 0, 1), undefined],
  ['where no order counts', 'A', spot('random', 0, 0), spot('random', 0, 1), undefined],
  ['into another priority', 'A', spot('levels', 0, 0), spot('levels', 1, 1), { levels: 'F1 C2 A2 D2 G3' }],
  ['past a priority that nobody has', 'K', spot('gap', 0, 0), spot('gap', 1, 0), { gap: 'L1 K3 M3' }],
  ['into a new priority', 'F', spot('levels', 0, 1), spot('levels', 3, 0), { levels: 'A1 C2 D2 G3 F4' }],
  ['alone into a new one', 'G', spot('levels', 2, 0), spot('levels', 3, 0), { levels: 'A1 F1 C2 D2 G3' }],
  ['to whom he belongs', 'A', spot('serial', 0, 0), spot('levels', 1, 0), undefined],
  [
    'to others',
    'H',
    spot('random', 0, 1),
    spot('serial', 0, 2),
    { random: 'A1', serial: 'A1 B1 H1 C1 D1 E1' },
  ],
  [
    'from no group',
    'X',
    spot(EEmptyGroup.emptyGroup, 0, 0),
    spot('levels', 1, 2),
    { levels: 'A1 F1 C2 D2 X2 G3' },
  ],
  [
    'out of all groups',
    'A',
    spot('random', 0, 0),
    spot(EEmptyGroup.emptyGroup, 0, 0),
    { serial: 'B1 C1 D1 E1', levels: 'F1 C2 D2 G3', random: 'H1' },
  ],
])('moves an employee %s', (_case, name, from, to, expected) => {
  // Key order does not count in `toEqual`: the cases tell which groups changed, not which comes
  // first.
  expect(move(name, from, to)).toEqual(expected);
});

it('leaves him in his former group when he only joins another', () => {
  expect(move('H', spot('random', 0, 1), spot('serial', 0, 0), true)).toEqual({
    serial: 'H1 A1 B1 C1 D1 E1',
  });
});

it('finds where a row lands by its upper edge', () => {
  const rows = [64, 64, 64];
  const cards: CardLayout[] = [
    { groupId: 'a', top: 0, blocks: [{ top: 100, height: 192, rows }] },
    { groupId: 'closed', top: 320, blocks: [] },
    {
      groupId: 'b',
      top: 400,
      blocks: [
        { top: 100, height: 192, rows },
        { top: 330, height: 64, rows: [64] },
      ],
    },
  ];
  // The row taken from index 1 of card `a` is not counted among those above it. At 170 two upper
  // edges, 100 and 164, are passed, which gives 2 - 1 = 1.
  const from = spot('a', 0, 1);
  const find = (point: number) => Object.values(findSpot(cards, point, from, (id) => id === 'b'));
  // Only `b` has priorities, so 300 stays in block 0 of `a` although that block ends at 292. In
  // `b` the last block ends at 400 + 330 + 64 = 794, so 800 lands in a new block 2.
  expect([-50, 100, 164, 170, 230, 300, 350, 560, 700, 800].map(find)).toEqual([
    ['a', 0, 0],
    ['a', 0, 0],
    ['a', 0, 1],
    ['a', 0, 1],
    ['a', 0, 2],
    ['a', 0, 2],
    ['closed', 0, 0],
    ['b', 0, 1],
    ['b', 1, 0],
    ['b', 2, 0],
  ]);
});
