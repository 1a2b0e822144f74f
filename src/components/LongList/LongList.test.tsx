// @vitest-environment jsdom
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { RequestState } from '@/server/loaders';
import { LongList } from '.';
import { createLayout } from './entries';
import { useNextPage } from './useNextPage';

interface Call {
  id: number;
}

/**
 * Records the id at every drawing of a `CallRow`. It is shared by the tests and not cleared, so
 * the one that reads it has to stay ahead of the others that draw rows.
 */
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
  // The array, `getKey` and the handler are all new here, but the first two items are the same
  // objects and `useStableProps` keeps `rowProps` the same.
  rerender(draw([...firstPage, { id: 3 }], 'новый'));
  // Row 2 is no longer the last and its frame is drawn again to get the line, yet its content
  // isn't: 2 is recorded once.
  expect(drawn.mock.calls.flat()).toEqual([1, 2, 3]);
  // Row 1 still holds the function of the first drawing, which looks up the newest handler only
  // when pressed.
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
  // `toBe` asks for the very same DOM node: a list mounted anew would have lost its scroll
  // position.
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
  const places = createLayout<Call>()(source, 1.5).map(({ section, item, offset }) => [
    section?.title ?? item?.id,
    offset,
  ]);
  // At 1.5 a title takes 40 × 1.5 = 60, row 1 takes 96 and row 2 takes 78, hence 0, 60, 156 and
  // 234. The repeated 2 and the empty section leave nothing behind. The 2 under another title
  // stays, because keys contain the title.
  expect(places).toEqual([
    ['Сегодня', 0],
    [1, 60],
    [2, 156],
    ['Ранее', 234],
    [2, 294],
  ]);
});

it('lays out only what a page brings, as if all had come at once', () => {
  const [today, first, second] = [
    [0, 1, 2],
    [3, 4],
    [4, 5, 6],
  ].map((ids) => ids.map((id) => ({ id })));
  // The end of the first page cuts a day, and its last call comes again with the second.
  const getSource = (...yesterday: Call[]) => ({
    getKey: ({ id }: Call) => id,
    sections: [
      { title: 'Сегодня', count: 3, data: today },
      { title: 'Вчера', count: yesterday.length, data: yesterday },
    ],
  });
  // Keeps the blocks of its last call, so the order of the calls below matters. The results to
  // compare with come from fresh functions that remember nothing.
  const layOut = createLayout<Call>();
  const onePage = layOut(getSource(...first), 1);
  const all = layOut(getSource(...first, ...second), 1);

  expect(all).toEqual(createLayout<Call>()(getSource(...first, ...second), 1));
  // `includes` compares by identity, so this lists the entries taken over from the first page; the
  // leading undefined is the first title. The second title is missing because its count went from
  // 2 to 5, and row 4 because it is copied when it stops being the last.
  expect(all.filter((entry) => onePage.includes(entry)).map(({ item }) => item?.id)).toEqual([
    undefined,
    0,
    1,
    2,
    3,
  ]);
  // Three rows can't continue the five laid out before, so this section starts afresh while the
  // one above it is kept.
  expect(layOut(getSource(...second), 1)).toEqual(createLayout<Call>()(getSource(...second), 1));
});

it('asks for each page once, also when its end was reached too early', () => {
  vi.useFakeTimers();
  const onMore = vi.fn();
  const { result, rerender } = renderHook(useNextPage, {
    initialProps: { rows: 'first', isAllowed: true, onMore },
  });
  const reachEnd = () => act(() => result.current.onEndReached());
  const turn = (rows: string, isAllowed: boolean) => {
    rerender({ rows, isAllowed, onMore });
    // Once allowed, the hook asks from a timeout, which has to run before the calls are counted.
    act(() => vi.runAllTimers());
  };
  reachEnd();
  reachEnd();
  expect(onMore).toHaveBeenCalledTimes(1);

  // The end of the first page is reported again while the second is on its way: it asks for no third.
  turn('first', false);
  reachEnd();
  // The length goes from 5 to 6, which drops the wish for a page noted while the request ran.
  turn('second', true);
  expect(onMore).toHaveBeenCalledTimes(1);

  // A refresh runs when the end is reached: the page is asked for after it.
  turn('second', false);
  reachEnd();
  turn('second', true);
  expect(onMore).toHaveBeenCalledTimes(2);

  // As many rows take the place of those that were known before the first page came.
  turn('second', false);
  reachEnd();
  // The length stays at 6, so the end still counts as reached and the wish survives the new rows.
  turn('answer', true);
  expect(onMore).toHaveBeenCalledTimes(3);
  vi.useRealTimers();
});
