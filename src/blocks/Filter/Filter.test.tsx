// @vitest-environment jsdom
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { Product } from '@/server/operations/models';
import type { ServerData } from '@/server/operations/serverData';
import { filtersAC, historyAC } from '@/store/actionCreatorIndex';
import { EmployeesActions, FiltersActions, HistoryActions } from '@/store/actionTypeIndex';
import { renderInApp } from '@/testing/renderScreen';
import { stateWith } from '@/testing/stateWith';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { Filter } from '.';
import type { FilterHost } from './useListFilter';

const { History, CallRecordList } = IHistoryScreensNames;

// The search waits for a pause in typing, so the tests move the clock by hand instead of really
// waiting.
beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * `getByRole` throws when several text boxes match, so this helper suits only the moments when the
 * search field is the sole one.
 */
const type = (value: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value } });
/**
 * The clock moves on by a second inside `act`, so timers due by then have fired and React has
 * rendered before the next step. This also lets a pending search go out.
 */
const press = (name: string) => {
  fireEvent.click(screen.getByRole('button', { name }));
  act(() => vi.advanceTimersByTime(1000));
};

/**
 * The product needs an id, because `Filter` shows its filter button only when there is one.
 */
function open(host: FilterHost, data: Partial<ServerData> = {}) {
  const product = { product: { id: '1' } as Product };
  const view = renderInApp(<Filter screen={host} />, { state: stateWith(data, { product }) });
  // Both action types are gathered, so one helper reads the searches of either host.
  const sets: unknown[] = [HistoryActions.HistoryFilterStart, FiltersActions.SetFilters];
  const getSearches = () =>
    view
      .getActions()
      .filter((action) => sets.includes(action.type))
      .map(({ payload }) => payload.searchString);
  return { ...view, getSearches };
}

it.each<[FilterHost, string, string[], string[]]>([
  // What was typed, and what is asked for at once and after the pause.
  [History, '+7', [], []],
  [History, '8 (495) 111-22-01', [], ['74951112201']],
  [CallRecordList, '8 495 111-22-01', ['7 495 111-22-01'], ['7 495 111-22-01']],
  [History, '8 (812)', [], ['812']],
  [History, '8 81', [], ['881']],
  [CallRecordList, '8 (812) 33', ['(812) 33'], ['(812) 33', '\\(812\\) 33']],
  [CallRecordList, '8 Марта', ['8 Марта'], ['8 Марта']],
  [CallRecordList, 'а.', [], ['а\\.']],
  [CallRecordList, 'ООО', [], ['ООО']],
  [CallRecordList, 'ООО.', ['ООО.'], ['ООО.', 'ООО\\.']],
])('searches %s for "%s" once the typing pauses', (host, text, atOnce, inAll) => {
  const { getSearches } = open(host);
  type(text);
  // Only record lists search at once, and only from four characters on: "ООО" waits for the pause,
  // "ООО." does not. In "8 81" just two digits follow the 8, too few for it to be dropped.
  expect(getSearches()).toEqual(atOnce);
  act(() => vi.advanceTimersByTime(500));
  expect(getSearches()).toEqual(inAll);
});

it('reads the employees again whenever they are opened, with the known ones in sight', () => {
  const { getActions } = open(History, { members: [{ id: '5', name: 'Анна' }] as never });
  press('Фильтр');
  fireEvent.click(screen.getByText('Сотрудники'));
  expect(screen.getByText('Анна')).toBeTruthy();
  expect(getActions().map((action) => action.type)).toContain(EmployeesActions.GetEmployees);
});

it('applies a record list’s filter with the text as typed', () => {
  const { getSearches } = open(CallRecordList);
  type('а.');
  press('Фильтр');
  press('Применить');
  // Opening the sheet lets the pause run out, which sends the escaped form first. The last search
  // is the one that "Применить" sent, so only that is compared.
  expect(getSearches().at(-1)).toBe('а.');
});

it('looks for a word in the talks without the blank that phones put behind it', () => {
  const { getActions } = open(CallRecordList);
  press('Фильтр');
  fireEvent.click(screen.getByText('Ключевые слова'));
  const word = screen.getByRole('textbox', { name: 'Ключевые слова' });
  // A function, so that the button is looked up afresh after each change of the word.
  const isReady = () => !screen.getByRole<HTMLButtonElement>('button', { name: 'Выбрать' }).disabled;
  fireEvent.change(word, { target: { value: ' ' } });
  expect(isReady()).toBe(false);
  fireEvent.change(word, { target: { value: 'возврат ' } });
  press('Выбрать');
  press('Применить');
  const applied = getActions().findLast((action) => action.type === FiltersActions.SetFilters);
  expect(applied?.payload.tags.speechText).toBe('возврат');
});

// Each host is paired with the action that moves its own list to offset 100; the type of that
// action then finds the later request.
it.each([
  [History, historyAC.setFilter({ screen: History, offset: 100 })],
  [CallRecordList, filtersAC.setFilters({ screen: CallRecordList, offset: 100 })],
] as const)('shows the list of %s from its beginning when another filter is applied', (host, scrolled) => {
  const { dispatch, getActions } = open(host);
  dispatch(scrolled);
  press('Фильтр');
  press('Применить');
  // The scrolling action may itself be among these, with its offset of 100, so the last one has to
  // be the request made by applying.
  const asked = getActions().filter(({ type }) => type === scrolled.type);
  expect(asked.at(-1)?.payload.offset).toBe(0);
});
