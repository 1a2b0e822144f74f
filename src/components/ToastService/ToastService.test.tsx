// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { ToastService } from '.';

afterEach(() => vi.useRealTimers());

it('leaves an error time to be read, and shows one toast at a time', () => {
  vi.useFakeTimers();
  const toast = ToastService.getInstance();
  render(toast.init());
  const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms));
  // The text has 49 characters, so it stays for 1000 + 49 * 60 = 3940 ms and then fades for 300.
  // That is why it is still there at 3500 ms and gone at 5000.
  const reason = 'Время окончания должно быть больше времени начала';

  act(() => toast.show('Сохранено'));
  act(() => toast.showError(reason));
  expect(screen.queryByText('Сохранено')).toBeNull();
  wait(3500);
  expect(screen.queryByText(reason)).not.toBeNull();
  wait(1500);
  expect(screen.queryByText(reason)).toBeNull();

  // An error may come with a step back; a later step is the user's own.
  act(() => toast.showError(reason));
  // No time has passed since the error appeared, so its guaranteed 1000 ms makes this call do
  // nothing.
  act(toast.endReading);
  wait(1000);
  expect(screen.queryByText(reason)).not.toBeNull();
  // Now the guaranteed time is over and the fade starts; the 500 ms that follow cover its 300.
  act(toast.endReading);
  wait(500);
  expect(screen.queryByText(reason)).toBeNull();
});
