// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { View } from 'react-native';
import { beforeEach, expect, it } from 'vitest';
import type { ParamsOf } from '@/navigation/routeParams';
import { AddEmployee } from '@/screens/Employees/AddEmployee';
import { ILoaderName, RequestState, updateEmployeeLoader } from '@/server/loaders';
import { appAC, employeesAC } from '@/store/actionCreatorIndex';
import {
  getEmployees,
  getGroupsList,
  getLoadersRequestState,
  getProductId,
  getProductRoles,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { renderScreen } from '@/testing/renderScreen';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { press, type } from '@/testing/user';
import { deviceForCreateEmployeeList } from '@/texts/enums/dialOptions';
import { InitialConfigurationSteps } from '@/texts/enums/firstSteps';
import { explainFailure } from './explainFailure';

/**
 * Assigned anew before each test. The test about the fee replaces it once more, to sign in to
 * another account.
 */
let app: Awaited<ReturnType<typeof startTestStore>>;
beforeEach(async () => {
  app = await startTestStore();
  await openProduct(app);
});

/**
 * Reads what the input holds now, which lets a test compare the normalized value with what was
 * typed.
 */
const value = (label: string) => screen.getByLabelText<HTMLInputElement>(label).value;

/** Opens the form for a new employee of the first group, filled in up to the number. */
function fill(more?: ParamsOf<'AddEmployee'>) {
  // Needs groups and roles in the store already. The spread of more comes last, so a caller can
  // take the group out again with { group: undefined }.
  const [group] = getGroupsList(app.getState());
  const view = renderScreen(AddEmployee, { store: app.store, params: { isCreate: true, group, ...more } });
  // Stands in for the picker pages, which are not rendered: a press on the row makes the form
  // navigate, and the callback in those params is then called as the page would do. The pop takes
  // that step off the list, so tests can count navigations from zero afterwards.
  const choose = (row: RegExp, hand: (params: never) => void) => {
    press(row);
    const { params } = view.navigated.pop() as { params?: unknown };
    act(() => hand(params as never));
  };
  choose(/^На что/, ({ setDevice }: ParamsOf<'CreateEmployeeMobileChange'>) =>
    setDevice(deviceForCreateEmployeeList[0]),
  );
  choose(/^Роль/, ({ getRole }: ParamsOf<'RoleChange'>) => getRole(getProductRoles(app.getState())[0]));
  type('Фамилия и имя', 'Роман Никитин');
  // The leading zero does not survive: the field ends up with 113, as the first test checks.
  type('Внутренний номер', '0113');
  return view;
}
/** The sample exchange pays for further employees. */
const save = () => {
  // The first press only raises the question about the fee, the second accepts it and creates.
  // With free places left there would be no second button to press.
  press('Готово');
  press('Добавить');
};

it('keeps what was typed when another employee has the number, and creates him once it is free', async () => {
  const { navigated } = fill();
  type('Мобильный телефон', '89035551001');
  save();
  await screen.findByText(/неуникальный номер телефона.*Петр Ким/, undefined, { timeout: 5000 });
  // A refusal must neither clear the form nor leave it, so the other fields keep their values and
  // nothing has navigated.
  expect([value('Фамилия и имя'), value('Внутренний номер')]).toEqual(['Роман Никитин', '113']);
  expect(navigated).toEqual([]);

  const details = ['Недостаточно средств'];
  // Refuses one creation only, so that the save after it can succeed.
  app.operator.faults.set({ on: 'memberCreate', result: { status: 5005, details }, times: 1 });
  type('Мобильный телефон', '+7 (903) 555-77-88');
  save();
  await screen.findByText('Недостаточно средств');

  // One digit too many: the field keeps the ten digits after +7 and ignores the last 9.
  type('Мобильный телефон', '+7 903 555-77-889');
  expect(value('Мобильный телефон')).toBe('+7 903 555-77-88');
  save();
  await waitFor(() => expect(navigated).toHaveLength(1), { timeout: 5000 });
  await app.until((state) => getEmployees(state).some(({ name }) => name === 'Роман Никитин'));
});

it('takes a contact without the extension that follows his number', async () => {
  const { navigated } = fill();
  press('Добавить из списка контактов');
  await waitFor(() => expect(navigated).toHaveLength(1));
  const { params } = navigated[0] as { params: ParamsOf<'ContactList'> };
  // The leading 8 becomes +7, and the 101 after the comma must not end up in the mobile number.
  const phoneNumbers = [{ label: 'work', number: '8 (903) 555-77-88, 101' }];
  act(() => params.getContact({ recordID: '1', givenName: 'Анна', phoneNumbers }));
  expect([value('Фамилия и имя'), value('Мобильный телефон')]).toEqual(['Анна', '+7 903 555-77-88']);
});

it('leads whoever sets up an exchange to the next step once he has added somebody, else back to this one', async () => {
  const { step1, step2 } = InitialConfigurationSteps;
  const params = { goBackToInitialConfigurationStep: step2 };
  // A list of exactly one step, so a second navigation would fail the comparison too.
  const leadsTo = (step: string) => [
    expect.objectContaining({ name: 'InitialConfiguration', params: { step } }),
  ];
  // These params have neither isCreate nor a member, which still opens the form for a new
  // employee.
  const cancelled = renderScreen(AddEmployee, { store: app.store, params });
  press('Отмена');
  expect(cancelled.navigated).toEqual(leadsTo(step1));
  // Taken down before the next form is rendered, else its fields and buttons would be found twice.
  cancelled.unmount();

  const { navigated } = fill(params);
  type('Мобильный телефон', '89035557788');
  save();
  await waitFor(() => expect(navigated).toEqual(leadsTo(step2)), { timeout: 5000 });
});

it.each([
  ['stays', 1],
  ['has left', 0],
])(
  'takes him into his groups although only a reading tells that he exists: the user %s',
  async (_, steps) => {
    const { navigated, rerender } = fill();
    type('Мобильный телефон', '89035557788');
    // The creation is carried out but answered with 504, so the answer itself does not tell that
    // he exists.
    app.operator.faults.set({ on: 'memberCreate', answer: 504, acts: true, times: 1 });
    save();
    // Takes the form away while the saving is still under way. The number of steps serves as the
    // flag here and as the expected count of navigations below: a form that stays leaves once, one
    // that is gone only has its outcome told in a message.
    if (!steps) rerender(<View />);
    const { members, groups } = app.operator.account('demo').product(getProductId(app.getState()) ?? '');
    if (steps) await waitFor(() => expect(navigated).toHaveLength(steps), { timeout: 8000 });
    else await screen.findByText('Сотрудник создан', undefined, { timeout: 8000 });
    expect(navigated).toHaveLength(steps);
    // An empty rest proves that the failed answer did not lead to a second creation.
    const [{ id }, ...others] = members.filter(({ name }) => name === 'Роман Никитин');
    expect(others).toEqual([]);
    expect(groups[0].members.map((member) => member.id)).toContain(id);
  },
);

it.each([
  ['a colleague takes the last free place', false],
  ['nobody can tell how many there are', true],
])('asks before a further employee costs a fee: %s', async (_, isUnknown) => {
  // Fetched before app is replaced, since afterwards app.operator belongs to the new store.
  const colleagues = app.operator.account('demo').openProducts[0].members.slice(0, 3);
  app = await startTestStore();
  await app.signIn('new');
  await app.chooseProduct();
  await app.until((state) => getProductRoles(state).length);
  const [product] = app.operator.account('new').openProducts;
  const { navigated } = fill({ group: undefined });
  type('Мобильный телефон', '89035557788');
  // The form's own reading of the employees has to end first. Only then is the count in the store
  // out of date when the colleagues join, or the next reading the one that fails, so that the
  // question must come from the saving and not from the comparison in submit.
  await app.until(
    (state) => getLoadersRequestState(state, ILoaderName.EmployeesList) === RequestState.success,
  );
  if (isUnknown) app.operator.faults.set({ on: 'members', answer: 500 });
  else product.members.push(...colleagues);
  const count = product.members.length;
  press('Готово');
  await screen.findByText(/бесплатно добавить только 3 сотрудника. При добавлении 4-го/, undefined, {
    timeout: 5000,
  });
  // Nobody may have been created while the question is open. Accepting it below adds exactly one.
  expect(product.members).toHaveLength(count);

  press('Добавить');
  await waitFor(() => expect(navigated).toHaveLength(1), { timeout: 5000 });
  expect(product.members).toHaveLength(count + 1);
});

it.each([
  ['leaves with a word', 1],
  ['tells whoever has left', 0],
])('%s when he exists but a group refused him: saving again would make a second one', async (_, steps) => {
  const { navigated, rerender } = fill();
  type('Мобильный телефон', '89035557788');
  // Only the group update fails while the creation goes through, so he exists without his group.
  app.operator.faults.set({ on: 'groupUpdate', answer: 500 });
  save();
  if (!steps) rerender(<View />);
  await screen.findByText(/создан, но не добавлен/, undefined, { timeout: 5000 });
  // A mounted form goes back one step although the saving failed in part; one that is gone must
  // not navigate at all.
  expect(navigated.map(({ type }) => type)).toEqual(steps ? ['back'] : []);
});

it('names the groups that his deletion, or his leaving them, leaves without anybody to take their calls, and whose secretaries lead to him', async () => {
  const { groups, members } = app.operator.account('demo').product(getProductId(app.getState()) ?? '');
  const [first, second, third] = groups;
  const [only, other] = members;
  // Replaces the members of a group by the given pairs of person and active flag. The remaining
  // fields are copied from a member of the first group, and the order counts from 1.
  const put = (group: typeof first, ...list: [{ id: string; name: string }, boolean][]) => {
    group.members = list.map(([{ id, name }, active], index) => ({
      ...first.members[0],
      id,
      name,
      active,
      order: index + 1,
    }));
  };
  // The employee called only is active in all three groups. The third has another active member,
  // the second an inactive one and the first nobody else, so his going empties the first and the
  // second but not the third.
  put(third, [only, true], [other, true]);
  put(second, [only, true], [other, false]);
  put(first, [only, true]);
  // Gives the other employee an active rule that forwards to the one being deleted.
  const [rule] = only.auto_secretary.rules;
  const execute = { action: 'REDIRECT_MEMBER', param: only.id, wait_time: null };
  other.auto_secretary.rules = [{ ...rule, active: true, execute }];
  const productId = getProductId(app.getState()) ?? '';
  // The changes above were made on the operator's side, so both lists have to be read again before
  // the form opens.
  app.dispatch(employeesAC.getGroups({ productId }));
  app.dispatch(employeesAC.getEmployees({ productId }));
  const find = (state: RootState) => getEmployees(state).find(({ id }) => id === only.id);
  // Waits for both answers: one member in the first group shows the new groups, three groups on
  // the employee show the new employees.
  await app.until(
    (state) => getGroupsList(state)[0].members?.length === 1 && find(state)?.groups?.length === 3,
  );
  const member = find(app.getState());
  const { navigated } = renderScreen(AddEmployee, { store: app.store, params: { isCreate: false, member } });
  press(/^Группа/);
  const { getGroup } = (navigated.at(-1) as unknown as { params: ParamsOf<'GroupChange'> }).params;
  expect(screen.queryByText(/не останется/)).toBeNull();
  // The picker's callback works in two steps: getGroup(second) returns a function, and calling
  // that one takes him out of the group.
  act(() => getGroup(second as never)());
  await screen.findByText(`После этого в группе «${second.name}» не останется активных сотрудников.`);
  // The question still names the second group although it was just unchosen, because the losses
  // are worked out from the store and not from the draft.
  fireEvent.click(await screen.findByRole('button', { name: 'Удалить сотрудника' }));
  await screen.findByText(new RegExp(`в группах «${first.name}», «${second.name}» не останется`));
  await screen.findByText(new RegExp(`автосекретарь сотрудников: ${other.name}`));
});

it('gives a paid role at once or not at all', async () => {
  const { members } = app.operator.account('demo').product(getProductId(app.getState()) ?? '');
  const [stored] = members;
  const member = getEmployees(app.getState()).find(({ id }) => id === stored.id);
  const { navigated } = renderScreen(AddEmployee, { store: app.store, params: { isCreate: false, member } });
  press(/^Роль/);
  const { params } = navigated.pop() as { params: ParamsOf<'RoleChange'> };
  const role = getProductRoles(app.getState()).find(({ is_paid }) => is_paid);
  if (role) act(() => params.getRole(role));
  // Drops every request, so that the saving ends in an error as it would without a connection.
  app.operator.faults.set({ on: '*', answer: 'dropped' });
  press('Готово');
  await app.until((state) => getLoadersRequestState(state, updateEmployeeLoader.key) === RequestState.error);
  app.operator.faults.clear();
  app.dispatch(appAC.networkErrorsRetryStart());
  await app.until(({ app }) => app.internet);
  // The connection is back by now, and the role must still be the old one: a change that was
  // reported as failed may not take effect later.
  expect(stored.role_id).toBe(member?.role_id);

  app.operator.faults.set({
    on: 'memberUpdate',
    result: { status: 5005, details: ['Недостаточно средств'] },
  });
  press('Готово');
  await screen.findByText('Недостаточно средств');
});

it('tells his groups his new name: the page of one may lie below', async () => {
  app.dispatch(employeesAC.getEmployees({ productId: getProductId(app.getState()) ?? '' }));
  await app.until((state) => getEmployees(state).length);
  const member = getEmployees(app.getState()).find(({ name }) => name === 'Петр Ким');
  // Saves under a new name, then looks only at the members listed inside the groups, since a fresh
  // list of employees alone would not show that the groups have learned of it.
  renderScreen(AddEmployee, { store: app.store, params: { isCreate: false, member } });
  type('Фамилия и имя', 'Петр Кимов');
  press('Готово');
  await app.until((state) =>
    getGroupsList(state).some(({ members }) => members?.some(({ name }) => name === 'Петр Кимов')),
  );
});

it('names everything that the server found wrong in one message', () => {
  const members = [{ id: '1', name: 'Анна' }];
  const taken = { is_unique: false, members };
  const unique = {
    errorField: 'unique',
    data: { checkMemberContactsOnUnique: { phone: taken, email: taken } },
  };
  // Two failures of different shape go in together, one a code and the other a result of the check
  // for uniqueness. Their texts are joined, and a person who holds both contacts is named once.
  const { text, errors } = explainFailure([{ errorField: 'extension', errorCode: 5209 }, unique]);
  expect(text).toBe(
    'Такой номер уже используется, Вы указали неуникальный номер телефона, Email. ' +
      'Такой номер телефона, Email использует Анна',
  );
  // The keys are the form's names for the fields, not the server's: extension becomes
  // insideNumber, and mobile below becomes phone.
  expect(Object.keys(errors)).toEqual(['insideNumber', 'phone', 'email']);
  expect(explainFailure([{ errorField: 'mobile', errorCode: 3259 }])).toEqual({
    text: 'Некорректный российский номер',
    errors: { phone: 'Некорректный российский номер' },
  });
  // A bare code is accepted in place of a list and gives a text as well.
  expect(explainFailure(5000).text).toMatch(/^Не удалось/);
});
