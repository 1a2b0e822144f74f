/*
 * Builds the plain Redux actions for call history: its filters, the preview of a single call and
 * the callback form. Most creators only pair a type with its payload, and `as const` keeps the
 * type literal, so that a listener can tell the payload from it. A filter change travels in two
 * steps: a start action is answered by the epics with HistoryFilterSuccess, and that second action
 * sends the request.
 */
import type { IHistoryScreensNames } from '@/texts/enumIndex';
import { BaseActionCreator } from '../base/BaseActionCreator';
import type { ProductLoad } from '../base/payloads';
import { sentOnce } from '../requests/replay';
import type { DateRange, FilterChip, HistoryFilter } from './filter';
import type { CallbackDefaults, HistoryPreview } from './state';

export enum HistoryActions {
  HistoryFilterStart = 'HistoryFilterStart',
  SetHistoryPeriodFilterStart = 'SetHistoryPeriodFilterStart',
  HistoryFilterClearStart = 'HistoryFilterClearStart',
  ClearHistory = 'ClearHistory',
  ClearAllHistory = 'ClearAllHistory',
  HistoryFilterSuccess = 'HistoryFilterSuccess',
  HistoryFilterError = 'HistoryFilterError',
  DeleteHistoryFilterItem = 'DeleteHistoryFilterItem',
  LoadCallStart = 'LoadCallStart',
  OpenHistoryPreview = 'OpenHistoryPreview',
  CloseHistoryPreview = 'CloseHistoryPreview',
  PlaceCallbackRequestStart = 'PlaceCallbackRequestStart',
  InitFormPlaceCallbackRequest = 'InitFormPlaceCallbackRequest',
  SaveFormPlaceCallbackRequest = 'SaveFormPlaceCallbackRequest',
  GetCallbackServiceStatusStart = 'GetCallbackServiceStatusStart',
  StopLoadHistoryFilter = 'StopLoadHistoryFilter',
}

export interface CallbackRequest extends ProductLoad {
  callTo: string;
  callbackTo: string;
  saveCallbackTo: boolean;
}

export interface CallLoad extends ProductLoad {
  contextId: string;
}

export class HistoryActionCreator extends BaseActionCreator {
  setFilter = (payload: HistoryFilter) => ({ type: HistoryActions.HistoryFilterStart, payload }) as const;
  /**
   * Without isWidget the range goes to the main history list, which keeps its other filters. With
   * true it makes a filter for the home screen's card that holds nothing but the dates.
   */
  setPeriodFilter = (payload: { dateRange: DateRange; isWidget?: boolean }) =>
    ({ type: HistoryActions.SetHistoryPeriodFilterStart, payload }) as const;
  clearHistory = (screen: IHistoryScreensNames) =>
    ({ type: HistoryActions.ClearHistory, payload: { screen } }) as const;
  clearAllHistory = () => ({ type: HistoryActions.ClearAllHistory }) as const;
  /**
   * Dispatching this directly skips the renewal of dates that setFilter goes through; the epics
   * that clear a filter do so.
   */
  setFilterSuccess = (payload: HistoryFilter) =>
    ({ type: HistoryActions.HistoryFilterSuccess, payload }) as const;
  setFilterError = (payload: { screen: IHistoryScreensNames }) =>
    ({ type: HistoryActions.HistoryFilterError, payload }) as const;
  /**
   * The chip's screen picks the filter to change and its type the field; its id matters only for
   * employees and statuses.
   */
  deleteFilterItemStart = (payload: FilterChip) =>
    ({ type: HistoryActions.DeleteHistoryFilterItem, payload }) as const;
  loadCallStart = (payload: CallLoad) => ({ type: HistoryActions.LoadCallStart, payload }) as const;
  openHistoryPreview = (payload: HistoryPreview) =>
    ({ type: HistoryActions.OpenHistoryPreview, payload }) as const;
  closeHistoryPreview = () => ({ type: HistoryActions.CloseHistoryPreview }) as const;
  /**
   * The second argument hands the payload on unchanged and fixes its type for callers.
   */
  placeCallbackRequestStart = sentOnce(
    HistoryActions.PlaceCallbackRequestStart,
    (payload: CallbackRequest) => payload,
  );
  initFormPlaceCallbackRequest = (payload: Partial<CallbackDefaults>) =>
    ({ type: HistoryActions.InitFormPlaceCallbackRequest, payload }) as const;
  /**
   * With a productId other than the chosen product's, a short number is forgotten again right
   * after it is saved; without a productId that check is passed over.
   */
  saveFormPlaceCallbackRequest = (payload: CallbackDefaults & { productId?: string }) =>
    ({ type: HistoryActions.SaveFormPlaceCallbackRequest, payload }) as const;
  getCallbackServiceStatusStart = (payload: ProductLoad) =>
    ({ type: HistoryActions.GetCallbackServiceStatusStart, payload }) as const;
  stopLoadHistoryFilter = () => ({ type: HistoryActions.StopLoadHistoryFilter }) as const;
}

export const historyAC = new HistoryActionCreator();
