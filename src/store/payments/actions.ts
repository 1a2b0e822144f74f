/*
 * Names the payment actions and builds them. Plain creators return a type with its payload, if it
 * has one, while those that bind or remove a card, edit the automatic payment, charge or register
 * a promised payment go through `sentOnce`. The epics pick the actions up by type, and a loader in
 * a payload travels with it to the request.
 */
import type { Loader } from '@/server/loaders';
import type { MonthWindow, PaymentCard } from '@/server/operations/models';
import { BaseActionCreator } from '../base/BaseActionCreator';
import { sentOnce } from '../requests/replay';

export enum PaymentsActions {
  LoadPaymentsByMonthStart = 'LoadPaymentsByMonthStart',
  LoadPayMasterAddCardSign = 'LoadPayMasterAddCardSign',
  AutoPaymentAttachCard = 'AutoPaymentAttachCard',
  AutoPaymentDetachCard = 'AutoPaymentDetachCard',
  LoadAutoPaymentCardInfoStart = 'LoadAutoPaymentCardInfoStart',
  LoadAutoPaymentCardInfoCompleted = 'LoadAutoPaymentCardInfoCompleted',
  StopLoadAutoPaymentCardInfo = 'StopLoadAutoPaymentCardInfo',
  /**
   * Creator and epics share this member, so its spelling has to change in all of them together.
   */
  StarEditAutoPayment = 'StarEditAutoPayment',
  AutoPaymentStart = 'AutoPaymentStart',
  AutoPaymentSuccess = 'AutoPaymentSuccess',
  AutoPaymentCompleted = 'AutoPaymentCompleted',
  StopAutoPayment = 'StopAutoPayment',
  ClearAutoPayment = 'ClearAutoPayment',
  PromisedPaymentRegisterStart = 'PromisedPaymentRegisterStart',
}

export interface CardAttachment {
  accountId: string;
  selectedPeriod: string;
  chargeLimit: number | string;
  /** Captured from the address to which the payment gateway returns. */
  code: string;
  redirectUri: string;
  loader: Loader;
}

/**
 * The account comes with the payload, so the removal doesn't depend on who the payer in the state
 * is by then. `seen` is compared with the card number read just before the request.
 */
interface CardRemoval {
  accountId: string;
  /** The number of the card that its user saw. */
  seen?: string | null;
  loader: Loader;
}

export interface AutoPaymentEdit {
  cardInfo: PaymentCard;
  /** The card as the user found it: what he left alone stays as it is by now. */
  opened?: PaymentCard;
  loader?: Loader;
  /**
   * True sends the edit straight on; false or absent has the stored card read first and compared
   * with `opened`.
   */
  onlyChangeStatus?: boolean;
}

export class PaymentsActionCreator extends BaseActionCreator {
  /**
   * `as const` keeps `type` a single enum member instead of the whole enum, so code that narrows
   * by `type` knows the payload.
   */
  loadPaymentsByMonthStart = (payload: MonthWindow) =>
    ({ type: PaymentsActions.LoadPaymentsByMonthStart, payload }) as const;
  loadPayMasterAddCardSign = (
    accountId: string,
    chargeLimit: number | string,
    selectedPeriod: string,
    redirectUri: string,
    loader: Loader,
  ) =>
    ({
      type: PaymentsActions.LoadPayMasterAddCardSign,
      payload: { accountId, chargeLimit, selectedPeriod, redirectUri, loader },
    }) as const;
  /**
   * The function hands its argument on unchanged as the payload, and its annotation gives the
   * payload its type.
   */
  autoPaymentAttachCard = sentOnce(
    PaymentsActions.AutoPaymentAttachCard,
    (payload: CardAttachment) => payload,
  );
  autoPaymentDetachCard = sentOnce(PaymentsActions.AutoPaymentDetachCard, (payload: CardRemoval) => payload);
  loadAutoPaymentCardInfoStart = () => ({ type: PaymentsActions.LoadAutoPaymentCardInfoStart }) as const;
  stopLoadAutoPaymentCardInfo = () => ({ type: PaymentsActions.StopLoadAutoPaymentCardInfo }) as const;
  /**
   * The last function yields false for the switch alone and true for an edit with sums, also when
   * `onlyChangeStatus` is absent.
   */
  startEditAutoPayment = sentOnce(
    PaymentsActions.StarEditAutoPayment,
    (payload: AutoPaymentEdit) => payload,
    // The switch alone is saved by whoever leaves, also once the connection is back.
    ({ onlyChangeStatus }) => !onlyChangeStatus,
  );
  /** The amount in roubles. */
  autoPaymentStart = sentOnce(PaymentsActions.AutoPaymentStart, (payload: number) => payload);
  autoPaymentSuccess = () => ({ type: PaymentsActions.AutoPaymentSuccess }) as const;
  stopLoadAutoPayment = () => ({ type: PaymentsActions.StopAutoPayment }) as const;
  clearAutoPayment = () => ({ type: PaymentsActions.ClearAutoPayment }) as const;
  promisedPaymentRegisterStart = sentOnce(
    PaymentsActions.PromisedPaymentRegisterStart,
    (payload: Loader) => payload,
  );
}

export const paymentsAC = new PaymentsActionCreator();
