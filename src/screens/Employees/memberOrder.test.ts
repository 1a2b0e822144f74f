/*
 * Checks the way from a group's members to the rows they are reordered in and back. toRows lays
 * them out, dropMember reads priority and order from the new places, and layMembers brings the
 * edit together with members that have changed meanwhile.
 */
import { expect, it } from 'vitest';
import { layMembers } from '@/store/employees/changeMembers';
import { dropMember, isDelimiter, type OrderRow, toRows } from './memberOrder';

/**
 * The id doubles as the name, so a renamed member can still be told by his id.
 */
const member = (id: string, order: number, priority: number) => ({ id, name: id, order, priority });
const outline = (rows: readonly OrderRow[]) =>
  rows.map((row) => (isDelimiter(row) ? row.id : row.name)).join(' ');

it('puts a member under the priority that he is dropped below, also when others come, go and are renamed', () => {
  // The priority 77 is above the ten levels, so «г» is shown under the heading 10.
  const stored = [member('а', 1, 3), member('б', 2, 1), member('в', 3, 1), member('г', 4, 77)];
  const rows = toRows(stored, 'parallel_by_priority');
  expect(outline(rows)).toBe('б в 2 3 а 4 5 6 7 8 9 10 г');

  // «б» has been moved from the top to below the second heading.
  const edited = dropMember([rows[1], rows[2], rows[0], ...rows.slice(3)], 2);
  // Meanwhile «а» has gone, «б» has a new name and «новый» has joined.
  const now = [{ ...stored[1], name: 'Белов' }, ...stored.slice(2), member('новый', 5, 1)];
  const moved = layMembers([{ opened: stored, edited }], now);
  expect(outline(toRows(moved, 'parallel_by_priority'))).toBe('в новый 2 Белов 3 4 5 6 7 8 9 10 г');
  // «б» keeps the priority 2 from the drop, «г» keeps his stored 77 although he is shown at 10,
  // and the newcomer is counted last.
  expect(moved.map(({ id, order, priority }) => [id, order, priority])).toEqual([
    ['в', 1, 1],
    ['б', 2, 2],
    ['г', 3, 77],
    ['новый', 4, 1],
  ]);
});

it('numbers the members of a serial group by their places', () => {
  const rows = toRows([member('в', 7, 1), member('а', 1, 1), member('б', 3, 1)], 'serial_by_priority');
  expect(outline(rows)).toBe('а б в');
  // With no headings among the rows the priorities stay as they were, and only the order is
  // counted anew from 1.
  const moved = dropMember([rows[2], rows[0], rows[1]], 0);
  expect(moved.map(({ id, order, priority }) => [id, order, priority])).toEqual([
    ['в', 1, 1],
    ['а', 2, 1],
    ['б', 3, 1],
  ]);
});
