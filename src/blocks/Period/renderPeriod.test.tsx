// @vitest-environment jsdom
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { renderScreen } from '@/testing/renderScreen';
import { EPeriodType, Period } from '.';

// The switch waits before it applies a press; fake timers let the test pass that wait at once.
beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

it('opens its calendar over no other page', () => {
  const { leave, comeBack } = renderScreen(() => <Period type={EPeriodType.history} />);
  // 600 ms is longer than the delay of 500 ms, so a press still waiting would fire here.
  const wait = () => act(() => vi.advanceTimersByTime(600));
  const press = () => fireEvent.click(screen.getByRole('tab', { name: 'Период' }));
  press();
  leave();
  wait();
  expect(screen.queryByRole('dialog')).toBeNull();
  comeBack();
  // The press was dropped as a whole: neither the calendar nor the selected segment has changed.
  expect(screen.getByRole('tab', { selected: true }).textContent).toBe('Сегодня');
  press();
  wait();
  expect(screen.getByRole('dialog')).toBeTruthy();
});
