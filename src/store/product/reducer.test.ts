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
