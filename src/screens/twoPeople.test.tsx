// @vitest-environment jsdom
import { fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { getEmployees, getGroupsList } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { press } from '@/testing/user';
import type { ProductState } from '../../operator/model';
import { EditGroup } from './Groups/EditGroup';

type App = Awaited<ReturnType<typeof startTestStore>>;

/** A form that changes something stored, and two people who use it at the same time. */
interface Form {
  name: string;
  login?: string;
  /** Which of the account's exchanges. */
  place?: number;
  /** Opens the form and waits until it can be filled in. */
  open: (app: App) => Promise<unknown>;
  /** What its user changes, up to the press that saves. */
  edit: () => unknown;
  /** What a colleague changes meanwhile, from another phone or from the web cabinet. */
  meanwhile: (product: ProductState) => void;
  /** What the user's own change makes of the exchange, written as `meanwhile` is. */
  expected: (product: ProductState) => void;
}

const fill = (field: string, value: string) =>
  fireEvent.change(screen.getByRole('textbox', { name: field }), { target: { value } });

const forms: readonly Form[] = [
  {
    name: 'settings of a group',
    open: async (app) => {
      const [group] = getGroupsList(app.getState());
      renderScreen(EditGroup, { store: app.store, params: { group, onEditGroupSuccess: () => {} } });
      await screen.findByRole('textbox', { name: 'Название' });
    },
    edit: () => {
      fill('Название', 'Ночная смена');
      press('Сохранить');
    },
    meanwhile: ({ groups: [group] }) => {
      group.auto_redirect = group.auto_redirect === 'yes' ? 'no' : 'yes';
      group.extension = '598';
    },
    expected: ({ groups: [group] }) => {
      group.name = 'Ночная смена';
    },
  },
];

it.each(forms)('keeps what a colleague has changed meanwhile: $name', async (form) => {
  const { login = 'demo', place = 0, open, edit, meanwhile, expected } = form;
  const app = await startTestStore();
  await app.signIn(login);
  await app.chooseProduct(place);
  await app.until((state) => getGroupsList(state).length && getEmployees(state).length);
  const account = app.operator.account(login);
  const product = account.product(account.profile.products[place].id);

  await open(app);
  const wanted = structuredClone(product);
  for (const change of [meanwhile, expected]) change(wanted);
  meanwhile(product);
  await edit();
  await expect.poll(() => product, { timeout: 10_000 }).toEqual(wanted);
});
