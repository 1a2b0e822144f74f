import { combineEpics } from 'redux-observable';
import {
  autoPaymentAttachCardQueryOptions,
  autoPaymentCardInfoQueryOptions,
  autoPaymentDetachCardQueryOptions,
  autoPaymentQueryOptions,
  loadPayMasterAddCardSignOptions,
  promisedPaymentRegisterQueryOptions,
  startEditAutoPaymentQueryOptions,
} from '@/server/operations/queryBuilderIndex';
import type { QueryOptions } from '@/server/requestOptions';
import { PaymentsActions } from '../actionTypeIndex';
import { sendEach, sendLatest } from '../requests/requestEpics';
import { getPayerId } from '../selectorIndex';
import type { RootState } from '../state';

const ofAccount = (state: RootState, toOptions: (accountId: string) => QueryOptions) => {
  const accountId = getPayerId(state);
  return accountId ? toOptions(accountId) : undefined;
};

const loadAutoPaymentCardInfoEpic = sendLatest(
  PaymentsActions.LoadAutoPaymentCardInfoStart,
  (_action, state) => ofAccount(state, autoPaymentCardInfoQueryOptions),
);

const loadPayMasterAddCardSignEpic = sendLatest(PaymentsActions.LoadPayMasterAddCardSign, ({ payload }) =>
  loadPayMasterAddCardSignOptions(payload),
);

const startEditAutoPaymentEpic = sendLatest(PaymentsActions.StarEditAutoPayment, ({ payload }, state) =>
  ofAccount(state, (accountId) => startEditAutoPaymentQueryOptions(accountId, payload)),
);

const autoPaymentEpic = sendLatest(PaymentsActions.AutoPaymentStart, ({ payload }, state) =>
  ofAccount(state, (accountId) => autoPaymentQueryOptions(accountId, payload)),
);

const autoPaymentAttachCardEpic = sendEach(PaymentsActions.AutoPaymentAttachCard, ({ payload }) =>
  autoPaymentAttachCardQueryOptions(payload),
);

const autoPaymentDetachCardEpic = sendEach(PaymentsActions.AutoPaymentDetachCard, ({ payload }) =>
  autoPaymentDetachCardQueryOptions(payload),
);

const promisedPaymentRegisterEpic = sendEach(PaymentsActions.PromisedPaymentRegisterStart, ({ payload }) =>
  promisedPaymentRegisterQueryOptions(payload),
);

export const paymentsEpics = combineEpics(
  loadAutoPaymentCardInfoEpic,
  loadPayMasterAddCardSignEpic,
  startEditAutoPaymentEpic,
  autoPaymentEpic,
  autoPaymentAttachCardEpic,
  autoPaymentDetachCardEpic,
  promisedPaymentRegisterEpic,
);
