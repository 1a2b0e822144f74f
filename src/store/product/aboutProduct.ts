import type { RootState } from '../state';
import { getProductId } from './selectors';

/** Without a chosen product there is nothing that the request could be about. */
export const aboutProduct = <Request>(state: RootState, toOptions: (productId: string) => Request) => {
  const productId = getProductId(state);
  return productId ? toOptions(productId) : undefined;
};
