// @vitest-environment jsdom
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { RequestState } from '@/server/loaders';
import { LongList } from '.';
import { toEntries } from './entries';
import { useNextPage } from './useNextPage';

interface Call {
  id: number;
}

const drawn = vi.fn();
const CallRow = ({ item, onPress }: { item: Call; onPress: (call: Call) => void }) => {
  drawn(item.id);
  return <Text onPress={() => onPress(item)}>{`Звонок ${item.id}`}</Text>;
};

it('draws no row again when a page arrives, and runs the newest handler', () => {
  const pressed: string[] = [];
  const draw = (items: Call[], name: string) => (
    <LongList
      items={items}
      getKey={({ id }) => id}
      Row={CallRow}
      rowProps={{ onPress: ({ id }) => pressed.push(`${name} ${id}`) }}
      state={RequestState.success}
      onRetry={() => undefined}
    />
  );
  const firstPage = [{ id: 1 }, { id: 2 }];
  const { rerender } = render(draw(firstPage, 'старый'));
  rerender(draw([...firstPage, { id: 3 }], 'новый'));
  expect(drawn.mock.calls.flat()).toEqual([1, 2, 3]);
  fireEvent.click(screen.getByText('Звонок 1'));
  expect(pressed).toEqual(['новый 1']);
});

it('stays where it is while it can’t be refreshed', () => {
  const draw = (onRefresh?: () => void) => (
    <LongList
      items={[{ id: 1 }]}
      getKey={({ id }) => id}
      Row={CallRow}
      rowProps={{ onPress: () => undefined }}
      state={RequestState.success}
      onRetry={() => undefined}
      onRefresh={onRefresh}
    />
  );
  const { rerender } = render(draw(() => undefined));
  const list = screen.getByRole('list');
  rerender(draw());
  expect(screen.getByRole('list')).toBe(list);
});

it('gives each row its place, with larger texts too, and shows a row of two pages once', () => {
  const sections = [
    { title: 'Сегодня', data: [{ id: 1 }, { id: 2 }, { id: 2 }] },
    { title: 'Вчера', data: [] },
    { title: 'Ранее', data: [{ id: 2 }] },
  ];
  const source = {
    sections,
    getKey: ({ id }: Call) => id,
    rowHeight: ({ id }: Call) => (id === 1 ? 64 : 52),
  };
  const places = toEntries(source, 1.5).map(({ section, item, offset }) => [
    section?.title ?? item?.id,
    offset,
  ]);
  expect(places).toEqual([
    ['Сегодня', 0],
    [1, 60],
    [2, 156],
    ['Ранее', 234],
    [2, 294],
  ]);
});

it('asks for each page once, also when its end was reached too early', () => {
  vi.useFakeTimers();
  const onMore = vi.fn();
  const { result, rerender } = renderHook(useNextPage, {
    initialProps: { rows: 'first', isAllowed: true, onMore },
  });
  const reachEnd = () => act(() => result.current());
  const turn = (rows: string, isAllowed: boolean) => {
    rerender({ rows, isAllowed, onMore });
    act(() => vi.runAllTimers());
  };
  reachEnd();
  reachEnd();
  expect(onMore).toHaveBeenCalledTimes(1);

  // The end of the first page is reported again while the second is on its way: it asks for no third.
  turn('first', false);
  reachEnd();
  turn('second', true);
  expect(onMore).toHaveBeenCalledTimes(1);

  // A refresh runs when the end is reached: the page is asked for after it.
  turn('second', false);
  reachEnd();
  turn('second', true);
  expect(onMore).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});
