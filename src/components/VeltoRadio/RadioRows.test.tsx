// @vitest-environment jsdom
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { KeyboardAwareScrollView } from '../KeyboardAwareScrollView';
import { VeltoRadioList } from '.';

// Phones draw long lists another way than browsers.
vi.mock('@/platform/drawing/visibleRows', () => vi.importActual('../../platform/drawing/visibleRows.ts'));

it('lets the rows of a long list join on phones without going through those already there', async () => {
  const read = vi.fn();
  const list = Array.from({ length: 100 }, (_, id) => ({
    id,
    // Drawing a row copies its item and so runs this getter. A total of 100 reads for 100 rows
    // means that no block was drawn twice while later ones joined.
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

it('lets them join in the same way once a search is over', async () => {
  const list = Array.from({ length: 100 }, (_, id) => ({ id, text: `Сотрудник ${id}` }));
  const { rerender } = render(<VeltoRadioList groupList={[{ list }]} />);
  await screen.findByText('Сотрудник 99');
  // The list shrinks to two rows and grows back. Row 99 must be missing again right afterwards,
  // which shows that the rows join step by step and not all at once.
  rerender(<VeltoRadioList groupList={[{ list: list.slice(0, 2) }]} />);
  rerender(<VeltoRadioList groupList={[{ list }]} />);
  expect(screen.queryByText('Сотрудник 99')).toBeNull();
  await screen.findByText('Сотрудник 99');
});

it('draws only the rows near the screen where the scroll view tells of its moves', async () => {
  const list = Array.from({ length: 1000 }, (_, id) => ({ id, text: `Сотрудник ${id}` }));
  // jsdom lays nothing out, so the test supplies the rectangle: 1000 rows at the assumed height of
  // 50 make 50,000.
  const place = vi.spyOn(Element.prototype, 'getBoundingClientRect');
  place.mockReturnValue(new DOMRect(0, 100, 390, 50_000));
  render(
    <KeyboardAwareScrollView testID="page">
      <VeltoRadioList groupList={[{ list }]} />
    </KeyboardAwareScrollView>,
  );
  await screen.findByText('Сотрудник 10');
  // Set before the scroll event, which makes the rows measure again. A top of -25,000 at 50 a row
  // puts row 500 at the upper edge.
  place.mockReturnValue(new DOMRect(0, -25_000, 390, 50_000));
  fireEvent.scroll(screen.getByTestId('page'));
  await screen.findByText('Сотрудник 500');
  await waitFor(() => expect(screen.queryByText('Сотрудник 10')).toBeNull());
  expect(screen.getAllByRole('radio').length).toBeLessThan(100);
});
