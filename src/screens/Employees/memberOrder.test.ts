import { expect, it } from 'vitest';
import { dropRow, isDelimiter, type OrderRow, renewRows, takeOrder, toRows } from './memberOrder';

const member = (id: string, order: number, priority: number) => ({ id, name: id, order, priority });
const outline = (rows: readonly OrderRow[]) =>
  rows.map((row) => (isDelimiter(row) ? row.id : row.name)).join(' ');

it('puts a member under the priority that he is dropped below, and counts all anew when saving', () => {
  const stored = [member('а', 1, 3), member('б', 2, 1), member('в', 3, 1), member('г', 4, 77)];
  const rows = toRows(stored, 'parallel_by_priority');
  expect(outline(rows)).toBe('б в 2 3 а 4 5 6 7 8 9 10 г');

  // «б» has been moved from the top to below the second heading.
  const moved = dropRow([rows[1], rows[2], rows[0], ...rows.slice(3)], 2, 'parallel_by_priority');
  const renamed = stored.map((one) => (one.id === 'б' ? { ...one, name: 'Белов' } : one));
  expect(outline(renewRows(moved, renamed))).toBe('в 2 Белов 3 а 4 5 6 7 8 9 10 г');

  const joined = member('новый', 5, 1);
  const saved = takeOrder([...stored.slice(1), joined], moved, 'parallel_by_priority');
  expect(saved.map(({ id, order, priority }) => [id, order, priority])).toEqual([
    ['в', 1, 1],
    ['б', 2, 2],
    ['г', 4, 77],
    ['новый', 5, 1],
  ]);
});

it('numbers the members of a serial group by their places', () => {
  const rows = toRows([member('в', 7, 1), member('а', 1, 1), member('б', 3, 1)], 'serial_by_priority');
  expect(outline(rows)).toBe('а б в');
  const moved = dropRow([rows[2], rows[0], rows[1]], 0, 'serial_by_priority');
  expect(moved.map((row) => !isDelimiter(row) && row.order)).toEqual([1, 2, 3]);
});
