import type { AuthError } from '@/server/auth/AuthAnswer';
import { type Loader, RequestState } from '@/server/loaders';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import type { HistoryFilter } from './filter';

/** What the callback form starts with. */
export interface CallbackDefaults {
  phoneCallbackTo?: string | null;
  checkedSaveCallbackTo: boolean;
}

/** The one call that a push opened. */
export interface HistoryPreview {
  productId: string;
  contextId: string;
  loader: Loader;
  takeUntil: string;
}

interface ScreenFilter {
  /** Of the filter, not of the request that follows it. */
  currentState: RequestState;
  filter?: HistoryFilter;
  error?: AuthError | null;
}

export interface HistoryState extends CallbackDefaults {
  filters: Partial<Record<IHistoryScreensNames, ScreenFilter>>;
  historyPreview?: HistoryPreview | null;
}

export const initialHistory: HistoryState = {
  filters: {
    [IHistoryScreensNames.History]: {
      currentState: RequestState.initial,
      // The day is worked out when the history is opened, which may be long after the start.
      filter: { screen: IHistoryScreensNames.History, dateRange: { unit: dateUnit.day } },
      error: null,
    },
  },
  phoneCallbackTo: '',
  checkedSaveCallbackTo: true,
};
