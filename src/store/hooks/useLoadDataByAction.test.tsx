// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { ILoaderName, Loader, RequestState } from '@/server/loaders';
import { surround } from '@/testing/renderScreen';
import { financeAC, graphAPIAC } from '../actionCreatorIndex';
import { getLoadersRequestState } from '../selectorIndex';
import { useLoadDataByAction } from './useLoadDataByAction';

/**
 * The action and the hook share this loader; its key is where the hook looks for the outcome.
 */
const loader = new Loader(ILoaderName.GetInvoice);
const start = () =>
  financeAC.getInvoiceStart({ amountPayment: 1, email: 'a@b.ru', invoiceType: 'VAT', loader });

/**
 * Renders the hook in a store of its own. The spy is set before rendering, because the load on
 * start is dispatched while the hook mounts.
 */
function openScreen(saveDataOnUnmount = false) {
  const { store, wrapper } = surround();
  const dispatch = vi.spyOn(store, 'dispatch');
  const told = { success: vi.fn(), failure: vi.fn() };
  const screen = renderHook(
    () =>
      useLoadDataByAction({
        dispatchFn: start,
        loader,
        loadOnStart: true,
        onSuccessLoad: told.success,
        onFailureLoad: told.failure,
        saveDataOnUnmount,
      }),
    { wrapper },
  );
  // `state` reads the store directly, so it still answers after the hook has unmounted.
  return { store, dispatch, told, screen, state: () => getLoadersRequestState(store.getState(), loader.key) };
}

it('loads with the screen, tells each outcome once and shows a reload as one', () => {
  const { store, dispatch, told, screen } = openScreen();
  expect(dispatch).toHaveBeenCalledExactlyOnceWith(start());

  // The outcome is put into the store by hand; `act` lets the effects run before the check.
  act(() => {
    store.dispatch(graphAPIAC.loaderError({ loader, error: 'нет' }));
  });
  expect(told.failure).toHaveBeenCalledExactlyOnceWith('нет');

  act(() => {
    store.dispatch(graphAPIAC.loaderStart({ loader }));
  });
  expect(screen.result.current.isLoading).toBe(true);

  act(() => {
    store.dispatch(graphAPIAC.loaderSuccess({ loader }));
  });
  // The success callback has run once although the state passed through an error and a reload
  // first.
  expect(told.success).toHaveBeenCalledOnce();
});

it('takes no outcome of an earlier screen for its own', () => {
  const { store, wrapper } = surround();
  // The error is in the store before the hook mounts, so its first effect sees a finished state.
  // The hook skips that first report because `loadOnStart` is set.
  store.dispatch(graphAPIAC.loaderError({ loader }));
  const onFailureLoad = vi.fn();
  const open = () => useLoadDataByAction({ dispatchFn: start, loader, loadOnStart: true, onFailureLoad });
  renderHook(open, { wrapper });
  expect(onFailureLoad).not.toHaveBeenCalled();
});

// By default, closing after an outcome clears the loader back to its initial state;
// `saveDataOnUnmount` skips that step and leaves the success for the next reader.
it.each([
  [false, RequestState.initial],
  [true, RequestState.success],
])('closes with the outcome kept: %s', (isKept, left) => {
  const { store, screen, state } = openScreen(isKept);
  // The load has to end before the unmount, since the hook clears just a success or an error.
  act(() => {
    store.dispatch(graphAPIAC.loaderSuccess({ loader }));
  });
  screen.unmount();

  expect(state()).toBe(left);
});
