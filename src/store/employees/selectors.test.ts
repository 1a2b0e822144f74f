/*
 * Runs the selectors for groups and employees over one small fixture of five employees and two
 * groups, with the state rebuilt by `stateWith` in each case. The cases cover order, the extra
 * group of those without one, reuse of unchanged results, and search. Nothing changes the shared
 * fixtures, so the cases don't depend on each other's order.
 */
import { describe, expect, it } from 'vitest';
import type { Group, GroupMember, Member } from '@/server/operations/models';
import { stateWith } from '@/testing/stateWith';
import {
  getEmployeesCount,
  getFilteredGroups,
  getGroups,
  getNoGroupEmployees,
  getNotEmptyGroups,
} from '../selectorIndex';

/**
 * Without `groups` the field stays undefined, while an empty list stays empty. Employees 4 and 5
 * cover both forms of belonging to no group.
 */
const employee = (id: string, name: string, groups?: string[]): Member =>
  ({
    id,
    name,
    extension: `10${id}`,
    groups: groups?.map((group) => ({ id: group, name: group })),
  }) as Member;

const group = (id: string, name: string, members: GroupMember[], extension = '312'): Group => ({
  id,
  name,
  extension,
  members,
  blocks: [],
});

/**
 * Order and priority are strings, so the expectations also show that they are compared as numbers.
 */
const place = (id: string, order: string, priority = '1'): GroupMember => ({
  id,
  name: `№${id}`,
  order,
  priority,
});

const members = [
  employee('1', 'яна', ['a']),
  employee('2', 'Яна', ['a', 'b']),
  employee('3', 'Борис', ['b']),
  employee('4', 'Пётр'),
  employee('5', 'admin', []),
];
/**
 * By order these go 1, 2, 10, hence 9, 2, 1; compared as text, '10' would come before '2'. Place 9
 * has no employee behind it, so its extension is expected to be undefined.
 */
const sales = group('a', 'продажи', [place('1', '10', '2'), place('2', '2', '1'), place('9', '1', '2')]);
const support = group('b', 'Ёлка', [place('2', '1'), place('3', '2')]);
const groups = [sales, support];

const names = (list: { name: string }[]) => list.map(({ name }) => name);

describe('the groups', () => {
  it('list their members in order and by priority, and last the employees without a group', () => {
    const [first, , others] = getGroups(stateWith({ members, groups }));

    expect(first.members?.map(({ id, extension }) => [id, extension])).toEqual([
      ['9', undefined],
      ['2', '102'],
      ['1', '101'],
    ]);
    expect(first.blocks.map(({ id, employees }) => [id, ...names(employees)])).toEqual([
      [2, '№9', '№1'],
      [1, '№2'],
    ]);
    expect(others).toMatchObject({
      id: 'emptyGroup',
      blocks: [{ id: 1, employees: [{ id: '4' }, { id: '5' }] }],
    });
  });

  it('keep what is shown of a group while another changes', () => {
    const before = getGroups(stateWith({ members, groups }));
    const after = getGroups(stateWith({ members, groups: [sales, { ...support, name: 'Помощь' }] }));

    // `toBe` asks for the very same object: `sales` is passed on by reference in a new array, and
    // only `support` is replaced.
    expect(after[0]).toBe(before[0]);
    expect(after[1].name).toBe('Помощь');
  });

  it('go by name in code order, the employees without a group behind them', () => {
    const state = stateWith({ members, groups });

    // An uppercase 'С' has a lower code than 'п', so the last title would stand before 'продажи'
    // if it were sorted along with the rest.
    expect(names(getFilteredGroups(state))).toEqual(['Ёлка', 'продажи', 'Сотрудники без группы']);
    expect(names(getNotEmptyGroups(state))).toEqual(['Ёлка', 'продажи']);
    expect(names(getFilteredGroups(stateWith({ groups })))).toEqual(['Ёлка', 'продажи']);
  });

  it.each([
    ['ПРОД', { продажи: ['№9', '№1', '№2'] }],
    ['103', { Ёлка: ['№3'] }],
    ['312', { продажи: ['№9', '№1', '№2'], Ёлка: ['№2', '№3'] }],
    ['нет', {}],
  ])('narrow to what "%s" finds', (name, expected) => {
    const employees = { groups: [], filter: { name } };

    const found = getFilteredGroups(stateWith({ members, groups }, { employees }));

    // A group that is found keeps its other employees too, marked by `isVisible`; '103' therefore
    // has to leave only №3 visible in its group.
    expect(
      Object.fromEntries(
        found.map(({ name: title, blocks }) => [
          title,
          names(blocks.flatMap((block) => block.employees.filter(({ isVisible }) => isVisible))),
        ]),
      ),
    ).toEqual(expected);
  });
});

it('offers a group everyone who is not in it, and counts all but the administrator', () => {
  const state = stateWith({ members });

  expect(names(getNoGroupEmployees('b')(state))).toEqual(['admin', 'Пётр', 'яна']);
  expect(names(getNoGroupEmployees('a')(state))).toEqual(['admin', 'Борис', 'Пётр']);
  expect(getEmployeesCount(state)).toBe(4);
});
