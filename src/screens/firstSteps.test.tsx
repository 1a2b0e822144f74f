// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { renderScreen } from '@/testing/renderScreen';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { press, type } from '@/testing/user';
import { InitialConfigurationSteps } from '@/texts/enums/firstSteps';
import { NewEmployees } from './Employees/NewEmployees';
import { AddEmployeesToGroup } from './Groups/AddEmployeesToGroup';
import { IVRSchemeCreate } from './Schemes/IVRSchemeCreate';

const { step2, step3, step5 } = InitialConfigurationSteps;
/**
 * A list of exactly one entry: a second navigation would fail the comparison, too.
 */
const leadsTo = (step: string) => [
  expect.objectContaining({ name: 'InitialConfiguration', params: { step } }),
];
/**
 * For steps that take several requests and may outlast the default waiting time.
 */
const LONG = { timeout: 10_000 };

it('asks for the members of the new group, and goes on without any, too', async () => {
  const app = await startTestStore();
  const company = app.operator.account('demo');
  const product = company.product(company.profile.products[0].id);
  // Whoever was hired a moment ago isn't read yet.
  const hired = product.members.splice(0);
  // The app reads the product while its list of members is empty; they return at the operator
  // afterwards, so the store doesn't know them yet.
  await openProduct(app);
  product.members.push(...hired);
  const open = () =>
    renderScreen<'NewEmployees' | 'NewEmployeesSwipeDisabled'>(NewEmployees, {
      store: app.store,
      params: { goBackToInitialConfigurationStep: step3, tabIndex: 1 },
    });
  // Leaving without creating a group leads to the step before the one passed in: step 2, although
  // the parameter says step 3.
  const left = open();
  fireEvent.click(screen.getAllByRole('button', { name: 'Назад' })[0]);
  expect(left.navigated).toEqual(leadsTo(step2));
  // Otherwise the second rendering would leave two sets of the same fields and buttons in the
  // document.
  left.unmount();

  const { navigated, unmount } = open();
  type('Название', 'Первая линия');
  press('Сохранить');
  await waitFor(() => expect(navigated).toHaveLength(1), LONG);
  // The id is given by the operator on creation, so it can be looked up only after the navigation
  // has shown that the group was saved.
  const params = {
    groupId: product.groups.find(({ name }) => name === 'Первая линия')?.id ?? '',
    goBackToInitialConfigurationStep: step3,
  };
  expect(navigated).toEqual([expect.objectContaining({ name: 'AddEmployeesToGroup', params })]);
  unmount();

  // Opened with the very parameters that the previous screen passed on, as the navigation would
  // do.
  const members = renderScreen(AddEmployeesToGroup, { store: app.store, params });
  // Going back without choosing members still moves on to step 3, since the group already exists.
  press('Назад');
  expect(members.navigated).toEqual(leadsTo(step3));
});

// `followed` lists what the second to sixth numbers end up with. In the second row the activation
// answers 504 once although it took effect, and the outcome must equal that of the first row. In
// the last two rows no number follows the new scheme.
it.each([
  ['demo', undefined, ['new', 'new', 'taken', null, 'new']],
  [
    'demo',
    { on: 'fwdSchemaActivate', answer: 504, acts: true, times: 1 },
    ['new', 'new', 'taken', null, 'new'],
  ],
  ['demo', { on: 'fwdSchemaActivate', result: { status: 3100 } }, [null, null, 'taken', null, null]],
  ['no-fwd_schema_activate', undefined, [null, null, 'taken', null, null]],
])(
  'has numbers without a scheme follow the new one, or tells that they do not: %s, %j',
  async (login, fault, followed) => {
    const app = await startTestStore();
    const product = app.operator.account(login).product(await openProduct(app, login));
    const [{ id: taken }] = product.schemes;
    // Six numbers cover the cases. The first has no profile and stays without a scheme. Two share
    // 'a' and both follow the new one. Of the two in 'b' one has a scheme already, so it keeps
    // that and the other gets none. The last is alone in 'c' and follows.
    product.lines = product.lines.slice(0, 6).map((line, index) => ({
      ...line,
      profile_id: ['', 'a', 'a', 'b', 'b', 'c'][index],
      active_fwd_schema_id: index === 3 ? taken : null,
    }));
    const { navigated } = renderScreen<'IVRSchemeCreate' | 'IVRSchemeCreateSwipeDisabled'>(IVRSchemeCreate, {
      store: app.store,
      params: { goBackToInitialConfigurationStep: step5 },
    });
    type('Название схемы', 'Первая схема');
    // The steps are unfolded first, because the removal buttons inside them are looked for next.
    for (const step of screen.getAllByRole('button', { expanded: false })) fireEvent.click(step);
    for (const removal of screen.getAllByRole('button', { name: /^Удалить: / })) fireEvent.click(removal);
    // Set just before the creation, so the fault belongs to the activation that is being tested.
    if (fault) app.operator.faults.set(fault);
    press('Создать');
    // A null in the first place marks the rows where nothing follows. There the user must be told
    // and confirm before the way leads on.
    if (followed[0] === null) {
      await screen.findByText(/звонки по ней пока не распределяются/, undefined, LONG);
      fireEvent.click(screen.getByRole('button', { name: 'Ок' }));
    }
    await waitFor(() => expect(navigated).toEqual(leadsTo(step5)), LONG);
    const made = product.schemes.find(({ name }) => name === 'Первая схема')?.id;
    const names = new Map([
      [made, 'new'],
      [taken, 'taken'],
    ]);
    // Ids become words, since the new one isn't known beforehand. A number without a scheme stays
    // null, and an id that is neither of the two gives undefined, which matches nothing expected.
    expect(product.lines.map(({ active_fwd_schema_id: id }) => id && names.get(id))).toEqual([
      null,
      ...followed,
    ]);
  },
);
