/*
 * Defines the life of a report as actions: a start with its options, then either a success with
 * the result or an error.
 */
import type { AnyAction, CycleOptions } from '@/server/requestOptions';
import { BaseActionCreator } from '../base/BaseActionCreator';

export enum CycleActions {
  CycleStart = 'CycleStart',
  CycleSuccess = 'CycleSuccess',
  CycleError = 'CycleError',
}

export class CycleActionCreator extends BaseActionCreator {
  cycleStart = (payload: CycleOptions) => ({ type: CycleActions.CycleStart, payload }) as const;
  cycleSuccess = (payload: Record<string, unknown>) =>
    ({ type: CycleActions.CycleSuccess, payload }) as const;
  /**
   * The action that failed can travel along, which tells a handler which report it was.
   */
  cycleError = (error: unknown, action?: AnyAction) =>
    ({ type: CycleActions.CycleError, payload: { error, action } }) as const;
}

export const cycleAC = new CycleActionCreator();
