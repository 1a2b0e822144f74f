// @vitest-environment jsdom
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { Navigator } from '@/navigation/NavigationService';
import { ILoaderName, Loader, productInfoLoader } from '@/server/loaders';
import type { Account, Member, Product, ProductInfo } from '@/server/operations/models';
import { LocalStore } from '@/services/LocalStore';
import { graphAPIAC, historyAC, productAC } from '@/store/actionCreatorIndex';
import { HistoryActions } from '@/store/actionTypeIndex';
import type { HistoryFilter } from '@/store/history/filter';
import { renderScreen } from '@/testing/renderScreen';
import { stateWith } from '@/testing/stateWith';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { History } from './History';

/**
 * Differs from the filter of a first load in both employees and dates, so a test can tell whether
 * it was kept or reset.
 */
const SHOWN = { screen: IHistoryScreensNames.History, employees: ['7'], dateRange: { unit: dateUnit.week } };
const product = (id: string) => ({ id, name: id }) as Product;
/**
 * Serves both as a starting state and as an answer from the server: `info('1', '2')` holds an
 * entry for each of the two ids.
 */
const info = (...ids: string[]) => ({
  productInfo: Object.fromEntries(ids.map((id) => [id, { id } as ProductInfo])),
});

/**
 * Leaving out `chosen` means exchange 1, while null means that none is chosen yet.
 */
function open(data: Parameters<typeof stateWith>[0], chosen: Product | null = product('1')) {
  const view = renderScreen(History, { state: stateWith(data, { product: { product: chosen } }) });
  // Counts the requests that were started, in order. `setFilterSuccess` puts a filter into the
  // store without adding to them.
  const getLoads = () =>
    view
      .getActions()
      .filter(({ type }) => type === HistoryActions.HistoryFilterStart)
      .map(({ payload }) => payload as HistoryFilter);
  return { ...view, getLoads };
}

beforeEach(async () => {
  await LocalStore.storeData('ONBOARDING_HISTORY_SHOWN', 'true');
  // Set anew each time, because some tests below switch it to another tab.
  Navigator.stack = 'HistoryStack';
});

it('loads as soon as the exchange is known, and offers to try again when it stays unknown', () => {
  const { dispatch, getLoads, getActions } = open({}, null);
  expect(screen.getByRole('progressbar')).toBeTruthy();

  dispatch(productAC.setProduct(product('1')));
  dispatch(graphAPIAC.loaderError({ loader: productInfoLoader, error: 'нет' }));
  act(() => screen.getByRole('button', { name: /Попробовать снова/ }).click());
  expect(getActions().at(-1)).toEqual(
    productAC.startLoadProductInfo({ productId: '1', loader: productInfoLoader }),
  );
  // The retry asks only for the product information; the history has to wait until that has
  // arrived.
  expect(getLoads()).toEqual([]);

  dispatch(graphAPIAC.graphAPISuccess(info('1')));
  expect(getLoads()).toMatchObject([{ offset: 0, limit: 100, dateRange: { unit: dateUnit.day } }]);
});

it('goes on telling that it has failed when another list ends the same loader well', () => {
  const { dispatch } = open(info('1'));
  const loader = new Loader(ILoaderName.History);
  dispatch(graphAPIAC.loaderError({ loader, error: 'нет' }));
  // Both actions carry the same loader, so its good end alone must not take away the message. Only
  // pressing the button does, and the progress bar takes its place.
  dispatch(graphAPIAC.loaderSuccess({ loader }));
  act(() => screen.getByRole('button', { name: /Попробовать снова/ }).click());
  expect(screen.getByRole('progressbar')).toBeTruthy();
});

it('keeps its filter while another tab is open and for the same exchange, but no employees of another', () => {
  vi.useFakeTimers();
  const { dispatch, getLoads, getActions, leave, comeBack } = open(info('1', '2'));
  dispatch(historyAC.setFilterSuccess(SHOWN));

  // A call that was opened in the same tab.
  leave();
  act(() => vi.advanceTimersByTime(1000));
  comeBack();
  // The one request is that of the first opening: coming back within the same tab asks for
  // nothing.
  expect(getLoads()).toHaveLength(1);

  leave();
  // The stack is what makes this absence different from the one before: after the same second the
  // history is cleared, and coming back loads it again.
  Navigator.stack = 'DashboardStack';
  act(() => vi.advanceTimersByTime(1000));
  expect(getActions().at(-1)).toEqual(historyAC.clearHistory(IHistoryScreensNames.History));
  // Pulling the home screen chooses the exchange anew.
  dispatch(productAC.setProduct(null));
  dispatch(productAC.setProduct(product('1')));
  // Choosing an exchange while the screen is left must not start a request; that waits for
  // `comeBack`.
  expect(getLoads()).toHaveLength(1);
  comeBack();
  expect(getLoads().at(-1)).toMatchObject({ employees: ['7'], dateRange: { unit: dateUnit.week } });

  dispatch(productAC.setProduct(product('2')));
  // Employees belong to one exchange, so for another one the filter begins afresh, with no
  // employees and a single day.
  expect(getLoads().at(-1)).toMatchObject({ employees: [], dateRange: { unit: dateUnit.day } });
  vi.useRealTimers();
});

it('asks anew on another day, once, wherever its user comes back from', () => {
  vi.useFakeTimers();
  const { getLoads, leave, comeBack } = open(info('1'));
  // The first round stays in the tab and the second goes to another, where the history is also
  // cleared. Two reasons to load must still give one request, so the count is taken anew in each
  // round.
  for (const stack of ['HistoryStack', 'DashboardStack']) {
    const before = getLoads().length;
    leave();
    Navigator.stack = stack;
    // Fake timers move the date as well, and a full day changes it whatever the hour at which the
    // test runs.
    act(() => vi.advanceTimersByTime(24 * 60 * 60_000));
    comeBack();
    expect(getLoads()).toHaveLength(before + 1);
  }
  // The last test waits with `findByRole`, which needs real time to pass.
  vi.useRealTimers();
});

it('no longer asks for employees who have been deleted, once it is known who there is', () => {
  const { dispatch, getLoads } = open(info('1'));
  dispatch(historyAC.setFilterSuccess({ ...SHOWN, employees: ['7', '8'] }));
  // As long as the members are unknown, 8 cannot be told from an existing employee, so nothing is
  // asked again.
  expect(getLoads()).toHaveLength(1);
  dispatch(graphAPIAC.graphAPISuccess({ members: [{ id: '6' }, { id: '7' }] as Member[] }));
  expect(getLoads()).toHaveLength(2);
  // Of 7 and 8 only 7 is among the members, and the shorter filter starts from the first entry.
  expect(getLoads()[1]).toMatchObject({ employees: ['7'], offset: 0 });
});

it('gives way to the notice only as long as the account lacks money', () => {
  const account = (isInsufficientFunds: boolean) => ({ account: { isInsufficientFunds } as Account });
  const { dispatch, getLoads } = open({ ...info('1'), ...account(true) });
  expect(screen.getByText('Ваш лицевой счет заблокирован')).toBeTruthy();
  // The notice also holds back the request, which then starts by itself once the account is in
  // order.
  expect(getLoads()).toEqual([]);

  dispatch(graphAPIAC.graphAPISuccess(account(false)));
  expect(screen.queryByText('Ваш лицевой счет заблокирован')).toBeNull();
  expect(getLoads()).toHaveLength(1);
});

it('keeps what its list shows from shining through behind the hint', async () => {
  // Replaces the mark that `beforeEach` has stored, so that the hint appears.
  await LocalStore.storeData('ONBOARDING_HISTORY_SHOWN', '');
  const { dispatch } = open(info('1'));
  const hint = await screen.findByRole('button', { name: 'Перейти к истории вызовов' });
  // The failure happens behind the hint. It must stay hidden until the hint is closed and then
  // appear without another action.
  dispatch(graphAPIAC.loaderError({ loader: new Loader(ILoaderName.History), error: 'нет' }));
  expect(screen.queryByText(/Попробовать снова/)).toBeNull();
  act(() => hint.click());
  expect(screen.getByText(/Попробовать снова/)).toBeTruthy();
});
