/*
 * Builds the actions that accompany a request for the account's costs, for a week or for a month.
 * Each period has a start without a payload, a success that carries the costs and an error that
 * carries whatever went wrong. The creators only shape plain objects and keep nothing themselves.
 */
import { BaseActionCreator } from '../base/BaseActionCreator';
import type { AccountCosts } from './state';

/**
 * The periods share no type, so a listener can tell from the type alone which one an answer
 * belongs to.
 */
export enum AccountCostsActions {
  ReceiveWeekAccountCostsStart = 'ReceiveWeekAccountCostsStart',
  ReceiveWeekAccountCostsSuccess = 'ReceiveWeekAccountCostsSuccess',
  ReceiveWeekAccountCostsError = 'ReceiveWeekAccountCostsError',
  ReceiveMonthAccountCostsStart = 'ReceiveMonthAccountCostsStart',
  ReceiveMonthAccountCostsSuccess = 'ReceiveMonthAccountCostsSuccess',
  ReceiveMonthAccountCostsError = 'ReceiveMonthAccountCostsError',
}

export class AccountCostsActionCreator extends BaseActionCreator {
  receiveWeekAccountCostsStart = () => ({ type: AccountCostsActions.ReceiveWeekAccountCostsStart }) as const;
  receiveWeekAccountCostsSuccess = (payload: AccountCosts) =>
    ({ type: AccountCostsActions.ReceiveWeekAccountCostsSuccess, payload }) as const;
  /**
   * The payload is unknown, so whoever reads it has to check its shape first.
   */
  receiveWeekAccountCostsError = (payload: unknown) =>
    ({ type: AccountCostsActions.ReceiveWeekAccountCostsError, payload }) as const;
  receiveMonthAccountCostsStart = () =>
    ({ type: AccountCostsActions.ReceiveMonthAccountCostsStart }) as const;
  receiveMonthAccountCostsSuccess = (payload: AccountCosts) =>
    ({ type: AccountCostsActions.ReceiveMonthAccountCostsSuccess, payload }) as const;
  receiveMonthAccountCostsError = (payload: unknown) =>
    ({ type: AccountCostsActions.ReceiveMonthAccountCostsError, payload }) as const;
}

export const accountCostsAC = new AccountCostsActionCreator();
