/*
 * Defines the actions around calls: choosing the period of the charts, opening and closing one
 * call, and subscribing to a call service. The reducer stores the opened call, while the epics
 * answer the filter and the subscription without touching that state.
 */
import type { CallHistoryEntry } from '@/server/operations/models';
import type { dateUnit } from '@/texts/DateUtil';
import { BaseActionCreator } from '../base/BaseActionCreator';

export enum CallsActions {
  SetCallsFilter = 'SetCallsFilter',
  OpenCall = 'OpenCall',
  CloseCalls = 'CloseCalls',
  SubscribeCall = 'SubscribeCall',
}

/** The pages of the web cabinet where a call service is subscribed. */
export type ICallSubscriptionActions = 'record' | 'callback';

export class CallsActionCreator extends BaseActionCreator {
  /**
   * Without a period the epic still asks for statistics, over a month.
   */
  setFilter = (payload: { period?: dateUnit }) => ({ type: CallsActions.SetCallsFilter, payload }) as const;
  openCall = (payload: CallHistoryEntry) => ({ type: CallsActions.OpenCall, payload }) as const;
  closeCalls = () => ({ type: CallsActions.CloseCalls }) as const;
  subscribeCall = (payload: ICallSubscriptionActions) =>
    ({ type: CallsActions.SubscribeCall, payload }) as const;
}

export const callsAC = new CallsActionCreator();
