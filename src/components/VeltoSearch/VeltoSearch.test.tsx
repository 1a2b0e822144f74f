// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { VeltoSearch, VeltoSearchPanel } from '.';

// The fake clock must be in place before a component is drawn, as the tests move time by hand.
beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const type = (value: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value } });
const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms));
const getValue = () => screen.getByRole<HTMLInputElement>('textbox').value;

it('answers once the typing pauses, and always ends its loading', () => {
  const found: unknown[] = [];
  const loading: boolean[] = [];
  const list = ['Анна', '2^3', 'Иван\u00a0Ли'];
  render(
    <VeltoSearch
      notFilteredList={list}
      getFilteredList={(next) => found.push(next)}
      getLoading={(isLoading) => loading.push(isLoading)}
    />,
  );

  type('а');
  wait(90);
  type('ан');
  // 'ан' was typed at 90 ms and passed on at 190, after `KEY_DELAY`. Nothing may come by 680 and
  // the answer must be there by 700, so the pause is about 500 ms.
  wait(590);
  expect(found).toEqual([]);
  wait(20);
  // `splice(0)` reads and empties the record at once, so the next check sees only newer answers.
  expect(found.splice(0)).toEqual([['%Mark%Ан%Mark%на', 'Ив%Mark%ан%Mark%\u00a0Ли']]);

  // Back at the last text within the pause there is nothing new to answer.
  wait(1000);
  loading.length = 0;
  type('анн');
  wait(100);
  type('ан ');
  wait(2000);
  expect(found).toEqual([]);
  // Both changes report true, but the second restarts the 800 ms timer, so a single false follows.
  expect(loading).toEqual([true, true, false]);

  // The sign must be found as a plain character, not read as part of a pattern.
  type('^');
  wait(700);
  expect(found.splice(0)).toEqual([['2%Mark%^%Mark%3']]);
  type('\tИ\u00adван  Ли');
  wait(700);
  expect(found.splice(0)).toEqual([['%Mark%Иван\u00a0Ли%Mark%']]);

  fireEvent.click(screen.getByRole('button', { name: 'Сбросить' }));
  expect(getValue()).toBe('');
  expect(document.activeElement).toBe(screen.getByRole('textbox'));
  // An emptied text skips the long pause: 110 ms is enough, and the very same list comes back, not
  // a copy.
  wait(110);
  expect(found[0]).toBe(list);
});

it('keeps the typing although the screen lags behind, and empties with it', () => {
  const panel = (searchValue?: string) => (
    <VeltoSearchPanel
      searchValue={searchValue}
      handleSearchChange={() => undefined}
      handleSearchInputClear={() => undefined}
    />
  );
  const { rerender } = render(panel());
  type('а');
  type('ан');
  rerender(panel('а'));
  expect(getValue()).toBe('ан');
  // A phone would show it.
  expect(screen.getByRole<HTMLInputElement>('textbox').defaultValue).toBe('');
  // The value goes from 'а' to empty while 'ан' was typed last, so the screen is only late and the
  // field keeps its text.
  rerender(panel());
  expect(getValue()).toBe('ан');

  // Here the screen has caught up with 'ан' first, so its empty value does end the search.
  rerender(panel('ан'));
  rerender(panel());
  expect(getValue()).toBe('');
});
