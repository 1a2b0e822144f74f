// @vitest-environment jsdom
import { render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { VeltoRadioList } from '.';

// Phones draw long lists another way than browsers.
vi.mock('@/platform/visibleRows', () => vi.importActual('../../platform/visibleRows.ts'));

it('lets the rows of a long list join on phones without going through those already there', async () => {
  const read = vi.fn();
  const list = Array.from({ length: 100 }, (_, id) => ({
    id,
    get text() {
      read();
      return `Сотрудник ${id}`;
    },
  }));
  render(<VeltoRadioList groupList={[{ list }]} />);
  expect(screen.queryByText('Сотрудник 99')).toBeNull();
  await screen.findByText('Сотрудник 99');
  expect(read).toHaveBeenCalledTimes(100);
});
