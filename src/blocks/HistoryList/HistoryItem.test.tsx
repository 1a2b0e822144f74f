// @vitest-environment jsdom
import { screen } from '@testing-library/react';
import dayjs from 'dayjs';
import { expect, it } from 'vitest';
import { formatCall } from '@/store/history/formatCall';
import { renderInApp } from '@/testing/renderScreen';
import { HistoryItem } from './HistoryItem';

/**
 * Computed from the clock, since a call of the current day is shown without its date even on the
 * home screen.
 */
const today = dayjs().format('YYYY-MM-DD');

// The same past day is tried in both places: only the home screen, which has no day heading, puts
// 04.05 before the time.
it.each([
  // Under the heading of its day a call has its time alone.
  ['2026-05-04', false, '10:20'],
  ['2026-05-04', true, '04.05 10:20'],
  [today, true, '10:20'],
])('shows when a call of %s began (on the home screen: %s)', (day, isWidget, shown) => {
  const item = formatCall({ context_id: '1', context_start_time: `${day} 10:20:30` });
  renderInApp(<HistoryItem item={item} isWidget={isWidget} openCall={() => {}} />);
  expect(screen.getByText(shown)).toBeTruthy();
});

// In the last row the description already says that the call was missed, so the picture must have
// no name, or the reader would say it twice.
it.each([
  ['green_up', 'Анна 101', 'Исходящий'],
  ['red_up', 'Анна 101', 'Исходящий без ответа'],
  ['red_down', 'Анна 101', 'Пропущенный'],
  ['red_down', 'Пропущенный Анна 101', undefined],
])('tells a screen reader once what became of a call (%s, %s)', (icon, description, name) => {
  const item = formatCall({
    context_id: '1',
    context_start_time: `${today} 10:20:30`,
    icon_type: icon as never,
    internal_number_desc: description,
    external_number_desc: 'Клиент',
  });
  renderInApp(<HistoryItem item={item} openCall={() => {}} />);
  // The query returns an empty list where getAllByRole would throw, which the case without a name
  // depends on.
  expect(screen.queryAllByRole('img').map((picture) => picture.getAttribute('alt'))).toEqual(
    name ? [name] : [],
  );
});
