/*
 * Turns history actions into filter changes, requests and saved form values. A new period or a
 * removed chip becomes a complete filter with offset 0 and goes through HistoryFilterStart, which
 * renews the dates and ends in HistoryFilterSuccess; that action sends the request. Clearing goes
 * straight to the success action. Chips of the recording and voice message lists take the same way
 * through the filters actions instead. The callback epics order a call, keep its number in local
 * storage and forget a short number once another product is chosen.
 */
import { combineEpics } from 'redux-observable';
import { distinctUntilChanged, filter, ignoreElements, map, merge, skip, tap } from 'rxjs';
import {
  callHistoryOneCycleOptions,
  getCallbackServiceStatusQueryOptions,
  placeCallbackRequestQueryOptions,
} from '@/server/operations/queryBuilderIndex';
import { LocalStore } from '@/services/LocalStore';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { isShortNumber } from '@/texts/format/phone';
import { booleanToValue } from '@/texts/format/words';
import { filtersAC, historyAC } from '../actionCreatorIndex';
import { FiltersActions, HistoryActions } from '../actionTypeIndex';
import { ofAction } from '../base/action';
import { ofChosenProduct } from '../product/ofChosenProduct';
import { type RootEpic, report, sendLatest } from '../requests/requestEpics';
import { getCheckedSaveCallbackTo, getPhoneCallbackTo, getProductId } from '../selectorIndex';
import { getDateRangeByPeriod, renewDates } from './dateRange';
import {
  type DateRange,
  EHistoryFilterListItemType,
  ESpeechChannel,
  ESpeechIsSpoken,
  type FilterChip,
  type HistoryFilter,
  type ListFilterChange,
} from './filter';
import { toHistoryReport, withoutFullStatuses } from './historyReport';

const { name, date, status, duration, tags } = EHistoryFilterListItemType;

/**
 * An offset that is 0 or missing counts as the first page, and only then are the dates moved to
 * the present. Renewing them on a later page would shift the period under the entries already
 * loaded.
 */
const historySetActionsEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(HistoryActions.HistoryFilterStart),
    map(({ payload }) => {
      // Further pages go on with the dates of the first one.
      const dateRange = payload.offset ? payload.dateRange : renewDates(payload.dateRange);
      return historyAC.setFilterSuccess(withoutFullStatuses({ ...payload, dateRange }));
    }),
  );

/**
 * Hangs on the success action rather than the start, so the request is built from the renewed
 * dates.
 */
const setFilterSuccessEpic = report(HistoryActions.HistoryFilterSuccess, ({ payload }, state) =>
  toHistoryReport(payload, state),
);

/**
 * The stored filter is spread first, so the new range and offset 0 win over it while employees,
 * statuses and search text stay. The offset must go back, because a page position in the old
 * period means nothing in the new one.
 */
const historySetPeriodActionsEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(HistoryActions.SetHistoryPeriodFilterStart),
    map(({ payload: { dateRange, isWidget = false } }) =>
      historyAC.setFilter({
        // The home screen's card has no filter but its own dates.
        ...(isWidget ? undefined : state$.value.history.filters[IHistoryScreensNames.History]?.filter),
        dateRange,
        isWidget,
        offset: 0,
        screen: isWidget ? IHistoryScreensNames.WidgetHistory : IHistoryScreensNames.History,
      }),
    ),
  );

/**
 * Computed on each call, so a chip removed after midnight gets the new day. The unit goes along,
 * because renewDates needs it to move the range later.
 */
const today = (): DateRange => ({ ...getDateRangeByPeriod(dateUnit.day), unit: dateUnit.day });

/** What changes in a history filter when one of its chips is taken away. */
function withoutChip(
  filter: HistoryFilter | undefined,
  { type: kind, id }: FilterChip,
): Partial<HistoryFilter> {
  // Taking '1' from ['1', '2'] leaves ['2'], and taking the last one leaves an empty list. Only
  // the changed field is returned, to be laid over the old filter.
  if (kind === name) return { employees: filter?.employees?.filter((employee) => employee !== id) };
  if (kind === status) return { statuses: filter?.statuses?.filter((chosen) => chosen !== id) };
  // Removing the date chip does not lift the limit on dates: the list falls back to today.
  if (kind === date) return { dateRange: today() };
  // Checked by the compiler alone: a new kind of chip stops the build here until it is handled.
  // The two kinds named change nothing in this filter.
  kind satisfies EHistoryFilterListItemType.duration | EHistoryFilterListItemType.tags;
  return {};
}

const deleteHistoryItemEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(HistoryActions.DeleteHistoryFilterItem),
    map(({ payload: chip }) => {
      const filter = state$.value.history.filters[chip.screen]?.filter;
      // The changed field must come after the old filter in the spread, or the removed value would
      // return.
      return historyAC.setFilter({
        ...filter,
        ...withoutChip(filter, chip),
        offset: 0,
        screen: chip.screen,
      });
    }),
  );

/** The same for the lists of recordings and voice messages. */
function withoutListChip(
  filter: Partial<ListFilterChange> | undefined,
  { type: kind, id }: FilterChip,
): Partial<ListFilterChange> {
  switch (kind) {
    case name:
      return { memberIds: filter?.memberIds?.filter((member) => member !== id) };
    case date:
      return { dateRange: today() };
    case duration:
      // Both keys are named although they are undefined: only a key that is present overwrites the
      // old bound when the objects are spread.
      return { durationMin: undefined, durationMax: undefined };
    case tags:
      // Empty key words make the chip disappear; channel and kind go back to fixed starting values
      // with them.
      return {
        tags: {
          speechText: '',
          speechChannel: ESpeechChannel.CLIENT_MEMBER,
          speechIsSpoken: ESpeechIsSpoken.SPOKEN,
        },
      };
    default:
      kind satisfies EHistoryFilterListItemType.status;
      return {};
  }
}

const deleteUnionFiltersItemEpic: RootEpic = (action$, state$) =>
  action$.pipe(
    ofAction(FiltersActions.ResetFilter),
    map(({ payload: chip }) => {
      // These lists keep their filters in a slice of their own, directly under the screen's name.
      const filter = state$.value.filters[chip.screen];
      return filtersAC.setFilters({
        ...filter,
        ...withoutListChip(filter, chip),
        offset: 0,
        screen: chip.screen,
      });
    }),
  );

/**
 * Names no dates, so there is nothing to renew and the start action can be left out.
 */
const historyClearActionsEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(HistoryActions.HistoryFilterClearStart),
    map(({ payload: { screen } }) => historyAC.setFilterSuccess({ employees: [], statuses: [], screen })),
  );

/**
 * Unlike the clearing of one screen, this one names dateRange as undefined and applies to the main
 * history list only.
 */
const historyClearAllActionsEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(HistoryActions.ClearAllHistory),
    map(() =>
      historyAC.setFilterSuccess({
        employees: [],
        statuses: [],
        dateRange: undefined,
        screen: IHistoryScreensNames.History,
      }),
    ),
  );

const loadCallEpic = report(HistoryActions.LoadCallStart, ({ payload }) =>
  callHistoryOneCycleOptions(payload),
);

/**
 * Asks for the call by itself, as LoadCallStart does, so the preview can show one that no loaded
 * page of the list contains.
 */
const openHistoryPreviewEpic = report(HistoryActions.OpenHistoryPreview, ({ payload }) =>
  callHistoryOneCycleOptions(payload),
);

/**
 * Returning undefined sends no request, which drops a question about a product that is no longer
 * chosen.
 */
const getCallbackServiceStatusEpic = sendLatest(
  HistoryActions.GetCallbackServiceStatusStart,
  ({ payload }, state) =>
    payload.productId === getProductId(state) ? getCallbackServiceStatusQueryOptions(payload) : undefined,
);

/**
 * Not tied to the chosen product: the answer to an order may still arrive after another one has
 * been chosen.
 */
const placeCallbackRequestEpic = sendLatest(HistoryActions.PlaceCallbackRequestStart, ({ payload }) =>
  placeCallbackRequestQueryOptions(payload),
);

/**
 * Only writes to storage. Without ignoreElements the same action would be dispatched again and
 * would run in a circle.
 */
const saveFormPlaceCallbackRequestEpic: RootEpic = (action$) =>
  action$.pipe(
    ofAction(HistoryActions.SaveFormPlaceCallbackRequest),
    tap(({ payload: { phoneCallbackTo, checkedSaveCallbackTo } }) => {
      // An empty string passes this check and overwrites the stored number, which is how a
      // forgotten number leaves the storage too. Only a missing number keeps the old one.
      if (typeof phoneCallbackTo === 'string') LocalStore.storeData('PHONE_CALLBACK_TO', phoneCallbackTo);
      LocalStore.storeData('CHECKED_SAVE_CALLBACK_TO', booleanToValue(checkedSaveCallbackTo));
    }),
    ignoreElements(),
  );

/** In the next exchange a short number is somebody else's. The answer to an order may come only there. */
const forgetShortNumberEpic: RootEpic = (action$, state$) =>
  merge(
    state$.pipe(map(getProductId), filter(Boolean), distinctUntilChanged(), skip(1)),
    action$.pipe(
      ofAction(HistoryActions.SaveFormPlaceCallbackRequest),
      filter(({ payload }) => Boolean(payload.productId) && payload.productId !== getProductId(state$.value)),
    ),
  ).pipe(
    filter(() => isShortNumber(getPhoneCallbackTo(state$.value) ?? '')),
    map(() =>
      historyAC.saveFormPlaceCallbackRequest({
        phoneCallbackTo: '',
        checkedSaveCallbackTo: getCheckedSaveCallbackTo(state$.value),
      }),
    ),
  );

/**
 * The save that forgetShortNumberEpic emits carries no productId, so its own filter stops it from
 * answering itself, while saveFormPlaceCallbackRequestEpic still stores the emptied number. Only
 * the two epics inside ofChosenProduct are bound to the product.
 */
export const historyEpics = combineEpics(
  historySetActionsEpic,
  historySetPeriodActionsEpic,
  deleteHistoryItemEpic,
  deleteUnionFiltersItemEpic,
  historyClearActionsEpic,
  historyClearAllActionsEpic,
  loadCallEpic,
  openHistoryPreviewEpic,
  placeCallbackRequestEpic,
  saveFormPlaceCallbackRequestEpic,
  forgetShortNumberEpic,
  ofChosenProduct(setFilterSuccessEpic, getCallbackServiceStatusEpic),
);
