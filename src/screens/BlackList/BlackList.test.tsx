// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { IBlackListNumberType } from '@/server/operations/models';
import { productAC } from '@/store/actionCreatorIndex';
import { getBlackListInfo, getCurrentProductInfo, getLoadersRequestState } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { press } from '@/testing/user';
import { IAddNumberToBlackListAction } from '@/texts/enums/screenModes';
import { AddNumberToBlackList } from './AddNumberToBlackList';
import { BlackList } from './BlackList';
import { toListed } from './toListed';

/**
 * The general failure text, as opposed to those shown under a field.
 */
const FAILED = 'Не удалось выполнить действие, попробуйте позже.';
/**
 * Collects what would have been shown as dialogs. It is emptied in place before each test, because
 * the mock below keeps pushing to this same array.
 */
const alerts: unknown[] = [];
// Vitest lifts this call above the imports. That works because `alerts` is touched only when a
// dialog is shown, long after the array exists.
vi.mock('@/platform/dialogs/dialogs', () => ({
  showAlert: ({ message }: { message: string }) => alerts.push(message),
}));

/**
 * Set anew before each test, so it can be read only inside tests and the helpers they call.
 */
let app: Awaited<ReturnType<typeof startTestStore>>;
beforeEach(async () => {
  alerts.length = 0;
  app = await startTestStore();
  await app.signIn('calls');
});

/**
 * The operator's own record of a number. Reading it shows what really got there, whatever the
 * screen says; writing to it acts as a colleague would.
 */
const exchange = (id: string) => app.operator.account('100160').product(id);
/**
 * Waits until both the product's information and its black list are in the store, so a test can
 * change the operator's side afterwards and know that the app still holds the older values.
 */
const choose = async (id: string) => {
  act(() => app.dispatch(productAC.setProduct({ id } as never)));
  await app.until((state) => getCurrentProductInfo(state) && getBlackListInfo(state));
};

// 416000002 lacks the option and 416000001 has it.
it('sells the option where it is missing, and then shows the list', async () => {
  await choose('416000002');
  renderScreen(BlackList, { store: app.store });
  await screen.findByText('Подключите услугу');
  press('Подключить');
  expect(await screen.findByText('spam@sip.example.ru')).toBeTruthy();
  expect(screen.getByText('Услуга подключена')).toBeTruthy();

  // The switch to another number happens while the screen is mounted, so this also covers the
  // remount by key in `BlackList`.
  await choose('416000001');
  expect(screen.queryByText('Подключите услугу')).toBeNull();
});

it('shows what the exchange holds after a refusal, sends the switch again, and lets strangers in only after a second thought', async () => {
  await choose('416000001');
  const { black } = exchange('416000001');
  // Changed after the list was loaded: the screen starts with the old value and has to catch up by
  // its own reading.
  black.allow_unknown_number = false;
  renderScreen(BlackList, { store: app.store });
  await screen.findByText('spam@sip.example.ru');
  const flip = () => fireEvent.click(screen.getByRole('switch'));
  // The list of before stays until the new one has come.
  const isOn = () => (screen.getByRole('switch') as HTMLInputElement).checked;
  await waitFor(() => expect(isOn()).toBe(false));

  // Two flips end where they began, at false. Nothing signals that a change did not happen, so the
  // test waits 600 ms before it looks.
  flip();
  flip();
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(black.allow_unknown_number).toBe(false);

  // One refusal only: the switch falls back to false with one alert, and the next flip goes
  // through.
  app.operator.faults.set({ on: 'changeBlackWhiteListMode', result: { status: 3100 }, times: 1 });
  flip();
  await waitFor(() => expect(alerts).toEqual([FAILED]));
  expect(isOn()).toBe(false);
  flip();
  await waitFor(() => expect(black.allow_unknown_number).toBe(true));

  // Of two decisions in a row the last tells, also when the list can't be read again.
  app.operator.faults.set({ on: '*', answer: 504 });
  // The switch goes from true to false and back to true while every request fails. Both flips
  // together may add one alert, making two in all.
  flip();
  flip();
  await waitFor(() => expect(alerts).toEqual([FAILED, FAILED]));
  // Leaves time for a surplus alert, which `waitFor` alone would miss by passing at the first
  // match.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(alerts).toHaveLength(2);
  expect(isOn()).toBe(true);
  app.operator.faults.clear();

  // Here the operator makes the change but its answer is lost. The value does become false, so no
  // failure may be told and the count stays at two.
  app.operator.faults.set({ on: 'changeBlackWhiteListMode', answer: 504, acts: true, times: 1 });
  flip();
  await waitFor(() => expect(black.allow_unknown_number).toBe(false));
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(alerts).toHaveLength(2);
});

it('leaves a white list in force that a colleague has switched on, and says so', async () => {
  await choose('416000001');
  const { black } = exchange('416000001');
  renderScreen(BlackList, { store: app.store });
  await screen.findByText('spam@sip.example.ru');
  // The reading on start has to be over first. Otherwise it could already bring the white list,
  // and the switch would be gone before the click.
  await app.until((state) => getLoadersRequestState(state, 'LoadBlackList') === 'success');
  black.active = 'white';
  // Remembered to prove that the click changed neither the mode nor this setting.
  const allowed = black.allow_unknown_number;
  fireEvent.click(screen.getByRole('switch'));
  await screen.findByText('Включен белый список. Черный список сейчас не действует.');
  expect(black).toMatchObject({ active: 'white', allow_unknown_number: allowed });
  expect(screen.queryByRole('switch')).toBeNull();
  expect(screen.queryByText('Добавить телефон')).toBeNull();
  expect(alerts).toEqual([]);
});

it('blocks no caller in vain while a colleague has switched on the white list', async () => {
  await choose('416000001');
  const { black } = exchange('416000001');
  // Set behind the app's back, after `choose` has loaded the list, so the form opens without the
  // warning and learns of the white list only on adding.
  black.active = 'white';
  const action = IAddNumberToBlackListAction.create;
  const params = { action, blackListNumberType: IBlackListNumberType.tel, number: '79161234567' };
  const { navigated } = renderScreen(AddNumberToBlackList, { store: app.store, params });
  press('Добавить');
  await screen.findByText('Включен белый список. Черный список сейчас не действует.');
  expect(black.list_numbers.map(({ number }) => number)).not.toContain('79161234567');
  // The form stays open, since nothing was saved.
  expect(navigated).toEqual([]);
});

it('removes an entry only in the editing mode and when asked twice', async () => {
  await choose('416000001');
  const { navigated } = renderScreen(BlackList, { store: app.store });
  // Outside the editing mode a tap opens the entry.
  fireEvent.click(await screen.findByText('79261112233'));
  expect(navigated).toMatchObject([{ name: 'AddNumberToBlackList', params: { number: '79261112233' } }]);

  // In the editing mode the same tap asks about removal, and the second press confirms it.
  press('Править');
  fireEvent.click(screen.getByText('79261112233'));
  press('Удалить');
  await waitFor(() => expect(screen.queryByText('79261112233')).toBeNull());
  expect(exchange('416000001').black.list_numbers).toHaveLength(2);
  // Still the one navigation from before: the tap in the editing mode opened nothing.
  expect(navigated).toHaveLength(1);
});

// Ten digits without separators get a 7 in front when they start with 9, as in '9161234567', but
// '4951234567' stays as typed. Written as '495 123-45-67' the same digits do get the 7.
it.each([
  ['+7 916 123-45-67', '79161234567'],
  ['8 (916) 123-45-67', '79161234567'],
  ['89161234567', '79161234567'],
  ['(916) 123-45-67', '79161234567'],
  ['495 123-45-67', '74951234567'],
  ['9161234567', '79161234567'],
  ['4951234567', '4951234567'],
  ['+375 29 123-45-67', '375291234567'],
  // A "+" right before the digits, ranges and masks say something else.
  ['+79161234567', '+79161234567'],
  ['74951110000-74951119999', '74951110000-74951119999'],
  ['+7495111-7495112', '+7495111-7495112'],
  ['7 916*', '7 916*'],
  ['101', '101'],
])('lists %s as %s', (typed, listed) => expect(toListed(typed)).toBe(listed));

it('says under the number what is wrong with it, and closes once it is saved', async () => {
  await choose('416000001');
  const { navigated } = renderScreen(AddNumberToBlackList, {
    store: app.store,
    params: { action: IAddNumberToBlackListAction.create, blackListNumberType: IBlackListNumberType.tel },
  });
  // Relies on the order in the form: the number comes first, then the comment.
  const [number, comment] = screen.getAllByRole('textbox');
  const add = (value: string) => {
    fireEvent.change(number, { target: { value } });
    press('Добавить');
  };
  // Both refusals come from the same open form, and the second text replaces the first.
  add('12');
  await screen.findByText('Введен невалидный номер');
  add('79261112233');
  await screen.findByText('Запись с данным номером уже существует');
  expect(navigated).toEqual([]);

  fireEvent.change(comment, { target: { value: ' Реклама ' } });
  // The spaces around the mask and the comment must not reach the operator, and the mask keeps its
  // asterisk.
  add(' 7900* ');
  await waitFor(() => expect(navigated).toMatchObject([{ type: 'back' }]));
  expect(exchange('416000001').black.list_numbers.at(-1)).toMatchObject({
    number: '7900*',
    comment: 'Реклама',
  });
});
