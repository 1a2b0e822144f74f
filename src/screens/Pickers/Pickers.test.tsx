// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import type { ParamsOf } from '@/navigation/routeParams';
import { ILoaderName, Loader } from '@/server/loaders';
import type { Group, LineGroup, Product, ProductInfo, Role } from '@/server/operations/models';
import { graphAPIAC } from '@/store/actionCreatorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { stateWith } from '@/testing/stateWith';
import { IScreensNames } from '@/texts/enumIndex';
import { ContactList } from './ContactList';
import { CreateEmployeeMobileChange } from './CreateEmployeeMobileChange';
import { GroupChange } from './GroupChange';
import { GroupChangeByList } from './GroupChangeByList';
import { RecallNumber } from './RecallNumber';
import { RoleChange } from './RoleChange';

const line = (abonent_id: string, number_title: string, number_desc = '') => ({
  abonent_id,
  number: number_title,
  number_title,
  number_desc,
});
/**
 * The line in Казань mentions Москва in its description. A search for "москв" therefore finds
 * three lines: two by their region and one by its own text.
 */
const aniNumbers: LineGroup[] = [
  { index: 1, region_id: '1', region_name: 'Москва', data: [line('11', '495 1'), line('12', '495 2')] },
  { index: 2, region_id: '2', region_name: 'Казань', data: [line('21', '843 1', 'Бывший в Москве')] },
];
const roles: Role[] = [
  { id: '21', name: 'Кадровик', is_paid: true },
  { id: '8', name: 'Робот' },
  { id: '1', name: 'Сотрудник' },
];
/**
 * Only Архив has a member, the employee 101, whom the last test tries to move.
 */
const groups = ['Продажи', 'Архив', 'Склад'].map((name, index) => ({
  id: String(index + 1),
  name,
  members: index === 1 ? [{ id: '101', name: 'Анна' }] : [],
})) as unknown as Group[];

/**
 * Builds a state whose plan allows the given number of groups. The tests use 0 for no groups at
 * all, 1 for a plan that is not extended and 5 for one that is. The product id "7" has to match
 * the key in productInfo, and the rest of the product slice keeps its defaults.
 */
const onPlan = (groupLimit: number) => {
  const services = [{ code: 'ALLOW_GROUPS', status: groupLimit ? 900 : null, limit_quantity: groupLimit }];
  const { product } = stateWith({});
  return stateWith(
    { aniNumbers, roles, groups, productInfo: { 7: { services } as unknown as ProductInfo } },
    { product: { ...product, product: { id: '7' } as Product } },
  );
};

/**
 * getByRole throws when it finds no match or several, so each press also checks that there is
 * exactly one such control.
 */
const press = (name: string | RegExp, role = 'radio') => fireEvent.click(screen.getByRole(role, { name }));
const isMarked = (name: string) =>
  screen.getByRole('checkbox', { name }).getAttribute('aria-checked') === 'true';

it('finds a line by its region too, and hands over the line as it was loaded', async () => {
  const onSubmit = vi.fn();
  const { dispatch } = renderScreen(RecallNumber, {
    state: onPlan(5),
    params: { onSubmit, isExistEmpty: true },
  });
  // The lines are in the state from the start, yet even the empty choice stays hidden until the
  // loader reports success.
  expect(screen.queryByText('Нет исходящей связи')).toBeNull();
  dispatch(graphAPIAC.loaderSuccess({ loader: new Loader(ILoaderName.AniNumbers) }));
  expect(screen.getByText('Нет исходящей связи')).toBeTruthy();

  fireEvent.change(screen.getByRole('textbox'), { target: { value: 'москв' } });
  // The search follows the typing with a delay, so the result is waited for.
  await waitFor(() => expect(screen.getAllByRole('radio')).toHaveLength(3), { timeout: 3000 });
  // Two taps in a row, of which only the first may be handed over. It is compared with the loaded
  // line and not with the row made from it.
  press(/843 1/);
  press(/495 1/);
  expect(onSubmit).toHaveBeenCalledExactlyOnceWith(aniNumbers[1].data[0]);
});

// Covers both orders of the names, and a number typed with 8 that is stored with +7. The two
// contacts share a first name, so matching on that alone would not pass.
it.each(['анна быкова', 'Быкова Анна', '8 916'])('finds a contact by "%s"', async (value) => {
  const toContact = (givenName: string, familyName: string, number: string) => ({
    recordID: number,
    givenName,
    familyName,
    phoneNumbers: [{ label: 'mobile', number }],
  });
  const contacts = [toContact('Анна', 'Быкова', '+79161234567'), toContact('Анна', 'Кац', '+79031234567')];
  renderScreen(ContactList, { params: { contacts, getContact: vi.fn() } });
  fireEvent.change(screen.getByRole('textbox'), { target: { value } });
  await waitFor(() => expect(screen.queryByText(/Кац/)).toBeNull(), { timeout: 3000 });
  // An empty list would also satisfy the wait above, so the right contact has to be seen as well.
  expect(screen.getByRole('button', { name: /123-45-67/ })).toBeTruthy();
});

it('offers the base plan for a paid role and explains the robot, but chooses neither', async () => {
  const getRole = vi.fn();
  const { navigated } = renderScreen(RoleChange, { state: onPlan(0), params: { getRole } });
  // The robot brings up an explanation, and closing it must not count as a choice.
  press('Робот');
  expect(screen.getByRole('dialog').textContent).toContain('Создать робота вы можете');
  press('Продолжить', 'button');
  press(/Кадровик/);
  press('Перейти', 'button');
  // Exactly one move, to the list of plans: the robot's dialog has led nowhere.
  expect(navigated).toEqual([expect.objectContaining({ name: 'AvailablePlanList' })]);
  expect(getRole).not.toHaveBeenCalled();

  // This choice is not among the roles above, and it has to work even on a plan without groups.
  press('Нет доступа');
  expect(getRole).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ id: '3' }));
});

it('lets several phones ring only with the extended plan, and asks before it creates a SIP account', () => {
  const setDevice = vi.fn();
  const params = { setDevice };
  // On the smaller plan both ways out are refusals: several phones end at the offer of a plan, and
  // the SIP prompt is cancelled.
  const { unmount } = renderScreen(CreateEmployeeMobileChange, { state: onPlan(1), params });
  press(/одновременно/);
  press('Позже', 'button');
  press('На софтфон/IP-телефон');
  press('Отмена', 'button');
  expect(setDevice).not.toHaveBeenCalled();
  // The first screen has to go, or the next press would find each row twice.
  unmount();

  renderScreen(CreateEmployeeMobileChange, { state: onPlan(5), params });
  press(/одновременно/);
  press('Ок', 'button');
  expect(setDevice).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ type: 'all' }));
});

it('hands each group over as its caller wants it', () => {
  const chosen: string[] = [];
  const open = (params: Partial<ParamsOf<'GroupChange'>>) => {
    // The name is noted only by the inner function, so calling getGroup without calling its result
    // would fail the test.
    const getGroup = ({ name }: Group) => {
      return () => void chosen.push(name);
    };
    return renderScreen(GroupChange, { state: onPlan(5), params: { getGroup, ...params } });
  };

  // The third press takes the mark off Склад again and is told like the others. The splice returns
  // what was told and empties the list for the next part.
  const several = open({ activeGroupIds: ['1'] });
  press('Склад', 'checkbox');
  press('Продажи', 'checkbox');
  press('Склад', 'checkbox');
  expect(chosen.splice(0)).toEqual(['Склад', 'Продажи', 'Склад']);
  expect([isMarked('Склад'), isMarked('Продажи')]).toEqual([false, false]);
  expect(several.navigated).toEqual([]);
  several.unmount();

  // Продажи is the initial choice, so coming back to it disables the button and the first press of
  // it does nothing. With Архив marked, the button tells that group once and leaves the page.
  const confirmed = open({
    isNotMultiSelect: true,
    showSaveBtn: true,
    rootScreen: IScreensNames.IVRSchemeCreate,
    activeGroupIds: ['1'],
  });
  press('Склад');
  press('Продажи');
  press('Выбрать', 'button');
  expect(confirmed.navigated).toEqual([]);
  press('Архив');
  press('Выбрать', 'button');
  expect(chosen.splice(0)).toEqual(['Архив']);
  expect(confirmed.navigated).toHaveLength(1);
  confirmed.unmount();

  // The chosen Склад is moved to the top. The two taps after that must tell only the first group.
  open({ isNotMultiSelect: true, rootScreen: IScreensNames.AutoAttendantRule, activeGroupIds: ['3'] });
  expect(screen.getAllByRole('radio').map(({ textContent }) => textContent)).toEqual([
    'Склад',
    'Архив',
    'Продажи',
  ]);
  press('Склад');
  press('Архив');
  expect(chosen).toEqual(['Склад']);
});

it('moves nobody into a group that he is in already', () => {
  const onSuccess = vi.fn();
  renderScreen(GroupChangeByList, { state: onPlan(5), params: { memberId: '101', onSuccess } });
  // He is in Архив already, so this press must be ignored and only Склад may arrive.
  press('Архив');
  press('Склад');
  expect(onSuccess).toHaveBeenCalledExactlyOnceWith(['3']);
});
