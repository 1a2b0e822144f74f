import { combineEpics } from 'redux-observable';
import { concat, filter, mergeMap, of, switchMap, tap } from 'rxjs';
import { accountLoader, ILoaderName, Loader } from '@/server/loaders';
import {
  accountQueryOptions,
  bpmRequestQueryOption,
  callRecRuleCreateQueryOption,
  callRecRuleDeleteQueryOption,
  callRecRuleUpdateQueryOption,
  cloudStorageUpgradeQueryOption,
  disableBlackWhiteListQueryOption,
  enableBlackWhiteListQueryOption,
  getBannerQueryOption,
  getCallRecModeAllQueryOption,
  getCallRecModeQueryOption,
  getCallRecRulesQueryOption,
  getCallRecSettingsQueryOption,
  getCallRecTariffQueryOption,
  getCloudStorageInfoQueryOptions,
  getGetAbonentQueryOption,
  getSpeechToTextServiceQueryOption,
  setCallRecModeAllQueryOption,
  setCallRecModeQueryOption,
  setCallRecSettingsQueryOption,
  setCallRecTariffQueryOption,
  setSpeechToTextServiceQueryOption,
} from '@/server/operations/queryBuilderIndex';
import { graphHandler, loaderErrors } from '@/server/pipeline';
import { LocalStore } from '@/services/LocalStore';
import { PermissionService } from '@/services/PermissionService';
import texts from '@/texts/catalogue';
import { graphAPIAC, productAC } from '../actionCreatorIndex';
import { AbonentActions, AccountActions, GraphAPIActions, PaymentsActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import { aboutProduct } from '../product/aboutProduct';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { type RootEpic, sendEach, sendLatest } from '../requests/requestEpics';
import { getProductId, getProducts } from '../selectorIndex';

const autoPaymentSuccessEpic = sendEach(PaymentsActions.AutoPaymentSuccess, accountQueryOptions);

const enableBlackWhiteListEpic = sendEach(AccountActions.EnableBlackWhiteListStart, ({ payload }, state) =>
  aboutProduct(state, (productId) => enableBlackWhiteListQueryOption(productId, payload)),
);

const disableBlackWhiteListEpic = sendEach(AccountActions.DisableBlackWhiteListStart, ({ payload }, state) =>
  aboutProduct(state, (productId) => disableBlackWhiteListQueryOption(productId, payload)),
);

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
    switchMap(() => LocalStore.retrieveData('SELECTED_PRODUCT_ID')),
    mergeMap((id) => {
      if (getProductId(state$.value)) return [];
      const products = getProducts(state$.value) ?? [];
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

const setCallRecTariffEpic = sendEach(AccountActions.SetCallRecTariffStart, ({ payload }) =>
  setCallRecTariffQueryOption(payload),
);

const getCallRecTariffEpic = sendLatest(AccountActions.GetCallRecTariffStart, ({ payload }) =>
  getCallRecTariffQueryOption(payload),
);

const getCallRecModeEpic = sendLatest(AccountActions.GetCallRecModeStart, ({ payload }) =>
  getCallRecModeQueryOption(payload),
);

const getCallRecSettingsEpic = sendLatest(AccountActions.GetCallRecSettingsStart, ({ payload }) =>
  getCallRecSettingsQueryOption(payload),
);

const getCallRecRulesEpic = sendLatest(AccountActions.GetCallRecRulesStart, ({ payload }) =>
  getCallRecRulesQueryOption(payload),
);

const getCallRecModeAllEpic = sendLatest(AccountActions.GetCallRecModeAllStart, ({ payload }) =>
  getCallRecModeAllQueryOption(payload),
);

const callRecRuleCreateEpic = sendEach(
  AccountActions.CallRecRuleCreateStart,
  ({ payload: { rule, loader } }, state) =>
    aboutProduct(state, (productId) => callRecRuleCreateQueryOption(productId, rule, loader)),
);

const callRecRuleUpdateEpic = sendEach(
  AccountActions.CallRecRuleUpdateStart,
  ({ payload: { rule, loader } }, state) =>
    aboutProduct(state, (productId) => callRecRuleUpdateQueryOption(productId, rule, loader)),
);

const callRecRuleDeleteEpic = sendEach(
  AccountActions.CallRecRuleDeleteStart,
  ({ payload: { ruleId, loader } }, state) =>
    aboutProduct(state, (productId) => callRecRuleDeleteQueryOption(productId, ruleId, loader)),
);

const setCallRecModeEpic = sendEach(AccountActions.SetCallRecModeStart, ({ payload }) =>
  setCallRecModeQueryOption(payload),
);

const setCallRecSettingsEpic = sendEach(AccountActions.SetCallRecSettingsStart, ({ payload }) =>
  setCallRecSettingsQueryOption(payload),
);

const setCallRecModeAllEpic = sendEach(AccountActions.SetCallRecModeAllStart, ({ payload }) =>
  setCallRecModeAllQueryOption(payload),
);

const getBannerEpic = sendEach(AccountActions.GetBannerStart, ({ payload }) => getBannerQueryOption(payload));

/** What the user may do can change while he is signed in, so it is kept anew each time. */
const getAbonentEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(AbonentActions.ReceiveAbonent),
    mergeMap((action) => graphHandler(getGetAbonentQueryOption(), action, action$, state$)),
    tap(({ type, payload }) => {
      const permissions = type === GraphAPIActions.GraphAPISuccess && payload?.abonent?.permissions;
      if (Array.isArray(permissions)) PermissionService.setPermission(JSON.stringify(permissions));
    }),
  );

const getCloudStorageInfoEpic = sendEach(AccountActions.GetCloudStorageInfoStart, ({ payload }) =>
  getCloudStorageInfoQueryOptions(payload),
);

const cloudStorageUpgradeEpic = sendEach(AccountActions.CloudStorageUpgradeStart, ({ payload }) =>
  cloudStorageUpgradeQueryOption(payload),
);

const bpmRequestEpic = sendEach(AccountActions.BpmRequestStart, ({ payload }) =>
  bpmRequestQueryOption(payload),
);

const getSpeechToTextServiceEpic = sendEach(AccountActions.GetSpeechToTextServiceStart, ({ payload }) =>
  getSpeechToTextServiceQueryOption(payload),
);

const setSpeechToTextServiceEpic = sendEach(AccountActions.SetSpeechToTextServiceStart, ({ payload }) =>
  setSpeechToTextServiceQueryOption(payload),
);

export const accountEpics = combineEpics(
  autoPaymentSuccessEpic,
  enableBlackWhiteListEpic,
  disableBlackWhiteListEpic,
  receiveAccountEpic,
  chooseProductEpic,
  noAccountEpic,
  setCallRecTariffEpic,
  callRecRuleCreateEpic,
  callRecRuleUpdateEpic,
  callRecRuleDeleteEpic,
  setCallRecModeEpic,
  setCallRecSettingsEpic,
  setCallRecModeAllEpic,
  getBannerEpic,
  getAbonentEpic,
  cloudStorageUpgradeEpic,
  bpmRequestEpic,
  setSpeechToTextServiceEpic,
  ofChosenProduct(
    getCallRecTariffEpic,
    getCallRecModeEpic,
    getCallRecSettingsEpic,
    getCallRecRulesEpic,
    getCallRecModeAllEpic,
    getCloudStorageInfoEpic,
    getSpeechToTextServiceEpic,
  ),
);
