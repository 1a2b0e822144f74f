/*
 * Loads the account and the data around it, and sends the orders that belong to it. Asking for the
 * account clears the chosen product and starts the charts' loaders; when the account's loader
 * ends, well or badly, a product is chosen again, and if there is none, the charts end with an
 * error. Orders for cloud room are compared with a fresh reading first, while the other orders go
 * out directly. The epics for recording are joined in at the end.
 */
import { combineEpics } from 'redux-observable';
import { concat, filter, map, mergeMap, of, startWith, switchMap, tap, withLatestFrom } from 'rxjs';
import { accountLoader, ILoaderName, Loader } from '@/server/loaders';
import {
  accountQueryOptions,
  bpmRequestQueryOption,
  cloudStorageUpgradeQueryOption,
  disableBlackWhiteListQueryOption,
  enableBlackWhiteListQueryOption,
  getBannerQueryOption,
  getCloudStorageInfoQueryOptions,
  getGetAbonentQueryOption,
} from '@/server/operations/queryBuilderIndex';
import type { ServerData } from '@/server/operations/serverData';
import { graphHandler, loaderErrors } from '@/server/pipeline';
import { LocalStore } from '@/services/LocalStore';
import texts from '@/texts/catalogue';
import { graphAPIAC, productAC } from '../actionCreatorIndex';
import { AbonentActions, AccountActions, GraphAPIActions, PaymentsActions } from '../actionTypeIndex';
import { keepRights } from '../auth/role';
import { ofAction } from '../base/action';
import { aboutProduct } from '../product/aboutProduct';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { readFirst } from '../requests/readFirst';
import { type RootEpic, sendEach } from '../requests/requestEpics';
import { getProductId, getProducts } from '../selectorIndex';
import { isSameSpace } from './cloudSpace';
import { recordingEpics } from './recordingEpics';

/**
 * The whole account is read again after an automatic payment, its balance included.
 */
const autoPaymentSuccessEpic = sendEach(PaymentsActions.AutoPaymentSuccess, accountQueryOptions);

/**
 * The action names no product, so aboutProduct supplies the id from the state.
 */
const enableBlackWhiteListEpic = sendEach(AccountActions.EnableBlackWhiteListStart, ({ payload }, state) =>
  aboutProduct(state, (productId) => enableBlackWhiteListQueryOption(productId, payload)),
);

const disableBlackWhiteListEpic = sendEach(AccountActions.DisableBlackWhiteListStart, ({ payload }, state) =>
  aboutProduct(state, (productId) => disableBlackWhiteListQueryOption(productId, payload)),
);

/**
 * Their loaders start together with the account's request, before the charts' own data can be
 * asked for. If the account fails and no product is held, noAccountEpic has to end them, or they
 * would go on waiting.
 */
const charts = [new Loader(ILoaderName.Missed), new Loader(ILoaderName.Calls)];

/** The choice of the product begins anew with the account: the product picker makes it again. */
const receiveAccountEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(AccountActions.ReceiveAccountStart),
    mergeMap((action) =>
      concat(
        of(graphAPIAC.loaderStart(charts.map((loader) => ({ loader }))), productAC.setProduct(null)),
        graphHandler(accountQueryOptions(), action, action$, state$),
      ),
    ),
  );

/** Whether the account came or not: with the one held before, the user can go on. */
const chooseProductEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(GraphAPIActions.LoaderSuccess, GraphAPIActions.LoaderError),
    filter(({ payload }) => [payload ?? []].flat().some(({ loader }) => loader?.key === accountLoader.key)),
    // What is stored may be the choice of another tab of the browser.
    withLatestFrom(state$.pipe(map(getProductId), filter(Boolean), startWith(undefined))),
    switchMap(async ([, chosen]) => chosen ?? (await LocalStore.retrieveData('SELECTED_PRODUCT_ID'))),
    mergeMap((id) => {
      // The choice may have been made elsewhere while the storage was being read, and it must not
      // be overwritten. `id` is the last product chosen in this tab: emptied choices are filtered
      // out above, so it outlives the reset by receiveAccountEpic. The storage is asked only if
      // there was none.
      if (getProductId(state$.value)) return [];
      const products = getProducts(state$.value) ?? [];
      // Ids are compared as text, so a stored '7' finds the product 7. An id that is missing or no
      // longer among the products leads to the first one, and an empty list to no action.
      const product = products.find((candidate) => String(candidate.id) === id) ?? products[0];
      return product ? [productAC.setProduct(product)] : [];
    }),
  );

/** The charts wait for a product, and without the account there is none to choose. */
const noAccountEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(GraphAPIActions.LoaderError),
    filter(({ payload }) => [payload ?? []].flat().some(({ loader }) => loader?.key === accountLoader.key)),
    mergeMap(() => (getProductId(state$.value) ? [] : loaderErrors(charts, texts.api.mainError))),
  );

const getBannerEpic = sendEach(AccountActions.GetBannerStart, ({ payload }) => getBannerQueryOption(payload));

/** What the user may do can change while he is signed in, so it is kept anew each time. */
const getAbonentEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(AbonentActions.ReceiveAbonent),
    mergeMap((action) => graphHandler(getGetAbonentQueryOption(), action, action$, state$)),
    tap(({ type, payload }) => {
      // Other actions of the request pass by here too, and so may an answer without an abonent.
      // The rights are replaced only when a list of permissions came; otherwise those kept before
      // stay.
      const abonent = type === GraphAPIActions.GraphAPISuccess && payload?.abonent;
      if (Array.isArray(abonent?.permissions)) keepRights(abonent);
    }),
  );

const getCloudStorageInfoEpic = sendEach(AccountActions.GetCloudStorageInfoStart, ({ payload }) =>
  getCloudStorageInfoQueryOptions(payload),
);

const cloudStorageUpgradeEpic = readFirst(AccountActions.CloudStorageUpgradeStart, ({ payload }) => ({
  loader: payload.loader,
  reading: getCloudStorageInfoQueryOptions(payload),
  // With 10000 seen, a reading of 10200 passes and one of 10500 doesn't, as the difference must
  // stay below 500. Room that is unknown on either side fails as well.
  isAsSeen: ({ cloudStorageInfo }: Pick<ServerData, 'cloudStorageInfo'>) =>
    isSameSpace(cloudStorageInfo?.allSpace, payload.seen),
  // The reading serves the comparison only: the order goes out as the user made it.
  toRequest: () => cloudStorageUpgradeQueryOption(payload),
}));

const bpmRequestEpic = sendEach(AccountActions.BpmRequestStart, ({ payload }) =>
  bpmRequestQueryOption(payload),
);

/**
 * An epic runs only if it is listed here. Just the reading of the cloud room goes through
 * ofChosenProduct; the order for more room stays outside.
 */
export const accountEpics = combineEpics(
  autoPaymentSuccessEpic,
  enableBlackWhiteListEpic,
  disableBlackWhiteListEpic,
  receiveAccountEpic,
  chooseProductEpic,
  noAccountEpic,
  getBannerEpic,
  getAbonentEpic,
  cloudStorageUpgradeEpic,
  bpmRequestEpic,
  recordingEpics,
  ofChosenProduct(getCloudStorageInfoEpic),
);
