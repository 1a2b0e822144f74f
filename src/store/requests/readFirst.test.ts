import { beforeEach, expect, it } from 'vitest';
import {
  cloudStorageUpgradeLoader,
  DATA_CHANGED,
  ILoaderName,
  Loader,
  setCallRecTariffLoader,
  switchPlanLoader,
} from '@/server/loaders';
import { ECloudStorageExtraSpace, ICallRecTariffMode, type PaymentCard } from '@/server/operations/models';
import { ErrorHandler } from '@/server/pipeline';
import type { AnyAction } from '@/server/requestOptions';
import { openProduct, watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import type { Account } from '../../../operator/account';
import type { ProductState } from '../../../operator/model';
import { accountAC, paymentsAC, tariffPlanAC } from '../actionCreatorIndex';
import {
  getCallsRecTariff,
  getCardInfo,
  getCloudStorageInfo,
  getPayerId,
  getPlanInfo,
} from '../selectorIndex';
import type { RootState } from '../state';
import { sendAndWait } from './outcomes';

const removalLoader = new Loader(ILoaderName.AutoPaymentDetachCard);
const editLoader = new Loader(ILoaderName.EditAutoPayment);

interface Order {
  /** The operator's name of it. */
  name: string;
  loader: Loader;
  /** As its screen makes it. */
  make: (productId: string, state: RootState) => AnyAction;
  /** What a colleague does meanwhile, and what the screen shows of it afterwards. */
  meanwhile: (product: ProductState, account: Account) => void;
  shown: (state: RootState) => unknown;
}

const orders: readonly Order[] = [
  {
    name: 'switchPlan',
    loader: switchPlanLoader,
    make: (productId, state) =>
      tariffPlanAC.startSwitchPlan({
        productId,
        planId: '400000026',
        seen: getPlanInfo(state)?.plan_id,
        loader: switchPlanLoader,
      }),
    meanwhile: (product) => {
      product.planId = '400000024';
    },
    shown: (state) => getPlanInfo(state)?.plan_id === '400000024',
  },
  {
    name: 'cloudStorageUpgrade',
    loader: cloudStorageUpgradeLoader,
    make: (productId, state) =>
      accountAC.cloudStorageUpgradeStart({
        productId,
        extraSpace: ECloudStorageExtraSpace.EXTRA_1_GB,
        seen: getCloudStorageInfo(state)?.allSpace,
        loader: cloudStorageUpgradeLoader,
      }),
    meanwhile: ({ cloud }) => {
      cloud.available_space += 1024;
    },
    shown: (state) => Number(getCloudStorageInfo(state)?.allSpace) > 2000,
  },
  {
    name: 'autoPaymentDetachCard',
    loader: removalLoader,
    make: (_, state) =>
      paymentsAC.autoPaymentDetachCard({
        accountId: getPayerId(state) ?? '',
        seen: getCardInfo(state)?.cardNum,
        loader: removalLoader,
      }),
    meanwhile: (_, account) => account.attachCard('220000******5678', 500, 'week'),
    shown: (state) => getCardInfo(state)?.cardNum === '220000******5678',
  },
  {
    name: 'autoPaymentFastpay',
    loader: new Loader(ILoaderName.AutoPayment),
    make: () => paymentsAC.autoPaymentStart(100),
    meanwhile: (_, account) => account.attachCard('220000******5678', 500, 'week'),
    shown: (state) => getCardInfo(state)?.cardNum === '220000******5678',
  },
  {
    name: 'autoPaymentPay',
    loader: editLoader,
    make: (_, state) => {
      const opened = getCardInfo(state) as PaymentCard;
      return paymentsAC.startEditAutoPayment({
        opened,
        cardInfo: { ...opened, autoPay: 400 },
        loader: editLoader,
      });
    },
    meanwhile: (_, { card }) => {
      Object.assign(card ?? {}, { limSum: 300 });
    },
    shown: (state) => getCardInfo(state)?.limSum === 300,
  },
  {
    name: 'callRecTariff',
    loader: setCallRecTariffLoader,
    make: (productId, state) =>
      accountAC.connectRecordingStart({
        productId,
        mode: ICallRecTariffMode.standart,
        seen: { tariffs: getCallsRecTariff(state), space: getCloudStorageInfo(state)?.allSpace },
        loader: setCallRecTariffLoader,
      }),
    meanwhile: ({ recording }) => {
      recording.tariff = 'disabled';
    },
    shown: (state) =>
      getCallsRecTariff(state)?.some(({ active, mode }) => active && mode === ICallRecTariffMode.disabled),
  },
];

let app: Awaited<ReturnType<typeof startTestStore>>;
let productId: string;
beforeEach(async () => {
  app = await startTestStore();
  productId = await openProduct(app);
  app.dispatch(paymentsAC.loadAutoPaymentCardInfoStart());
  await app.until((state) => getCloudStorageInfo(state) && getCardInfo(state));
});

it.each(orders)('$name is sent only where what its user saw still holds', async (order) => {
  const { name, loader, make, meanwhile, shown } = order;
  const watched = watchRequests(app);
  /** The recording tariffs are read under the name by which they are ordered. */
  const sent = (operation: string) =>
    watched(operation).filter((document) => !document.includes('price_month'));
  const press = (action: AnyAction) => sendAndWait(app.store.dispatch, action, loader);
  const seen = make(productId, app.getState());

  app.operator.faults.set({ on: '*', answer: 'dropped' });
  expect(await press(seen)).toMatchObject({ end: 'failed', isAnswerLost: false });
  app.operator.faults.clear();
  expect([...ErrorHandler.networkErrorsQueue.keys()]).not.toContain(seen);

  const account = app.operator.account('demo');
  meanwhile(account.product(productId), account);
  expect(await press({ ...seen })).toMatchObject({ end: 'failed', error: DATA_CHANGED });
  expect(shown(app.getState())).toBe(true);
  expect(sent(name)).toEqual([]);

  expect(await press(make(productId, app.getState()))).toMatchObject({ end: 'done' });
  expect(sent(name)).toHaveLength(1);
});
