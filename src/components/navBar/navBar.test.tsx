// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { NavBar } from '.';

// Runs even after a failed test, so the faked clock can't leak into the next one.
afterEach(() => vi.useRealTimers());

it('takes a press on the delayed back button only after two seconds', () => {
  vi.useFakeTimers();
  const goBack = vi.fn();
  render(<NavBar title="История" isDelay backButtonAction={goBack} />);
  const press = () => fireEvent.click(screen.getByRole('button', { name: 'Назад' }));
  // One millisecond short of the delay, the press must still be lost; the next step reaches 2000
  // exactly.
  act(() => vi.advanceTimersByTime(1999));
  press();
  expect(goBack).not.toHaveBeenCalled();
  act(() => vi.advanceTimersByTime(1));
  press();
  expect(goBack).toHaveBeenCalledOnce();
});

it('gives a left item no place beside the back button', () => {
  render(<NavBar title="Схема" leftNavBarItem={{ title: 'Отмена' }} rightNavBarItem={{ title: 'Готово' }} />);
  // Comparing the whole list also proves that the placeholders aren't exposed as buttons.
  expect(screen.getAllByRole('button').map((button) => button.getAttribute('aria-label'))).toEqual([
    'Назад',
    'Готово',
  ]);
});
