// @vitest-environment jsdom
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { IVRAC } from '@/store/actionCreatorIndex';
import { getEmployees, getGroupsList, getProductId, getSchemas } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import texts from '@/texts/catalogue';
import { AddEmployee } from './Employees/AddEmployee';
import { EditGroup } from './Groups/EditGroup';
import { NotificationSettings } from './NotificationSettings/NotificationSettings';
import { IVRSchemeEdit } from './Schemes/IVRSchemeEdit';

const { fields, changeBalanceTitles } = texts.dashboard.settings;
type App = Awaited<ReturnType<typeof startTestStore>>;
type View = Pick<ReturnType<typeof renderScreen>, 'getActions' | 'navigated'>;

it.each<[dialog: string, open: (app: App) => View, ...presses: string[]]>([
  [
    'the critical balance',
    ({ store }) => renderScreen(NotificationSettings, { store }),
    fields.notifications_limit_balance_desc_title(true),
    changeBalanceTitles.manual,
  ],
  [
    'the deletion of an employee',
    ({ store, getState }) =>
      renderScreen(AddEmployee, { store, params: { member: getEmployees(getState())[1], isCreate: false } }),
    'Удалить сотрудника',
  ],
  [
    'the deletion of a group',
    ({ store, getState }) =>
      renderScreen(EditGroup, {
        store,
        params: { group: getGroupsList(getState())[0], onEditGroupSuccess: () => {} },
      }),
    'Удалить группу',
  ],
  [
    'the deletion of a scheme',
    ({ store, getState }) =>
      renderScreen(IVRSchemeEdit, { store, params: { item: (getSchemas(getState()) ?? [])[0] } }),
    'Удалить схему',
  ],
])('changes nothing when %s is cancelled', async (_, open, ...presses) => {
  const app = await startTestStore();
  await openProduct(app);
  app.dispatch(IVRAC.getFwdSchemas(getProductId(app.getState()) ?? ''));
  await app.until((state) => getSchemas(state)?.length);
  const { getActions, navigated } = open(app);
  await screen.findAllByText(presses[0]);
  await act(() => new Promise((done) => setTimeout(done, 200)));
  const before = getActions().length;
  for (const text of [...presses, 'Отмена']) {
    fireEvent.click((await screen.findAllByText(text)).at(-1) as HTMLElement);
  }
  await act(() => new Promise((done) => setTimeout(done, 200)));
  const sent = getActions().slice(before);
  expect(sent.filter(({ type }) => !/Alert/i.test(type))).toEqual([]);
  expect(navigated).toEqual([]);
});
