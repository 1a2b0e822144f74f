// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { ILoaderName } from '@/server/loaders';
import { employeesAC } from '@/store/actionCreatorIndex';
import { getEmployees, getGroupsList, getLoadersRequestState } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { AddEmployeesToGroup } from './AddEmployeesToGroup';

// Covers the whole way: a choice between namesakes, a refused save, a reading in between and a
// save whose following reading fails.
it('adds namesakes by who they are, after all others and as they were chosen, once the server agrees', async () => {
  const app = await startTestStore();
  await app.signIn();
  const account = app.operator.account('demo');
  const { members, groups } = account.product(account.profile.products[0].id);
  const [group] = groups;
  const isOutside = ({ id }: { id: string }) => !group.members.some((member) => member.id === id);
  const [first, second, third] = members.filter(isOutside);
  // Done before the product is chosen, so the store reads two outsiders with one name and only
  // their ids tell them apart.
  first.name = second.name;
  await app.chooseProduct();
  await app.until((state) => getGroupsList(state).length && getEmployees(state)?.length);

  const onSubmit = vi.fn();
  const params = { groupId: group.id, onSubmit };
  const { navigated } = renderScreen(AddEmployeesToGroup, { store: app.store, params });
  // The pattern is tied to the start of the label, which may go on after the name; the index picks
  // one of the namesakes.
  const row = (name: string, at = 0) => screen.getAllByRole('checkbox', { name: new RegExp(`^${name}`) })[at];
  // The button is disabled while employees load or a save is under way, so a click has to wait for
  // it.
  const apply = async () => {
    const button = screen.getByRole<HTMLButtonElement>('button', { name: 'Применить' });
    await waitFor(() => expect(button.disabled).toBe(false));
    fireEvent.click(button);
  };
  await screen.findAllByRole('checkbox', undefined, { timeout: 5000 });
  // Four clicks leave two people: the third, then the second of the namesake rows, since the first
  // of those rows is chosen and unchosen again.
  fireEvent.click(row(third.name));
  fireEvent.click(row(second.name));
  fireEvent.click(row(second.name, 1));
  fireEvent.click(row(second.name));
  const before = group.members.map(({ id }) => id);

  // The fault works once: this save is refused, and the same choice can be sent again below.
  app.operator.faults.set({ on: 'groupUpdate', result: { status: 3100 }, times: 1 });
  await apply();
  await screen.findByText('Не удалось выполнить действие, попробуйте позже.', undefined, { timeout: 5000 });
  fireEvent.click(screen.getByRole('button', { name: 'Ок' }));
  // A pull reads the employees anew: nobody was added by that.
  const sent = watchRequests(app);
  // This reading uses the loader that the screen listens to. With nothing saved yet, its success
  // must not close the screen.
  act(() => app.dispatch(employeesAC.getEmployees({ productId: account.profile.products[0].id })));
  await waitFor(() => expect(sent('members')).toHaveLength(1), { timeout: 5000 });
  await app.until((state) => getLoadersRequestState(state, ILoaderName.EmployeesList) === 'success');
  expect(navigated).toEqual([]);

  // The members are saved, whether or not the employees can be read again.
  app.operator.faults.set({ on: 'members', answer: 400 });
  await apply();
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce(), { timeout: 20_000 });
  expect(navigated).toEqual([{ type: 'back', key: 'screen' }]);
  // Cutting off the former members leaves the new ones, which also shows that they were put at the
  // end.
  const added = group.members.map(({ id }) => id).slice(before.length);
  expect(added).toHaveLength(2);
  expect(added[0]).toBe(third.id);
  // Either namesake will do, as the test doesn't fix which of the two rows comes first.
  expect([first.id, second.id]).toContain(added[1]);
}, 40_000);
