/*
 * Turns payment actions into requests to the server. Loads, the binding of a card, the promised
 * payment and the switch alone are sent without a look at the stored card. A saved sum, a charge
 * and the removal of a card go through `readFirst`, which gets a reading, the test `isAsSeen`
 * against what the user saw, and `toRequest`. Where the account is taken from the state, an
 * unknown payer yields undefined instead of a request.
 */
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
import { readFirst } from '../requests/readFirst';
import { type RootEpic, sendEach, sendLatest } from '../requests/requestEpics';
import { getCardInfo, getPayerId } from '../selectorIndex';
import type { RootState } from '../state';

/**
 * With neither a signed-in nor a registering account the options aren't built at all, so no
 * request can carry an empty account id.
 */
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

/**
 * Relies on `startEditAutoPaymentEpic` to pass it just the edits of the switch; on the unfiltered
 * stream it would also send sums without reading the card first.
 */
const switchAutoPaymentEpic = sendLatest(PaymentsActions.StarEditAutoPayment, ({ payload }, state) =>
  ofAccount(state, (accountId) => startEditAutoPaymentQueryOptions(accountId, payload)),
);

/** What the server says of the card at a press; a refusal to say it is none. */
const cardReading = (accountId: string): QueryOptions => ({
  ...autoPaymentCardInfoQueryOptions(accountId),
  resultKey: 'autoPaymentCardInfo',
});
const cardIn = ({ autoPaymentCardInfo }: Pick<ServerData, 'autoPaymentCardInfo'>) =>
  autoPaymentCardInfo?.cardInfo;

/**
 * What must be unchanged since the user opened the card. The sums are left out because they are
 * merged, and `active` because the user's own value wins.
 */
const limitOf = (card?: PaymentCard | null) => [card?.cardNum, card?.limSum, card?.period];
/**
 * Both keys exist even without a card, so the three sides of the merge have the same shape.
 */
const sumsOf = (card?: PaymentCard | null) => ({ critBal: card?.critBal, autoPay: card?.autoPay });

/** Whoever saves a sum gets it, and the payment on or off as he sees it. The sum that he left alone stays as it is by now. */
const saveAutoPaymentEpic = readFirst(
  PaymentsActions.StarEditAutoPayment,
  ({ payload: { cardInfo, opened, loader } }, state) => {
    const accountId = getPayerId(state);
    if (accountId === undefined) return undefined;
    return {
      loader,
      reading: cardReading(accountId),
      isAsSeen: (read: Pick<ServerData, 'autoPaymentCardInfo'>) =>
        isSame(limitOf(opened), limitOf(cardIn(read))),
      toRequest: (read) => {
        const stored = cardIn(read);
        // Merges field by field. Opened with `critBal` 100 and `autoPay` 500, edited to 100 and
        // 700, stored by now as 200 and 500, the card gets 200 and 700.
        const sums = fields<Partial<PaymentCard>>()(sumsOf(opened), sumsOf(cardInfo), sumsOf(stored));
        // The order matters, as later spreads win: stored fields replace those of the form, merged
        // sums replace the stored ones, and `active` is taken from the form last.
        const saved = { ...cardInfo, ...stored, ...sums, active: cardInfo.active };
        // Nothing is sent when the stored card already equals the result.
        return isSame(stored, saved)
          ? undefined
          : startEditAutoPaymentQueryOptions(accountId, { cardInfo: saved, loader });
      },
    };
  },
);

/** The switch alone carries nothing that somebody else could have changed. */
const startEditAutoPaymentEpic: RootEpic = (action$, state$) => {
  // An edit passes exactly one of the two filters, an absent `onlyChangeStatus` counting as false,
  // so it isn't handled twice. Actions of other types pass both.
  const ofSwitch = (isAlone: boolean) =>
    action$.pipe(
      filter(
        ({ type, payload }) =>
          type !== PaymentsActions.StarEditAutoPayment || Boolean(payload.onlyChangeStatus) === isAlone,
      ),
    );
  return merge(switchAutoPaymentEpic(ofSwitch(true), state$), saveAutoPaymentEpic(ofSwitch(false), state$));
};

/** Charges the card that stands on the screen: the request names none. */
const autoPaymentEpic = readFirst(PaymentsActions.AutoPaymentStart, ({ payload }, state) => {
  const accountId = getPayerId(state);
  if (accountId === undefined) return undefined;
  // Built at the press, so the amount is fixed before the card is read.
  const request = autoPaymentQueryOptions(accountId, payload);
  // Taken now and not inside `isAsSeen`, which runs after the reading, when the state may hold
  // another card.
  const seen = getCardInfo(state)?.cardNum;
  return {
    loader: request.loader,
    reading: cardReading(accountId),
    isAsSeen: (read: Pick<ServerData, 'autoPaymentCardInfo'>) => cardIn(read)?.cardNum === seen,
    toRequest: () => request,
  };
});

const autoPaymentAttachCardEpic = sendEach(PaymentsActions.AutoPaymentAttachCard, ({ payload }) =>
  autoPaymentAttachCardQueryOptions(payload),
);

/** The request names no card: it would take the one that a colleague has bound since. */
const autoPaymentDetachCardEpic = readFirst(PaymentsActions.AutoPaymentDetachCard, ({ payload }) => ({
  loader: payload.loader,
  reading: cardReading(payload.accountId),
  isAsSeen: (read: Pick<ServerData, 'autoPaymentCardInfo'>) => cardIn(read)?.cardNum === payload.seen,
  // A reading without a card number leaves nothing to remove, so no request is built.
  toRequest: (read) => (cardIn(read)?.cardNum ? autoPaymentDetachCardQueryOptions(payload) : undefined),
}));

const promisedPaymentRegisterEpic = sendEach(PaymentsActions.PromisedPaymentRegisterStart, ({ payload }) =>
  promisedPaymentRegisterQueryOptions(payload),
);

/**
 * The two halves of the edit are reached through `startEditAutoPaymentEpic`; listed here as well,
 * they would get the unfiltered stream.
 */
export const paymentsEpics = combineEpics(
  loadAutoPaymentCardInfoEpic,
  loadPayMasterAddCardSignEpic,
  startEditAutoPaymentEpic,
  autoPaymentEpic,
  autoPaymentAttachCardEpic,
  autoPaymentDetachCardEpic,
  promisedPaymentRegisterEpic,
);
