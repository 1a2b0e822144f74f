/*
 * Checks against a test store that requests for free numbers replace each other by loader key and
 * not by action type.
 */
import { expect, it } from 'vitest';
import {
  getDidNumbersFree495Loader,
  getDidNumbersFree812Loader,
  getDidNumbersFree8800Loader,
  RequestState,
} from '@/server/loaders';
import { openProduct } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { selfPurchaseAC } from '../actionCreatorIndex';
import { getLoadersRequestState } from '../selectorIndex';

it('free numbers of several kinds, asked for together, stay side by side', async () => {
  const app = await startTestStore();
  const productId = await openProduct(app);
  const kinds = [getDidNumbersFree8800Loader, getDidNumbersFree495Loader, getDidNumbersFree812Loader];
  // Nothing is awaited between the dispatches, so the three requests overlap. If a newer one
  // cancelled every older one, just the last kind would be left.
  for (const loader of kinds) {
    const didPrefix = String(loader.details?.didPrefix);
    app.dispatch(selfPurchaseAC.getDidNumbersFree({ productId, didPrefix, loader }));
  }
  const keys = kinds.map(({ key }) => key);
  await app.until((state) => getLoadersRequestState(state, keys) === RequestState.success);

  // Comparing arrays makes the order count too.
  expect(Object.keys(app.getState().graphAPI.data.didNumbersFee)).toEqual(keys);
});
