// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { appAC } from '@/store/actionCreatorIndex';
import { getAccount, getEmployees, getGroupsList } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { press } from '@/testing/user';
import { AddGroup } from './AddGroup';
import { EditGroup } from './EditGroup';

/**
 * Replaced before each test, so the helpers below must read it when called and not keep a copy.
 */
let app: Awaited<ReturnType<typeof startTestStore>>;
// The mock is shared by all tests, and its calls are cleared here, or toHaveBeenCalledOnce would
// count those of earlier tests.
beforeEach(async () => {
  onSuccess.mockClear();
  app = await startTestStore();
});

/**
 * The operator's side of the first product. Tests change it to prepare data and read it to see
 * what was really saved, apart from the store.
 */
const exchange = (login = 'demo') => {
  const account = app.operator.account(login);
  return account.product(account.profile.products[0].id);
};

/**
 * Waits for the groups, since open looks them up in the store right after this.
 */
async function start() {
  await app.signIn();
  await app.chooseProduct();
  await app.until((state) => getGroupsList(state).length);
}

const onSuccess = vi.fn();

async function openNew() {
  await start();
  return renderScreen(AddGroup, { store: app.store, params: { onSubmit: onSuccess } });
}

/**
 * With isStart false the app stays signed in as it is, which lets a test open a second form or
 * bring its own account. A name that isn't in the store throws at once instead of rendering an
 * empty form.
 */
async function open(name: string, isStart = true) {
  if (isStart) await start();
  const group = getGroupsList(app.getState()).find((one) => one.name === name);
  if (!group) throw new Error(`There is no group ${name}`);
  return renderScreen(EditGroup, { store: app.store, params: { group, onEditGroupSuccess: onSuccess } });
}

/**
 * Replaces the whole value in one change, as opposed to typing key by key.
 */
const fill = (field: string, value: string) =>
  fireEvent.change(screen.getByRole('textbox', { name: field }), { target: { value } });

it('creates one group, however often the header is pressed, once its name and its number are good', async () => {
  const { navigated } = await openNew();
  const before = exchange().groups.length;
  // A single space counts as empty, so the required-field message must appear without any waiting.
  fill('Название', ' ');
  press('Сохранить');
  expect(screen.getByText('Поле обязательно для заполнения')).toBeTruthy();

  fill('Название', 'Новая');
  // The number already belongs to the first group: the form must name the reason and stay open.
  fill('Номер', exchange().groups[0].extension);
  press('Сохранить');
  await screen.findByText('Такой номер уже используется');
  expect(navigated).toEqual([]);

  // The space and the letter are to be dropped, so that 599 is stored.
  fill('Номер', '5 99б');
  press('Сохранить');
  // This press comes while the first is under way and the one below after success; neither may
  // create another group.
  press('Сохранить');
  await waitFor(() => expect(onSuccess).toHaveBeenCalledOnce());
  press('Сохранить');
  expect(navigated).toEqual([{ type: 'back', key: 'screen' }]);
  expect(exchange().groups).toHaveLength(before + 1);
  expect(exchange().groups.at(-1)?.extension).toBe('599');
});

it('begins the next change with what the last one saved, however late the groups are read again', async () => {
  const first = await open('Резерв');
  await screen.findByRole('textbox', { name: 'Название' });
  fill('Название', 'Ночная смена');
  // The groups are read 300 ms late, so the save is done well before a fresh list can arrive.
  app.operator.faults.set({ on: 'groups', delay: 300 });
  press('Сохранить');
  await waitFor(() => expect(onSuccess).toHaveBeenCalledOnce());
  first.unmount();

  // The group is looked up by its new name, which throws unless the store took over the saved
  // change without waiting for the list.
  await open('Ночная смена', false);
  const name = await screen.findByRole<HTMLInputElement>('textbox', { name: 'Название' });
  expect(name.value).toBe('Ночная смена');
});

it('keeps what is typed when the account is blocked meanwhile', async () => {
  const account = app.operator.account('frozen');
  // The credit comes before the form opens, so that it opens unblocked; the account is frozen only
  // after something has been typed.
  account.credit(1000);
  await openProduct(app, 'frozen');
  const { navigated, leave } = await open(getGroupsList(app.getState())[0].name, false);
  fill('Название', 'Ночная смена');
  account.status = 'FROZEN';
  app.dispatch(appAC.readShown(['account']));
  await app.until((state) => getAccount(state)?.isInsufficientFunds);
  // Leaving the screen sends a blocked form back to the employees. This one wasn't blocked when it
  // opened, so nothing may navigate, and no top-up may be offered.
  leave();
  expect(screen.queryByText('Пополнить')).toBeNull();
  expect(screen.getByRole('textbox', { name: 'Название' })).toHaveProperty('value', 'Ночная смена');
  expect(navigated).toEqual([]);
});

// The text in details has to reach the screen word for word.
it('says in the words of the server why it refuses a group', async () => {
  await open('Продажи');
  await screen.findByRole('textbox', { name: 'Название' });
  fill('Название', 'Ночная смена');
  const details = ['Недостаточно средств'];
  app.operator.faults.set({ on: 'groupUpdate', isForChanges: true, result: { status: 5005, details } });
  press('Сохранить');
  await screen.findByText('Недостаточно средств');
});

// The answer takes 50 ms and the form is unmounted before it, so the message must not depend on
// the form. Here the server's English detail is expected as a Russian explanation.
it('tells why a group stays, also when its form was left before the answer', async () => {
  const { unmount } = await open('Продажи');
  app.operator.faults.set({
    on: 'groupDelete',
    result: { status: 5005, details: ['ACD group is an ANI-route target'] },
    delay: 50,
  });
  fireEvent.click(await screen.findByRole('button', { name: 'Удалить группу' }));
  press('Удалить');
  unmount();
  await screen.findByText('Группа задействована в правиле интеллектуальной маршрутизации по номеру');
});

it('names whose secretaries lead to a group before it is deleted, and closes it with whatever shows it', async () => {
  const { groups, members } = exchange();
  const param = groups.find(({ name }) => name === 'Резерв')?.id ?? '';
  // Set before signing in, so that the employees are first read with a rule that leads to this
  // group.
  members[0].auto_secretary.rules[0].execute = { action: 'REDIRECT_GROUP', param, wait_time: null };
  const { navigated } = await open('Резерв');
  // The warning names an employee, so the employees have to be in the store before the button is
  // pressed.
  await app.until((state) => getEmployees(state).length);
  fireEvent.click(await screen.findByRole('button', { name: 'Удалить группу' }));
  await screen.findByText(/переадресует звонки автосекретарь сотрудников: Анна Соколова/);
  press('Удалить');
  // After a deletion the callback gets true.
  await waitFor(() => expect(onSuccess).toHaveBeenCalledExactlyOnceWith(true));
  expect(navigated).toEqual([{ type: 'back', key: 'screen' }]);
  await app.until((state) => getGroupsList(state).every(({ name }) => name !== 'Резерв'));
});
