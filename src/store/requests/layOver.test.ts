/*
 * Checks how a user's edits are merged with what is stored meanwhile, first for lists, then for a
 * whole record. The list cases pass opened, edited and stored people through one shared merger and
 * compare the names in order.
 */
import dayjs from 'dayjs';
import { expect, it } from 'vitest';
import { changedFields, entries, fields, isSame, type Part } from './layOver';

interface Person {
  id?: number;
  name: string;
  isActive?: boolean;
}

/**
 * Without a part of its own, entries merges two versions of a person field by field, which lets
 * both changes survive in the last case.
 */
const people = entries<Person>({
  keyOf: ({ id }) => id,
  isTwin: (added, stored) => added.name === stored.name,
});

const anna = { id: 1, name: 'Анна' };
const boris = { id: 2, name: 'Борис' };
const vera = { id: 3, name: 'Вера' };
/**
 * Has no id, so he counts as new; isTwin then finds him by name in a stored list.
 */
const gleb = { name: 'Глеб' };

/**
 * Marks active people with an exclamation mark, so that one string shows order and changes.
 */
const names = (list: readonly Person[]) =>
  list.map(({ name, isActive }) => name + (isActive ? '!' : '')).join(' ');

// For the user's own order, take opened 1 2, edited 2 1 and stored 1 3 2: the order 2 1 is kept,
// and 3 joins behind 1, its neighbour in the stored list, giving 2 1 3.
it.each<[string, Person[], Person[], Person[], string]>([
  ['nothing of his own', [anna, boris], [anna, boris], [vera, boris], 'Вера Борис'],
  ['one removed here, one added there', [anna, boris], [anna], [anna, boris, vera], 'Анна Вера'],
  [
    'one removed there, another moved here',
    [anna, boris, vera],
    [vera, boris, anna],
    [boris, vera],
    'Вера Борис',
  ],
  [
    'moved here, one added there behind the first',
    [anna, boris],
    [boris, anna],
    [anna, vera, boris],
    'Борис Анна Вера',
  ],
  [
    'moved there, one added at the end here',
    [anna, boris],
    [anna, boris, gleb],
    [boris, anna],
    'Борис Анна Глеб',
  ],
  [
    'an earlier try has added him already',
    [anna],
    [anna, gleb],
    [anna, { id: 9, name: 'Глеб' }],
    'Анна Глеб',
  ],
  [
    'each changes another one',
    [anna, boris],
    [{ ...anna, isActive: true }, boris],
    [anna, { ...boris, isActive: true }],
    'Анна! Борис!',
  ],
])('keeps what a colleague has made of a list meanwhile: %s', (_case, opened, edited, stored, expected) => {
  expect(names(people(opened, edited, stored))).toBe(expected);
});

it('saves of a record what its user changed, down to the entries of its lists', () => {
  interface Team {
    name: string;
    note?: string | null;
    from: { valueOf: () => number };
    people: readonly Person[];
  }
  const team: Part<Team> = fields<Team>({ people });
  const day = '2026-03-01';
  const opened: Team = { name: 'Продажи', note: null, from: dayjs(day), people: [anna] };
  const edited: Team = { ...opened, note: undefined, from: dayjs(day), people: [anna, gleb] };
  const stored: Team = {
    name: 'Отдел продаж',
    note: 'новый',
    from: dayjs('2026-04-01'),
    people: [anna, vera],
  };
  // A note of null and one of undefined say the same, and two date objects of one day have equal
  // valueOf results, so just the list counts as changed.
  expect(changedFields(opened, edited)).toEqual(['people']);
  const saved = team(opened, edited, stored);
  expect(saved).toEqual({ ...stored, people: expect.anything() });
  expect(names(saved.people)).toBe('Анна Вера Глеб');
  // Compared with isSame because fields returns a copy of the stored record even when nothing was
  // changed.
  expect(isSame(team(opened, opened, stored), stored)).toBe(true);
});
