/*
 * Reacts to the choice of a product and loads what belongs to it. Two epics listen to `SetProduct`
 * side by side: one remembers the id, the other starts the batch of first requests. Product
 * information, optimization and roles have actions of their own, the last two wrapped in
 * `ofChosenProduct`.
 */
import { combineEpics } from 'redux-observable';
import { EMPTY, filter, mergeMap } from 'rxjs';
import { productQueryOptions, productRolesQueryOptions } from '@/server/operations/queryBuilderIndex';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { LocalStore } from '@/services/LocalStore';
import { GraphAPIActions, ProductActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import { type RootEpic, sendEach, sendLatest } from '../requests/requestEpics';
import { ofChosenProduct } from './ofChosenProduct';
import { startUpBatch } from './startUpBatch';

/** The next start begins with the product chosen last. */
const productEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(ProductActions.SetProduct),
    mergeMap(({ payload }) => {
      // A null product or one without an id leaves the stored id as it is.
      if (payload?.id) {
        // Analytics hears of the product once the write has succeeded; the stream doesn't wait for
        // either.
        LocalStore.storeData('SELECTED_PRODUCT_ID', String(payload.id)).then(() =>
          AnalyticsService.setProduct(payload.id),
        );
      }
      // Runs for its side effects alone and emits no action.
      return EMPTY;
    }),
  );

const infoEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(ProductActions.SetProduct),
    filter(({ payload }) => Boolean(payload?.id)),
    mergeMap(({ payload }) => (payload ? startUpBatch(payload.id) : EMPTY)),
  );

const startLoadProductInfoEpic = sendEach(
  ProductActions.StartLoadProductInfo,
  ({ payload: { productId, loader } }) => productQueryOptions(productId, loader),
);

/**
 * The payload already is the request's options.
 */
const optimizationEpic = sendEach(GraphAPIActions.OptimizationGraphApiStart, ({ payload }) => payload);

const getProductRolesEpic = sendLatest(ProductActions.GetProductRoles, ({ payload }) =>
  productRolesQueryOptions(payload.productId),
);

export const selectedProductEpics = combineEpics(
  productEpic,
  infoEpic,
  startLoadProductInfoEpic,
  ofChosenProduct(optimizationEpic, getProductRolesEpic),
);
