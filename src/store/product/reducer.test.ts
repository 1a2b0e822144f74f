/*
 * Runs ProductReducer through a choice followed by an account answer and reads the outcome through
 * the selectors. The expected names show that the list to choose from and the chosen product get
 * the same name for the same exchange.
 */
import { expect, it } from 'vitest';
import type { Account, Product } from '@/server/operations/models';
import { stateWith } from '@/testing/stateWith';
import { graphAPIAC, productAC } from '../actionCreatorIndex';
import { getProduct, getProducts } from '../selectorIndex';
import { ProductReducer } from './reducer';

it('takes over what the account tells of the chosen exchange, but calls a nameless one as before', () => {
  const nameless = { id: '8', name: '', status: 'ACTIVE' } as Product;
  const account = { products: [nameless] } as Partial<Account> as Account;
  const [chosen] = getProducts(stateWith({ account })) ?? [];
  const told = { ...account, products: [{ ...nameless, status: 'FROZEN' }] };

  // The explicit undefined makes the reducer start without a state; without it, reduce would take
  // the first action for the state.
  const product = [productAC.setProduct(chosen), graphAPIAC.graphAPISuccess({ account: told })].reduce(
    ProductReducer,
    undefined as never,
  );

  expect(getProduct(stateWith({}, { product }))).toEqual({
    id: '8',
    name: 'Виртуальная АТС №8',
    status: 'FROZEN',
  });
});

it('tells exchanges of one name apart by their numbers, in the choice and where one is chosen', () => {
  const products = ['Офис', 'Склад', 'Офис'].map((name, at) => ({ id: `40010000${at}`, name }) as Product);
  const account = { products } as Partial<Account> as Account;
  const names = ['Офис №400100000', 'Склад', 'Офис №400100002'];
  expect(getProducts(stateWith({ account }))?.map(({ name }) => name)).toEqual(names);

  // The product goes in with its bare name; the number is added when the account's answer replaces
  // it, since its namesake is known only from the whole list.
  const chosen = ProductReducer(undefined as never, productAC.setProduct(products[2]));
  const told = ProductReducer(chosen, graphAPIAC.graphAPISuccess({ account }));
  expect(getProduct(stateWith({}, { product: told }))?.name).toBe(names[2]);
});
