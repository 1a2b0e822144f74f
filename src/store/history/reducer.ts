/*
 * Keeps the filter of each history screen together with the state of applying it, besides the
 * opened preview and the defaults of the callback form. A start marks the screen's entry as in
 * progress, and a success or an error settles it. The handlers take the action first and return a
 * new state, so untouched screens keep their references.
 */
import { RequestState } from '@/server/loaders';
import type { IHistoryScreensNames } from '@/texts/enumIndex';
import { HistoryActions } from '../actionTypeIndex';
import { reduce } from '../base/reduce';
import { type HistoryState, initialHistory } from './state';

interface OfScreen {
  payload: { screen: IHistoryScreensNames };
}

/**
 * Spreading the screen's entry keeps its present filter readable while the new one is being
 * applied; just the state and the error texts are reset.
 */
const started = ({ payload: { screen } }: OfScreen, state: HistoryState): HistoryState => ({
  ...state,
  filters: {
    ...state.filters,
    [screen]: {
      ...state.filters[screen],
      currentState: RequestState.in_progress,
      error: { inBody: '', inAlert: '' },
    },
  },
});

export const HistoryReducer = reduce<HistoryState>(
  {
    [HistoryActions.HistoryFilterStart]: started,
    [HistoryActions.HistoryFilterClearStart]: started,
    // The payload is itself the filter. The entry is replaced whole, which also drops the error of
    // an earlier attempt.
    [HistoryActions.HistoryFilterSuccess]: ({ payload }, state) => ({
      ...state,
      filters: {
        ...state.filters,
        [payload.screen]: { filter: payload, currentState: RequestState.success },
      },
    }),
    // The last filter that succeeded stays in place.
    [HistoryActions.HistoryFilterError]: ({ payload: { screen } }, state) => ({
      ...state,
      filters: {
        ...state.filters,
        [screen]: {
          ...state.filters[screen],
          currentState: RequestState.error,
          error: { inBody: 'error', inAlert: 'error' },
        },
      },
    }),
    [HistoryActions.OpenHistoryPreview]: ({ payload }, state) => ({ ...state, historyPreview: payload }),
    [HistoryActions.CloseHistoryPreview]: (_, state) => ({ ...state, historyPreview: null }),
    [HistoryActions.SaveFormPlaceCallbackRequest]: ({ payload }, state) => ({
      ...state,
      phoneCallbackTo: payload.phoneCallbackTo,
      checkedSaveCallbackTo: payload.checkedSaveCallbackTo,
    }),
    // Fields that the payload leaves out keep their present values.
    [HistoryActions.InitFormPlaceCallbackRequest]: ({ payload }, state) => ({ ...state, ...payload }),
  },
  initialHistory,
);
