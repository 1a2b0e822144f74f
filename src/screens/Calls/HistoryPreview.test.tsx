// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { ILoaderName, Loader } from '@/server/loaders';
import { alertAC, cycleAC, graphAPIAC, historyAC } from '@/store/actionCreatorIndex';
import { renderInApp } from '@/testing/renderScreen';
import { HistoryDetailModal } from './HistoryDetailModal';

// `vi.mock` is lifted above the imports, so the replacement is imported inside the factory.
vi.mock('@/platform/device/sound', () => import('@/testing/silentSound'));

/**
 * Carries the name under which the sheet looks up its request state, so failures and successes
 * sent with it reach the sheet.
 */
const loader = new Loader(ILoaderName.HistoryDetailPreview);
const push = (contextId: string) =>
  historyAC.openHistoryPreview({ productId: '7', contextId, loader, takeUntil: 'CloseHistoryPreview' });
const answer = (context_id: string) => {
  const call = { context_id, external_number_desc: `Клиент ${context_id}`, context_start_time: '' };
  return cycleAC.cycleSuccess({
    historyOnes: { callsHistoryOneCallResult: { data: { [context_id]: call } } },
  });
};

it('opens for each push, whatever closed it before, and can try a failed call again', async () => {
  const { dispatch, store, getActions } = renderInApp(<HistoryDetailModal />);
  const preview = () => store.getState().history.historyPreview;
  dispatch(answer('1'));
  dispatch(push('1'));
  // Waiting is needed even though the call is known: the modal imports the sheet only after the
  // first push.
  expect(await screen.findByText('Клиент 1')).toBeTruthy();

  // Every navigation closes the open alerts.
  dispatch(alertAC.closeAllAlerts());
  // Nobody has pressed the sheet's own button here, and the preview must be cleared all the same.
  await waitFor(() => expect(preview()).toBeNull());
  dispatch(graphAPIAC.loaderError({ loader }));
  dispatch(push('2'));
  fireEvent.click(await screen.findByRole('button', { name: /Попробовать снова/ }));
  // The pushes for `1` and `2` and the retry, which sends the same action again, make three.
  expect(getActions().filter(({ type }) => type === push('2').type)).toHaveLength(3);

  // The sheet holds a call back while its request runs, so the request has to end as well as the
  // call arrive.
  dispatch(graphAPIAC.loaderSuccess({ loader }));
  dispatch(answer('2'));
  expect(await screen.findByText('Клиент 2')).toBeTruthy();
  fireEvent.click(screen.getByRole('button', { name: 'Закрыть' }));
  await waitFor(() => expect(preview()).toBeNull());
});
