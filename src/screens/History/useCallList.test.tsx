// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { Navigator } from '@/navigation/NavigationService';
import type { Product, ProductInfo } from '@/server/operations/models';
import { HistoryActions } from '@/store/actionTypeIndex';
import { surround } from '@/testing/renderScreen';
import { stateWith } from '@/testing/stateWith';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { useCallList } from './useCallList';

// Two mounted hooks stand for two tabs, and fake timers drive the delay between the blur of one
// and its leaving.
it('lets the list of the tab that is opened load on when that of the other tab is left', () => {
  vi.useFakeTimers();
  const product = { id: '1', name: 'Офис' } as Product;
  const state = stateWith({ productInfo: { 1: { id: '1' } as ProductInfo } }, { product: { product } });
  const { store, wrapper } = surround({ state });
  const send = vi.spyOn(store, 'dispatch');
  const open = (screen: IHistoryScreensNames.History | IHistoryScreensNames.WATSHistory) => {
    // Holds one listener for each event: a later registration replaces the earlier one, so the
    // newest is called.
    const tell: Partial<Record<string, () => void>> = {};
    const addListener = (event: string, listener: () => void) => {
      tell[event] = listener;
      return () => undefined;
    };
    const navigation = { addListener };
    renderHook(() => useCallList({ screen, navigation }), { wrapper });
    return (event: 'focus' | 'blur') => act(() => tell[event]?.());
  };
  const goTo = (stack: string, left: ReturnType<typeof open>, opened?: ReturnType<typeof open>) => {
    left('blur');
    Navigator.stack = stack;
    opened?.('focus');
    // 1000 ms outlast the hook's delay of 200 ms, so the left list runs its leave step here, after
    // the opened one has already handled its focus.
    act(() => vi.advanceTimersByTime(1000));
  };

  Navigator.stack = 'HistoryStack';
  const tab = open(IHistoryScreensNames.History);
  goTo('DashboardStack', tab);
  const ofWidget = open(IHistoryScreensNames.WATSHistory);
  goTo('HistoryStack', ofWidget, tab);

  const { HistoryFilterStart, StopLoadHistoryFilter } = HistoryActions;
  const steps = send.mock.calls
    .map(([{ type }]) => type)
    .filter((type) => type === HistoryFilterStart || type === StopLoadHistoryFilter);
  // Mounting the first list starts a request and leaving it stops that one. The second list starts
  // its own, then the returning first list starts the fourth. The late leave of the second adds no
  // stop, because the first asked last.
  expect(steps).toEqual([HistoryFilterStart, StopLoadHistoryFilter, HistoryFilterStart, HistoryFilterStart]);
  vi.useRealTimers();
});
