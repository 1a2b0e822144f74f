/*
 * Holds the one opened call: opening another replaces it, and closing sets it back to null.
 */
import { CallsActions } from '../actionTypeIndex';
import { reduce } from '../base/reduce';
import { type CallsState, initialCalls } from './state';

export const CallsReducer = reduce<CallsState>(
  {
    [CallsActions.OpenCall]: ({ payload }, state) => ({ ...state, call: payload }),
    [CallsActions.CloseCalls]: (_, state) => ({ ...state, call: null }),
  },
  initialCalls,
);
