// @vitest-environment jsdom
import { fireEvent, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, it, vi } from 'vitest';
import { ChoicePage, type ChoicePageProps } from '.';

/**
 * Given up front because SafeAreaProvider draws its children once it knows its insets, and no
 * native side measures them under jsdom.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};
const items = [
  { id: 1, text: 'Анна' },
  { id: 2, text: 'Вера' },
  { id: 3, text: 'Дмитрий' },
];

/**
 * Spreads props last, so a case can override any default, and returns the spy that stands for
 * onApply.
 */
function open(props: Partial<ChoicePageProps>) {
  const onApply = vi.fn();
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ChoicePage title="Сотрудники" items={items} selected={[1]} onApply={onApply} {...props} />
    </SafeAreaProvider>,
  );
  return onApply;
}

it('confirms several choices once they differ, with those that a search hides', async () => {
  const onApply = open({ isMultiple: true, searchFor: 'Имя' });
  const apply = () => fireEvent.click(screen.getByRole('button', { name: 'Применить' }));
  // Nothing has been tapped yet, so there is no draft and the button is disabled.
  apply();
  fireEvent.click(screen.getByRole('checkbox', { name: 'Вера' }));
  // The second tap takes the choice from [1, 2] back to [1], which equals the selected ids, so the
  // button is disabled again.
  fireEvent.click(screen.getByRole('checkbox', { name: 'Вера' }));
  apply();
  expect(onApply).not.toHaveBeenCalled();

  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'дм' } });
  // Polls for up to three seconds, as the row needn't be gone right after the typing.
  await vi.waitFor(() => expect(screen.queryByText('Анна')).toBeNull(), { timeout: 3000 });
  fireEvent.click(screen.getByRole('checkbox', { name: 'Дмитрий' }));
  apply();
  // Id 1 stays in the answer although its row is filtered out.
  expect(onApply).toHaveBeenCalledExactlyOnceWith([1, 3]);
});

it('takes a tap for the choice where there is no button', () => {
  const onApply = open({});
  fireEvent.click(screen.getByRole('radio', { name: 'Вера' }));
  expect(onApply).toHaveBeenCalledExactlyOnceWith([2]);
  // The selected prop is still [1] here, so the mark comes from the page's draft.
  expect(screen.getByRole('radio', { name: 'Вера' }).getAttribute('aria-checked')).toBe('true');
});
