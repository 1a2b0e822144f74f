/*
 * Keeps the chosen product and replaces it with its newer record whenever an answer brings the
 * account's products. A choice for the initial configuration leaves productInitialized as it was.
 */
import { GraphAPIActions, ProductActions } from '../actionTypeIndex';
import { reduce } from '../base/reduce';
import { initialProduct, type ProductState } from './state';
import { withNames } from './withNames';

export const ProductReducer = reduce<ProductState>(
  {
    [ProductActions.SetProduct]: ({ payload }, state) => ({
      ...state,
      product: payload,
      productInitialized: true,
    }),
    [ProductActions.SetProductForInitialConfiguration]: ({ payload }, state) => ({
      ...state,
      product: payload,
    }),
    // The account's answer brings the chosen product's newest status along.
    [GraphAPIActions.GraphAPISuccess]: ({ payload }, state) => {
      // Names are given before the search, because namesakes show only in the whole list.
      const products = withNames(payload?.account?.products ?? []);
      const current = products.find(({ id }) => id === state.product?.id);
      // An answer without the chosen product returns the same state object, so nothing that
      // depends on it changes.
      return current ? { ...state, product: current } : state;
    },
  },
  initialProduct,
);
