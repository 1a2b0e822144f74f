// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { graphAPIAC } from '@/store/actionCreatorIndex';
import { HistoryActions } from '@/store/actionTypeIndex';
import { renderScreen } from '@/testing/renderScreen';
import { stateWith } from '@/testing/stateWith';
import { HistoryDetail } from './HistoryDetail';

/**
 * Fields in `more` are spread last, so they replace the defaults, as the empty
 * `external_number_desc` of the conference does.
 */
const call = (id: string, more: object = {}) => ({
  context_id: id,
  external_number_desc: `Клиент ${id}`,
  context_start_time: '2026-05-04 10:20:30',
  talk_duration: 0,
  context_calls: [{ call_abonent_info: 'Анна 101' }],
  ...more,
});

/**
 * Opens the screen for call `1` on exchange `7`. The calls in `known` are put into the store under
 * their `context_id`, where the screen looks them up.
 */
const open = (known: object[], changeNeedUpdate = vi.fn()) => {
  const data = Object.fromEntries(known.map((one) => [(one as { context_id: string }).context_id, one]));
  const view = renderScreen(HistoryDetail, {
    params: { id: '1', changeNeedUpdate },
    state: stateWith(
      { historyOnes: { callsHistoryOneCallResult: { data } } as never },
      { product: { product: { id: '7' } } as never },
    ),
  });
  // Reads the list of actions anew at each call, so a test can compare it before and after a
  // click.
  const asked = () =>
    view
      .getActions()
      .filter(({ type }) => type === HistoryActions.LoadCallStart)
      .map(({ payload }) => payload);
  return { ...view, asked, changeNeedUpdate };
};

it('asks for a call that is not at hand, and again after a failure', () => {
  const { asked, dispatch } = open([]);
  expect(asked()).toMatchObject([{ contextId: '1', productId: '7' }]);
  // The failure must carry the loader of the screen's own request, as the screen builds one for
  // each call id and follows the state under its key.
  dispatch(graphAPIAC.loaderError({ loader: asked()[0].loader }));
  fireEvent.click(screen.getByRole('button', { name: /Попробовать снова/ }));
  expect(asked()).toHaveLength(2);
});

it('names a conference without anybody outside, and no cost before it is known', () => {
  // The talk time must not be 0, or the totals would be missing as a whole and the absent cost
  // would prove nothing. 60 seconds appear as 00:01:00.
  open([call('1', { external_number_desc: '', talk_duration: 60, context_cost: null })]);
  expect(screen.getByText('Аудиоконференция')).toBeTruthy();
  expect(screen.getByText('00:01:00')).toBeTruthy();
  expect(screen.queryByText('Стоимость')).toBeNull();
});

it('shows a known call at once, with the call that returned it, and reads it again for its recording', () => {
  const { asked, navigated, changeNeedUpdate } = open([call('1', { recall_context_id: '2' }), call('2')]);
  expect(screen.getByText('Клиент 1')).toBeTruthy();
  expect(screen.getByText('Клиент 2')).toBeTruthy();
  // Both calls are in the store and are requested all the same, the opened one first.
  expect(asked()).toMatchObject([{ contextId: '1' }, { contextId: '2' }]);

  fireEvent.click(screen.getByRole('button', { name: 'Назад' }));
  // Leaving by the back button reports to the opener once, before the step back.
  expect(changeNeedUpdate).toHaveBeenCalledExactlyOnceWith(false);
  expect(navigated).toMatchObject([{ type: 'back' }]);
});
