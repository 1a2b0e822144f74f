import { combineEpics } from 'redux-observable';
import { filter, merge } from 'rxjs';
import type { PaymentCard } from '@/server/operations/models';
import {
  autoPaymentAttachCardQueryOptions,
  autoPaymentCardInfoQueryOptions,
  autoPaymentDetachCardQueryOptions,
  autoPaymentQueryOptions,
  loadPayMasterAddCardSignOptions,
  promisedPaymentRegisterQueryOptions,
  startEditAutoPaymentQueryOptions,
} from '@/server/operations/queryBuilderIndex';
import type { ServerData } from '@/server/operations/serverData';
import type { QueryOptions } from '@/server/requestOptions';
import { PaymentsActions } from '../actionTypeIndex';
import { fields, isSame } from '../requests/layOver';
import { type RootEpic, sendEach, sendLatest } from '../requests/requestEpics';
import { sendOver, toSave } from '../requests/saveOver';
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

const switchAutoPaymentEpic = sendLatest(PaymentsActions.StarEditAutoPayment, ({ payload }, state) =>
  ofAccount(state, (accountId) => startEditAutoPaymentQueryOptions(accountId, payload)),
);

const settingsOf = ({ critBal, autoPay, active }: PaymentCard) => ({ critBal, autoPay, active });

const saveAutoPaymentEpic = sendOver(
  PaymentsActions.StarEditAutoPayment,
  ({ payload: { cardInfo, opened, loader } }, state) => {
    const accountId = getPayerId(state);
    const before = opened ? settingsOf(opened) : {};
    return accountId === undefined
      ? undefined
      : {
          loader,
          isTouched: !isSame(before, settingsOf(cardInfo)),
          reading: autoPaymentCardInfoQueryOptions(accountId),
          find: ({ autoPaymentCardInfo }: Pick<ServerData, 'autoPaymentCardInfo'>) =>
            autoPaymentCardInfo?.cardInfo,
          toChange: (stored: PaymentCard) =>
            toSave(
              { ...stored, ...fields<Partial<PaymentCard>>()(before, settingsOf(cardInfo), stored) },
              stored,
              (card) => startEditAutoPaymentQueryOptions(accountId, { cardInfo: card, loader }),
            ),
        };
  },
);

/** The switch alone carries nothing that somebody else could have changed. */
const startEditAutoPaymentEpic: RootEpic = (action$, state$) => {
  const ofSwitch = (isAlone: boolean) =>
    action$.pipe(
      filter(
        ({ type, payload }) =>
          type !== PaymentsActions.StarEditAutoPayment || Boolean(payload.onlyChangeStatus) === isAlone,
      ),
    );
  return merge(switchAutoPaymentEpic(ofSwitch(true), state$), saveAutoPaymentEpic(ofSwitch(false), state$));
};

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
