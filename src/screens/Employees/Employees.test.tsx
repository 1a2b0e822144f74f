// @vitest-environment jsdom
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { updateEmployeeLoader } from '@/server/loaders';
import type { Member } from '@/server/operations/models';
import { employeesAC, productAC } from '@/store/actionCreatorIndex';
import { EmployeesActions } from '@/store/actionTypeIndex';
import { getEmployeesList, getProductId, getSingleEmployee } from '@/store/selectorIndex';
import { renderScreen, surround } from '@/testing/renderScreen';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { press } from '@/testing/user';
import { EditableEmployeeList } from './EditableEmployeeList';
import { EmployeeCardNew } from './EmployeeCardNew';
import { Employees } from './Employees';
import { useMemberCalls } from './useMemberCalls';
import { usePeople } from './usePeople';

/**
 * Replaced before each test by a store in which the staff account's product is already open, so
 * the screens find an exchange at their first render.
 */
let app: Awaited<ReturnType<typeof startTestStore>>;
beforeEach(async () => {
  app = await startTestStore();
  await openProduct(app, 'staff');
});

const open = (params?: { isGroup?: boolean }) => renderScreen(Employees, { store: app.store, params });
/**
 * Looks for all matches because one name can stand in several elements of a row: the search below
 * expects two for a single employee.
 */
const seeName = (name: string) => screen.findAllByText(name, undefined, { timeout: 5000 });

it('begins with the employees that are known already, in the order that the list then has', async () => {
  const getNames = () => screen.queryAllByRole('listitem').map(({ textContent }) => textContent);
  const { unmount } = open();
  // Taken straight after the first render, before anything is awaited, so these rows can only come
  // from what the store held already.
  const early = getNames();
  expect(screen.getAllByText('Анна Соколова')).not.toEqual([]);
  await waitFor(() => expect(app.store.getState().graphAPI.data.membersList.list).not.toEqual([]), {
    timeout: 5000,
  });
  // The loaded list may be longer, so only its beginning is compared: with 3 early rows, the first
  // 3 must be the same ones in the same order.
  expect(getNames().slice(0, early.length)).toEqual(early);

  unmount();
  // Under the descending order the employees known so far need not be the first ones, so the
  // screen must not show them even for its first render.
  app.store.dispatch(employeesAC.setEmployeeSort({ field: 'name', direction: 'DESC' }));
  open();
  expect(screen.queryAllByText('Анна Соколова')).toEqual([]);
});

it('searches once the typing pauses, and shows no rows of another search meanwhile', async () => {
  const { getActions } = open();
  await seeName('Анна Соколова');
  // Counts the dispatched actions, not the answers, so a load counts even while it is still
  // running.
  const getLoads = () => getActions().filter(({ type }) => type === EmployeesActions.GetEmployees).length;
  const loads = getLoads();

  const type = (value: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value } });
  // Both changes come without a pause between them, and the field ends as it began. The wait of
  // 400 ms has to outlast the pause of the search, or the unchanged count would prove nothing.
  type('ко');
  type('');
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  expect(getLoads()).toBe(loads);

  type('котова');
  await waitFor(() => expect(screen.queryByText('Анна Соколова')).toBeNull());
  expect(await seeName('Дарья Котова')).toHaveLength(2);
});

it('goes on after the hundredth call of an employee, up to the last one', async () => {
  // The test needs an employee with more than a hundred calls, as the checks on the first page and
  // on the total show.
  const busiest = app.operator.account('staff').openProducts[0].members[2];
  const { result } = renderHook(() => useMemberCalls(busiest.id), surround(app));
  const getCalls = () => result.current.calls?.map(({ context_id }) => context_id) ?? [];
  await waitFor(() => expect(getCalls()).toHaveLength(100), { timeout: 5000 });
  // Each round keeps the former result and waits until calls is another array. Without that wait
  // the loop would go round with the old hasMore and ask for the same page again.
  while (result.current.hasMore) {
    const held = result.current;
    act(held.loadMore);
    await waitFor(() => expect(result.current.calls).not.toBe(held.calls), { timeout: 5000 });
  }
  expect(getCalls().length).toBeGreaterThan(100);
  // A set drops repeated ids, so equal sizes mean that no call came twice where two pages meet.
  expect(new Set(getCalls()).size).toBe(getCalls().length);
});

it('ends on the groups when another screen asks for them, and on the list otherwise', async () => {
  // The order of the two entries matters: the request for the groups is first taken back from the
  // params, and only then does the press open the group.
  const { navigated } = open({ isGroup: true });
  fireEvent.click((await seeName('Продажи'))[0]);
  expect(navigated).toEqual([
    expect.objectContaining({ type: 'setParams', params: { isGroup: false } }),
    expect.objectContaining({ name: 'EditableEmployeeList' }),
  ]);
});

it('lists nothing that a colleague has deleted, once one comes back from where it should open', async () => {
  // Changing the operator's product directly plays the colleague: the app's store learns nothing
  // of it until something is read again.
  const product = app.operator.account('staff').openProducts[0];
  const [member] = product.members;
  const [group] = product.groups;
  const expectGone = (name: string) =>
    waitFor(() => expect(screen.queryByText(name)).toBeNull(), { timeout: 5000 });

  // The list stays mounted while the card is drawn beside it, as it would under a card in the app.
  // Closing the card then has to make the list read its pages again.
  open();
  await seeName(member.name);
  product.members = product.members.filter((other) => other !== member);
  const card = renderScreen(EmployeeCardNew, { store: app.store, params: { memberId: member.id } });
  await screen.findByText(/^Этой записи больше нет/);
  card.unmount();
  await expectGone(member.name);

  fireEvent.click(screen.getByRole('tab', { name: 'Группы' }));
  await seeName(group.name);
  product.groups = product.groups.filter((other) => other !== group);
  // The params still carry the deleted group, but the screen looks it up by its id in the store
  // and, after a successful read, reports that it is not found.
  const order = renderScreen(EditableEmployeeList, { store: app.store, params: { group } });
  await screen.findByText('Группа не найдена');
  order.unmount();
  await expectGone(group.name);
});

it('misses nobody of the next page after a colleague has deleted somebody on the first', async () => {
  const product = app.operator.account('staff').openProducts[0];
  const [member] = product.members;
  // The numbers in the names run from 10 to 54, all with two digits, so sorting them as text gives
  // the same order as the ids.
  product.members = Array.from({ length: 45 }, (_, index) => ({
    ...member,
    id: String(9000 + index),
    name: `Сотрудник ${index + 10}`,
  }));
  const { result } = renderHook(() => usePeople(0), surround(app));
  const getCount = () => getEmployeesList(app.getState()).length;
  await waitFor(() => expect(getCount()).toBe(20), { timeout: 5000 });
  // The first page holds the ids 9000 to 9019. With 9000 gone, everybody moves up by one, so a
  // second page that simply skipped 20 would begin with 9021 and miss 9020.
  product.members.shift();
  act(() => result.current.employees.loadMore());
  await waitFor(() => expect(getCount()).toBe(40), { timeout: 5000 });
  act(() => result.current.employees.loadMore());
  const shown = () => getEmployeesList(app.getState()).map(({ id }) => id);
  // The list must end as exactly the 44 who are left, in their order, which also rules out that
  // the deleted one stays or somebody appears twice.
  await waitFor(() => expect(shown()).toEqual(product.members.map(({ id }) => id)), {
    timeout: 5000,
  });
});

it('edits an employee only as he was saved last: until he is read again the card waits', async () => {
  const productId = getProductId(app.getState()) ?? '';
  const [{ id: memberId }] = app.operator.account('staff').openProducts[0].members;
  const { navigated } = renderScreen(EmployeeCardNew, { store: app.store, params: { memberId } });
  // Gives a pair, for changing and for telephony. A button that is not on the screen counts as one
  // that cannot be pressed, so the same check serves for a locked card and for a failed one.
  const canPress = () =>
    [/^Изменить/, /^Телефония/].map((name) => {
      const button = screen.queryByRole('button', { name });
      return Boolean(button) && button?.ariaDisabled !== 'true';
    });
  await waitFor(() => expect(canPress()).toEqual([true, true]));

  const oldMember = getSingleEmployee(app.getState()) as Member;
  const member = { ...oldMember, position: 'Повар' };
  app.dispatch(employeesAC.updateEmployee({ member, oldMember, loader: updateEmployeeLoader }));
  // The locked state has to be seen first; otherwise the next wait could pass at once on the state
  // from before the save.
  await waitFor(() => expect(canPress()).toEqual([false, false]));
  await waitFor(() => expect(canPress()).toEqual([true, true]));
  press(/^Изменить/);
  // The editor must receive the new position, which shows that the card opened it with the record
  // read after the save.
  expect(navigated).toMatchObject([{ name: 'AddEmployee', params: { member: { position: 'Повар' } } }]);

  // A failed read must lock both buttons although the card had shown the record before; after the
  // fault is cleared, a retry unlocks them.
  app.operator.faults.set({ on: 'members', answer: 500 });
  app.dispatch(employeesAC.getEmployee({ productId, memberId }));
  const retry = await screen.findByText(/Попробовать снова/);
  expect(canPress()).toEqual([false, false]);
  app.operator.faults.clear();
  fireEvent.click(retry);
  await waitFor(() => expect(canPress()).toEqual([true, true]));
});

it('leaves no employee and no group on the screen of whoever has chosen another exchange than theirs', () => {
  const { members, groups } = app.operator.account('staff').openProducts[0];
  // Expects exactly one step back. The page is unmounted before the next one is drawn, so each
  // change of the exchange meets a single screen, and the differing ids 8 and 9 make the second
  // call a real change too.
  const goesBack = (page: ReturnType<typeof renderScreen>, id: string) => {
    act(() => {
      app.dispatch(productAC.setProduct({ id } as never));
    });
    expect(page.navigated).toEqual([expect.objectContaining({ type: 'back' })]);
    page.unmount();
  };
  goesBack(renderScreen(EmployeeCardNew, { store: app.store, params: { memberId: members[0].id } }), '8');
  goesBack(renderScreen(EditableEmployeeList, { store: app.store, params: { group: groups[0] } }), '9');
});
