/*
 * Names the product actions and builds them as plain objects; storing the choice and loading data
 * is left to the epics that listen for them.
 */
import type { Product } from '@/server/operations/models';
import { BaseActionCreator } from '../base/BaseActionCreator';
import type { ProductLoad } from '../base/payloads';

export enum ProductActions {
  SetProduct = 'SetProduct',
  GetProductRoles = 'GetProductRoles',
  SetProductForInitialConfiguration = 'SetProductForInitialConfiguration',
  GetRoles = 'GetRoles',
  StartLoadProductInfo = 'StartLoadProductInfo',
  PrepareWidgetData = 'PrepareWidgetData',
}

export class ProductActionCreator extends BaseActionCreator {
  /**
   * Null takes the choice away: the product epics then neither store an id nor start the batch.
   */
  setProduct = (payload: Product | null) => ({ type: ProductActions.SetProduct, payload }) as const;
  /**
   * The id is wrapped in an object because the epic reads `payload.productId`.
   */
  getProductRoles = (productId: string) =>
    ({ type: ProductActions.GetProductRoles, payload: { productId } }) as const;
  setProductForInitialConfiguration = (payload: Product) =>
    ({ type: ProductActions.SetProductForInitialConfiguration, payload }) as const;
  startLoadProductInfo = (payload: ProductLoad) =>
    ({ type: ProductActions.StartLoadProductInfo, payload }) as const;
}

export const productAC = new ProductActionCreator();
