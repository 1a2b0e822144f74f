import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../state';
import { type FormattedCall, formatCall } from './formatCall';
import { getHistory } from './selectors';

/** Calls by their context id. */
export interface HistoryOnes {
  get: (contextId: string) => FormattedCall | undefined;
}

/** The calls that were asked for one by one. */
const getSingleCalls = createSelector(
  [({ graphAPI }: RootState) => graphAPI.data.historyOnes?.callsHistoryOneCallResult?.data],
  (calls) =>
    new Map(
      // The server answers nothing for a call that it no longer knows.
      Object.entries(calls ?? {}).flatMap(([id, call]) => (call ? [[id, formatCall(call)]] : [])),
    ),
);

/**
 * Every call that is at hand. Few are ever opened, so a call is looked for when it is: an index of all of them
 * would have to be built anew with every page of the list.
 */
export const getHistoryOnes = createSelector(
  [getHistory, getSingleCalls],
  (sections, singles): HistoryOnes => {
    const found = new Map<string, FormattedCall | undefined>(singles);
    const find = (contextId: string) => {
      for (const { list } of sections ?? []) {
        const call = list.find(({ context_id }) => context_id === contextId);
        if (call) return call;
      }
    };
    return {
      get: (contextId) => {
        if (!found.has(contextId)) found.set(contextId, find(contextId));
        return found.get(contextId);
      },
    };
  },
);

/** The one call that a push opened. */
export const getHistoryPreview = ({ history }: RootState) => history.historyPreview;

export const getHistoryPreviewCall = (state: RootState): FormattedCall | undefined => {
  const preview = getHistoryPreview(state);
  return preview ? getHistoryOnes(state).get(preview.contextId) : undefined;
};

export const getPhoneCallbackTo = ({ history }: RootState) => history.phoneCallbackTo;

export const getCheckedSaveCallbackTo = ({ history }: RootState) => history.checkedSaveCallbackTo;

export const getCallbackServiceStatus = ({ graphAPI }: RootState) =>
  graphAPI.data.callbackServiceStatus?.callbackServiceStatus;
