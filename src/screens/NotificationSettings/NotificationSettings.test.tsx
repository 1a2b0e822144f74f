// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import type { PushSettings } from '@/server/operations/models';
import { appAC, graphAPIAC } from '@/store/actionCreatorIndex';
import { EPushNotificationEnableState } from '@/store/app/state';
import { renderScreen } from '@/testing/renderScreen';
import { stateWith } from '@/testing/stateWith';
import { NotificationSettings } from './NotificationSettings';

/**
 * Manual mode, because the own threshold of 500 goes before the calculated 150.4. One kind starts
 * as 'no', so turning all on must do more than restore the beginning.
 */
const settings: PushSettings = {
  notifications: 'yes',
  notifications_account_status_change: 'no',
  notifications_missed_calls: 'yes',
  notifications_payments: 'yes',
  notifications_limit_balance: 'yes',
  notifications_limit_balance_threshold: 500,
  notifications_limit_balance_threshold_calc: 150.4,
};
/**
 * A null in the changes replaces the value above, which is how a test removes a threshold.
 */
const open = (changes: Partial<PushSettings> = {}) => {
  const view = renderScreen(NotificationSettings, {
    state: stateWith({ settings: { ...settings, ...changes } }),
  });
  return {
    ...view,
    // Reads the actions anew at each call, so it can be asked again after later events; the
    // payloads keep the order of dispatch.
    saved: () => view.getActions().flatMap(({ type, payload }) => (type === 'SetSettings' ? [payload] : [])),
  };
};
const getSwitch = (name: string) => screen.getByRole('switch', { name });
const getField = () => screen.getByRole('textbox') as HTMLInputElement;
/**
 * Written out instead of taken from allSwitches, so that a kind left out there fails the test.
 */
const all = (value: 'yes' | 'no') => ({
  notifications: value,
  notifications_account_status_change: value,
  notifications_missed_calls: value,
  notifications_payments: value,
  notifications_limit_balance: value,
});

it('turns all kinds off and on together, but on only when the phone would show them', async () => {
  const { saved, dispatch } = open();
  const master = getSwitch('Получать уведомления');
  // Saving waits for the analytics report, hence the waitFor after it.
  fireEvent.click(master);
  await waitFor(() => expect(saved()).toEqual([all('no')]));
  expect(screen.getAllByRole('switch')).toHaveLength(1);

  // On a forbidding phone the press brings up the request for permission, and the number of saves
  // stays at 1.
  dispatch(appAC.setPushNotificationEnableState({ state: EPushNotificationEnableState.disabled }));
  fireEvent.click(master);
  expect(await screen.findByText('Пожалуйста, разрешите получение уведомлений')).toBeTruthy();
  expect(saved()).toHaveLength(1);

  dispatch(appAC.setPushNotificationEnableState({ state: EPushNotificationEnableState.enabled }));
  fireEvent.click(master);
  await waitFor(() => expect(saved().at(-1)).toEqual(all('yes')));
});

// The fraction and the spaces are dropped, and eight digits are cut to the seven allowed. Both '0'
// and '' count as 0, so they save nothing and show the error.
it.each([
  ['12.5', '12', 12],
  ['1 000,50', '1000', 1000],
  ['12345678', '1234567', 1_234_567],
  ['0', '0', null],
  ['', '', null],
])('takes "%s" for the critical balance "%s" and saves %s', (typed, shown, threshold) => {
  // The stored 500 is none of the typed sums, which matters because an unchanged threshold is not
  // saved again.
  const { saved } = open();
  fireEvent.focus(getField());
  fireEvent.change(getField(), { target: { value: typed } });
  expect(getField().value).toBe(shown);
  fireEvent.blur(getField());
  expect(saved()).toEqual(threshold ? [{ notifications_limit_balance_threshold: threshold }] : []);
  expect(screen.queryByText('Необходимо ввести сумму больше 0') === null).toBe(threshold !== null);
});

// The single payload also shows that hiding the page and showing it again saves once: the first
// save clears what was typed.
it('saves a typed critical balance also when the page is closed before its field is left', () => {
  const { saved } = open();
  fireEvent.change(getField(), { target: { value: '700' } });
  fireEvent(window, new Event('pagehide'));
  fireEvent(window, new Event('pageshow'));
  expect(saved()).toEqual([{ notifications_limit_balance_threshold: 700 }]);
});

/**
 * Goes through the alert with radio buttons, where a mark counts only after the last press.
 */
const choose = async (from: string, to: string) => {
  fireEvent.click(screen.getByText(`Тип расчета остатка: ${from}`));
  fireEvent.click(await screen.findByText(to));
  fireEvent.click(screen.getByText('Выбрать'));
};

it('saves an own critical balance once a sum stands there, also where the server has calculated none', async () => {
  const none = {
    notifications_limit_balance_threshold: null,
    notifications_limit_balance_threshold_calc: null,
  };
  const { saved } = open(none);
  // With no calculated sum to begin from, manual mode is only awaited: the field is empty and
  // nothing is saved yet.
  await choose('автоматически', 'Вручную');
  expect(getField().value).toBe('');
  // Nothing has been typed, and Number(undefined) is NaN, so leaving the field saves nothing.
  fireEvent.blur(getField());
  fireEvent.change(getField(), { target: { value: '700' } });
  expect(saved()).toEqual([]);
  // The first blur saves 700 and clears the typed text, the second finds none, and choosing the
  // mode already in force returns early.
  fireEvent.blur(getField());
  fireEvent.blur(getField());
  await choose('вручную', 'Вручную');
  expect(saved()).toEqual([{ notifications_limit_balance_threshold: 700 }]);
});

it('shows what holds, not what was typed, once the mode was chosen or a change was refused', async () => {
  const { saved, dispatch } = open();
  fireEvent.change(getField(), { target: { value: '0' } });
  await choose('вручную', 'Автоматически');
  expect(saved()).toEqual([{ notifications_limit_balance_threshold: null }]);
  expect(screen.getByText('150.4')).toBeTruthy();
  expect(screen.queryByText('Необходимо ввести сумму больше 0')).toBeNull();

  // The own threshold begins with the calculated one, rounded from 150.4 to 150.
  await choose('автоматически', 'Вручную');
  expect(saved().at(-1)).toEqual({ notifications_limit_balance_threshold: 150 });

  // Saving 700 empties the typed text, so the field follows the store when the answer brings back
  // 500.
  fireEvent.change(getField(), { target: { value: '700' } });
  fireEvent.blur(getField());
  dispatch(graphAPIAC.graphAPISuccess({ settings }));
  expect(getField().value).toBe('500');
});
