// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { type RadioListGroup, VeltoRadioList, type VeltoRadioListProps } from '.';

/**
 * Ids double as texts, so a press or a check by text names an id; those in `marked` are the
 * caller's marks.
 */
const toGroup = (title: string, ids: string[], marked: string[] = []): RadioListGroup => ({
  title,
  list: ids.map((id) => ({ id, text: id, isSelected: marked.includes(id) })),
});

/**
 * Reads the checked rows of all groups in document order, so one comparison also shows that
 * nothing else is checked.
 */
const getChecked = () =>
  [...document.querySelectorAll('[aria-checked="true"]')].map(({ textContent }) => textContent);
const press = (text: string) => fireEvent.click(screen.getByText(text));

it('keeps one choice across the groups, starting in the last marked one', () => {
  render(
    <VeltoRadioList
      groupList={[toGroup('А', ['1', '2'], ['1']), toGroup('Б', ['3', '4', '5'], ['4', '5'])]}
    />,
  );
  // The last marked group is Б and its first marked row is 4, so the marks on 1 and 5 are dropped.
  expect(getChecked()).toEqual(['4']);
  press('2');
  expect(getChecked()).toEqual(['2']);
  // A second press on a single choice must leave it selected and not clear it.
  press('2');
  expect(getChecked()).toEqual(['2']);
});

it('reports what a row was before the press, once the list shows it, to the newest handler', () => {
  // An entry holds the drawing whose handler ran, the state before the press and the rows checked
  // at the moment of the call.
  const heard: unknown[] = [];
  const draw = (name: string) => (
    <VeltoRadioList
      useMultiCheck
      groupList={[
        {
          list: [
            { id: 1, text: 'Анна', onPress: (was) => heard.push([name, was, getChecked()]) },
            {
              id: 2,
              text: 'Вера',
              notSelected: true,
              onPress: (was) => heard.push([name, was, getChecked()]),
            },
          ],
        },
      ]}
    />
  );
  const { rerender } = render(draw('старый'));
  // The handlers are replaced before the first press, so 'старый' in `heard` would mean that an
  // outdated one was kept.
  rerender(draw('новый'));
  // Анна goes on and off again: she hears false with her row already checked, then true with none
  // checked. Вера is `notSelected`, so she hears false and nothing changes.
  for (const name of ['Анна', 'Анна', 'Вера']) press(name);
  expect(heard).toEqual([
    ['новый', false, ['Анна']],
    ['новый', true, []],
    ['новый', false, []],
  ]);
});

it.each<[string, Partial<VeltoRadioListProps>]>([
  ['controlSelectOutside', { controlSelectOutside: true }],
  ['refreshList', { refreshList: true }],
])('shows only the marks of the screen with %s', (_, props) => {
  const { rerender } = render(<VeltoRadioList {...props} groupList={[toGroup('', ['1', '2'], ['1'])]} />);
  // What is drawn comes from `groupList` in both modes, so the mark stays on 1 until the caller
  // moves it.
  press('2');
  expect(getChecked()).toEqual(['1']);
  rerender(<VeltoRadioList {...props} groupList={[toGroup('', ['1', '2'], ['2'])]} />);
  expect(getChecked()).toEqual(['2']);
});

it('shows the few rows that a search leaves of a long list, wherever that was scrolled to', () => {
  vi.useFakeTimers();
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      /**
       * Calls back once from a timer, so running the fake timers decides when the position is
       * looked at.
       */
      constructor(onChange: () => void) {
        setTimeout(onChange);
      }
      observe = vi.fn();
      disconnect = vi.fn();
    },
  );
  const names = Array.from({ length: 100 }, (_, index) => `Сотрудник ${index}`);
  // The root element lies at 0 and everything else 4000 above it, as in a list scrolled far down.
  vi.spyOn(Element.prototype, 'getBoundingClientRect').mockImplementation(function (this: Element) {
    return new DOMRect(0, this === document.documentElement ? 0 : -4000, 390, 800);
  });
  const { rerender } = render(<VeltoRadioList groupList={[toGroup('', names)]} />);
  act(() => vi.runAllTimers());
  vi.useRealTimers();
  // Shows that the long list really leaves rows out at this offset; otherwise the check after the
  // search would prove nothing.
  expect(screen.queryByText('Сотрудник 1')).toBeNull();
  rerender(<VeltoRadioList groupList={[toGroup('', names.slice(0, 2))]} />);
  expect(screen.getAllByRole('radio')).toHaveLength(2);
});

it('puts selected rows out of reach with fakeMultiCheck', () => {
  const onPress = vi.fn();
  const list = ['1', '2'].map((id) => ({ id, text: id, isSelected: id === '1', onPress }));
  render(<VeltoRadioList fakeMultiCheck groupList={[{ list }]} />);
  // Row 1 is selected and must stay silent. Row 2 can be pressed and hears false, yet isn't
  // checked, as `fakeMultiCheck` alone leaves the selection as it was.
  press('1');
  expect(onPress).not.toHaveBeenCalled();
  press('2');
  expect(onPress).toHaveBeenCalledWith(false);
  expect(getChecked()).toEqual(['1']);
});
