import { beforeEach, expect, it } from 'vitest';
import { ILoaderName, Loader } from '@/server/loaders';
import { openProduct, watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { accountAC, paymentsAC, productAC } from '../actionCreatorIndex';
import { getCardInfo, getLoadersRequestState, getProducts } from '../selectorIndex';

let app: Awaited<ReturnType<typeof startTestStore>>;

beforeEach(async () => {
  app = await startTestStore();
  await openProduct(app);
});

const settled = (name: ILoaderName) =>
  app.until((state) => getLoadersRequestState(state, name) !== 'in_progress');

it('a double tap pays once, a later press pays again', async () => {
  app.dispatch(paymentsAC.loadAutoPaymentCardInfoStart());
  await app.until(getCardInfo);
  const sent = watchRequests(app);
  const press = () => app.dispatch(paymentsAC.autoPaymentStart(100));
  press();
  press();
  await settled(ILoaderName.AutoPayment);
  expect(sent('autoPaymentFastpay')).toHaveLength(1);

  press();
  await settled(ILoaderName.AutoPayment);
  expect(sent('autoPaymentFastpay')).toHaveLength(2);
});

it('a second tap while the first waits for a new token adds nothing to it', async () => {
  const sent = watchRequests(app);
  const loader = new Loader(ILoaderName.promisedPaymentRegister);
  app.operator.faults.set({ on: 'promisedPaymentRegister', answer: 401, times: 1 });
  app.operator.faults.set({ on: '/refresh', delay: 300 });
  app.dispatch(paymentsAC.promisedPaymentRegisterStart(loader));
  await app.until(({ auth }) => auth.currentState === 'updatingToken');
  app.dispatch(paymentsAC.promisedPaymentRegisterStart(loader));
  await app.until(({ auth }) => auth.currentState === 'updateTokenSuccess');
  await settled(loader.name);

  // The refused try, and the one that was let in.
  expect(sent('promisedPaymentRegister')).toHaveLength(2);
});

it('the same order for another exchange is no double tap', async () => {
  const sent = watchRequests(app);
  const loader = new Loader(ILoaderName.EnableBlackWhiteList);
  app.operator.faults.set({ on: 'enableBlackWhiteList', delay: 300 });
  app.dispatch(accountAC.enableBlackWhiteListStart(loader));
  app.dispatch(productAC.setProduct(getProducts(app.getState())?.[1] ?? null));
  app.dispatch(accountAC.enableBlackWhiteListStart(loader));
  await app.until(() => sent('enableBlackWhiteList').length > 1);
});
