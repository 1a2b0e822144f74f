/*
 * Builds the requests for the payment report, the bound card with its automatic payments, a top-up
 * from that card and the promised payment. Each query builder has a partner that adds the loader
 * and, where needed, a mapper and a stop action. The card has one place in the state,
 * autoPaymentCardInfo: reading fills it, detaching empties it and editing patches it. An empty
 * object there means that no card is known.
 */
import dayjs from 'dayjs';
import { PaymentsActions } from '@/store/actionTypeIndex';
import type { AutoPaymentEdit, CardAttachment } from '@/store/payments/actions';
import { isSuccessful } from '@/store/requests/isSuccessful';
import { DateUtil } from '@/texts/DateUtil';
import { ILoaderName, Loader } from '../loaders';
import type { CycleOptions, QueryOptions } from '../requestOptions';
import { cycle, field, mutation, num, query, str, word } from './document';
import type { MonthWindow } from './models';
import { OUTCOME } from './selections';

/**
 * Reads a report that was ordered before; the hash comes from the answer to paymentsReportRequest.
 */
export const paymentsQuery = ({ hash }: { hash: string }) =>
  query(field('paymentsReportResult', { hash }, 'status errorCode data { payment_sum currency date }'));

/**
 * Works in two requests: the first names the dates, and its answer is handed to mapperRequest,
 * which builds the query for the report itself. The limit and offset travel along as extraData, so
 * the result can be matched to its page.
 */
export const paymentsCycleOptions = ({ limit, offset }: MonthWindow): CycleOptions => {
  // Goes to the first of the month before stepping back, so the day never has to be cut to fit a
  // shorter month: on 31 May, month(2) is 1 March.
  const month = (ago: number) => dayjs().startOf('month').subtract(ago, 'month');
  const toDay = (date: dayjs.Dayjs) => str(date.format(DateUtil.API_DATE_FORMAT));
  return {
    hashRequest: cycle('paymentsReportRequest', {
      start_date: toDay(month((offset + 1) * limit)),
      end_date: toDay(month(offset * limit).endOf('month')),
    }),
    mapperRequest: ({ paymentsReportRequest }) => paymentsQuery(paymentsReportRequest),
    resultKey: 'paymentsReportResult',
    stateKey: 'payments',
    extraData: { limit, offset },
    loader: new Loader(ILoaderName.Payments),
  };
};

export const autoPaymentCardInfoQuery = (accountId: string) =>
  query(
    field(
      'autoPaymentCardInfo',
      { account_id: num(accountId) },
      `${OUTCOME} cardInfo {
        autoPayId accountId limPeriod createDate period cardNum active limSum critBal autoPay limUsed
      }`,
    ),
  );

export const autoPaymentCardInfoQueryOptions = (accountId: string): QueryOptions => ({
  query: autoPaymentCardInfoQuery(accountId),
  loader: new Loader(ILoaderName.PaymentCardInfo),
  takeUntil: PaymentsActions.StopLoadAutoPaymentCardInfo,
  // A missing answer becomes an empty object, so readers can ask for cardInfo without a check for
  // null.
  dataMapper: (_state, { autoPaymentCardInfo }) => ({ autoPaymentCardInfo: autoPaymentCardInfo ?? {} }),
});

type ChargeLimit = Pick<CardAttachment, 'accountId' | 'chargeLimit' | 'selectedPeriod' | 'redirectUri'>;

/**
 * Shared by the signature and the attaching of the card, so that both requests describe the same
 * account, limit, interval and return address. It picks its four keys by name; anything else in
 * the argument is not sent.
 */
const limitArguments = ({ accountId, chargeLimit, selectedPeriod, redirectUri }: ChargeLimit) => ({
  account_id: num(accountId),
  limit: num(chargeLimit),
  interval: word(selectedPeriod),
  redirect_uri: redirectUri,
});

export const loadPayMasterAddCardSignOptions = ({
  loader,
  ...limit
}: ChargeLimit & { loader: Loader }): QueryOptions => ({
  query: query(field('payMasterSign', limitArguments(limit), `${OUTCOME} data { sign iat }`)),
  loader,
  // Keeps only the inner data. Without them the result is an empty object, in which both sign and
  // iat are undefined.
  dataMapper: (_state, { payMasterSign }) => ({ payMasterAddCardSign: payMasterSign?.data ?? {} }),
});

/**
 * The code is taken out first because limitArguments would drop it.
 */
export const autoPaymentAttachCardQuery = ({ code, ...limit }: Omit<CardAttachment, 'loader'>) =>
  query(field('autoPaymentAttachCard', { code, ...limitArguments(limit) }, OUTCOME));

export const autoPaymentAttachCardQueryOptions = ({ loader, ...card }: CardAttachment): QueryOptions => ({
  query: autoPaymentAttachCardQuery(card),
  loader,
});

export const autoPaymentDetachCardQuery = ({ accountId }: { accountId: string }) =>
  query(field('autoPaymentDetachCard', { account_id: num(accountId) }, OUTCOME));

export const autoPaymentDetachCardQueryOptions = ({
  accountId,
  loader,
}: {
  accountId: string;
  loader: Loader;
}): QueryOptions => ({
  query: autoPaymentDetachCardQuery({ accountId }),
  loader,
  // Success leaves the same empty object as a missing card does. After a failure the answer passes
  // through without that key, so this mapper does not clear the card.
  dataMapper: (_state, data) =>
    isSuccessful(data.autoPaymentDetachCard) ? { ...data, autoPaymentCardInfo: {} } : data,
});

/**
 * Saves the sums and the on/off state in one mutation, or the state alone with onlyChangeStatus.
 * GraphQL runs the top fields of a mutation in their order, so the sums come before the status.
 */
export const startEditAutoPaymentQuery = (
  accountId: string,
  { cardInfo, onlyChangeStatus }: AutoPaymentEdit,
) => {
  // Goes through str here, whereas the other card operations pass the account through num; keep
  // this in mind before sharing the argument.
  const account_id = str(accountId);
  const sums = field(
    'autoPaymentPay',
    { account_id, critical_sum: num(cardInfo.critBal), auto_pay: num(cardInfo.autoPay) },
    OUTCOME,
  );
  // A null or missing `active` is sent as false, which means off.
  const status = field('autoPaymentChangeStatus', { account_id, status: Boolean(cardInfo.active) }, OUTCOME);
  return mutation(...(onlyChangeStatus ? [] : [sums]), status);
};

/** What the server has taken over shows at once, before the card is read again. */
const toEditedCard =
  ({ cardInfo: { critBal, autoPay, active } }: AutoPaymentEdit): QueryOptions['dataMapper'] =>
  ({ graphAPI }, data) => {
    const held = graphAPI.data.autoPaymentCardInfo;
    // With no card held there is nothing to patch, and the answer goes on unchanged.
    if (!held?.cardInfo) return data;
    // Each half counts on its own, as spreading false adds nothing. Take a held card with critBal
    // 100 and active true, edited to 200 and false: if only the sums succeed, it shows 200 and
    // true.
    const cardInfo = {
      ...held.cardInfo,
      ...(isSuccessful(data.autoPaymentPay) && { critBal, autoPay }),
      ...(isSuccessful(data.autoPaymentChangeStatus) && { active }),
    };
    return { ...data, autoPaymentCardInfo: { ...held, cardInfo } };
  };

/**
 * Has the same stop action as the reading of the card, so a change to that action concerns both.
 */
export const startEditAutoPaymentQueryOptions = (accountId: string, edit: AutoPaymentEdit): QueryOptions => ({
  query: startEditAutoPaymentQuery(accountId, edit),
  loader: edit.loader,
  dataMapper: toEditedCard(edit),
  takeUntil: PaymentsActions.StopLoadAutoPaymentCardInfo,
});

/** Tops the account up from the bound card. */
export const autoPaymentQuery = (accountId: string, amount: number | string) =>
  mutation(field('autoPaymentFastpay', { account_id: num(accountId), fastpay_amount: num(amount) }, OUTCOME));

export const autoPaymentQueryOptions = (accountId: string, amount: number | string): QueryOptions => ({
  query: autoPaymentQuery(accountId, amount),
  loader: new Loader(ILoaderName.AutoPayment),
  takeUntil: PaymentsActions.StopAutoPayment,
  // Copes with missing data as well as a missing field; either gives an empty object.
  dataMapper: (_state, data) => ({ autoPaymentFastpay: data?.autoPaymentFastpay ?? {} }),
});

export const promisedPaymentRegisterQuery = () => mutation(field('promisedPaymentRegister', {}, OUTCOME));

/**
 * The caller supplies the loader here, while autoPaymentQueryOptions makes its own.
 */
export const promisedPaymentRegisterQueryOptions = (loader: Loader): QueryOptions => ({
  query: promisedPaymentRegisterQuery(),
  resultKey: 'promisedPaymentRegister',
  loader,
});
