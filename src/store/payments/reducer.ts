/*
 * Holds the card of the automatic payment: a new load empties it first, so no old card shows
 * meanwhile, and completion stores the payload.
 */
import { PaymentsActions } from '../actionTypeIndex';
import { reduce } from '../base/reduce';
import { initialPayments, type PaymentsState } from './state';

export const PaymentsReducer = reduce<PaymentsState>(
  {
    [PaymentsActions.LoadAutoPaymentCardInfoStart]: (_, state) => ({ ...state, cardInfo: undefined }),
    [PaymentsActions.LoadAutoPaymentCardInfoCompleted]: ({ payload }, state) => ({
      ...state,
      cardInfo: payload,
    }),
  },
  initialPayments,
);
