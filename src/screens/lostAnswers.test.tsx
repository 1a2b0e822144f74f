// @vitest-environment jsdom
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { getGroupsList } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { press } from '@/testing/user';
import type { ProductState } from '../../operator/model';
import { AddGroup } from './Groups/AddGroup';

type App = Awaited<ReturnType<typeof startTestStore>>;

/** Something that must not be ordered twice, though the answer to the first order never arrives. */
interface Order {
  name: string;
  login?: string;
  place?: number;
  /** The operator's name of it. */
  operation: string;
  /** Opens the screen and fills it in. */
  open: (app: App) => Promise<unknown>;
  /** The press that orders. It is tried again after the answer has got lost, as far as it can be. */
  button: string | RegExp;
  /** What stands at the operator: one more after a good order. */
  count: (product: ProductState) => number;
}

const fill = (field: string, value: string) =>
  fireEvent.change(screen.getByRole('textbox', { name: field }), { target: { value } });

const orders: readonly Order[] = [
  {
    name: 'a group',
    operation: 'groupCreate',
    open: async (app) => {
      renderScreen(AddGroup, { store: app.store, params: {} });
      fill('Название', 'Новая');
    },
    button: 'Сохранить',
    count: ({ groups }) => groups.length,
  },
];

it.each(orders)('orders once although the answer gets lost: $name', async (order) => {
  const { login = 'demo', place = 0, operation, open, button, count } = order;
  const app = await startTestStore();
  await app.signIn(login);
  await app.chooseProduct(place);
  await app.until((state) => getGroupsList(state).length);
  const account = app.operator.account(login);
  const product = account.product(account.profile.products[place].id);
  const before = count(product);

  await open(app);
  app.operator.faults.set({ on: operation, answer: 504, acts: true, times: 1 });
  press(button);
  await expect.poll(() => count(product)).toBe(before + 1);
  // Long enough for what the application finds out by itself.
  await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
  const again = screen.queryAllByRole('button', { name: button }).at(-1);
  if (again) fireEvent.click(again);
  await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
  expect(count(product)).toBe(before + 1);
});
