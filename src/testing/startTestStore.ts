import { vi } from 'vitest';
import { wireServices } from '@/app/wireServices';
import { NavigationService } from '@/navigation/NavigationService';
import type { NavigationOperation } from '@/navigation/nextState';
import { ErrorHandler, Reauthorization } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { ConfigService } from '@/services/ConfigService';
import { LocalStore } from '@/services/LocalStore';
import { accountAC, authAC, productAC } from '@/store/actionCreatorIndex';
import { configureStore } from '@/store/root/configureStore';
import { getCurrentProductInfo, getProducts } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { answerRequestsBy } from '../../operator/inProcess';
import { Operator } from '../../operator/operator';

/** The real store on a new device, with the sample operator behind it and no screens before it. */
export async function startTestStore() {
  const operator = new Operator({});
  answerRequestsBy(operator);
  await Promise.all(Object.values(LocalStore.names).map(LocalStore.removeData));
  ErrorHandler.networkErrorsQueue.clear();
  Reauthorization.clearQueue();

  const visited: NavigationOperation[] = [];
  NavigationService.setContainer({ dispatch: (operation) => visited.push(operation) });

  const store = configureStore();
  wireServices(store);
  await ConfigService.init();

  const { getState } = store;
  const dispatch = (action: AnyAction) => store.dispatch(action);
  const until = (isReached: (state: RootState) => unknown) =>
    vi.waitFor(
      () => {
        if (!isReached(getState())) throw new Error('The state was not reached in time');
      },
      { timeout: 20_000 },
    );

  return {
    store,
    operator,
    visited,
    getState,
    dispatch,
    until,
    /** Up to the offer of a PIN code. */
    signIn: async (username = 'demo') => {
      dispatch(authAC.login({ username, password: 'demo' }));
      await until(() => visited.length > 0);
    },
    /** Opens one of the account's exchanges, as the home screen does, up to what is known of its services. */
    chooseProduct: async (place = 0) => {
      dispatch(accountAC.receiveAccountStart());
      await until(getProducts);
      dispatch(productAC.setProduct(getProducts(getState())?.[place] ?? null));
      await until(getCurrentProductInfo);
    },
  };
}
