/*
 * Reads the history filters from the state and derives the chips and the previous requests from
 * them. Filters of the three call screens pass through a memoized step that gives a range holding
 * only its unit real dates; those of recordings and voice messages are returned as stored. The
 * chip selectors build on these and on the product's members, and a lookup by screen serves
 * callers that learn the screen only at run time.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { CallsHistoryRequest } from '@/server/operations/callHistory';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { getToday } from '../base/today';
import { getProductMembers } from '../product/selectors';
import type { RootState } from '../state';
import { withDates } from './dateRange';
import type { HistoryFilter, ListFilterChange } from './filter';
import { getHistoryFilterDataByScreen } from './filterChips';

export { getDateRangeByPeriod } from './dateRange';

const { History, WidgetHistory, WATSHistory, UserHistory, CallRecordList, VoiceMailList } =
  IHistoryScreensNames;

/** The screens that keep their calls and the last request under their own names. */
export type HistoryScreen = `${typeof History | typeof WATSHistory | typeof UserHistory}`;

/**
 * getToday is an input although the result function takes no second argument: a new day makes the
 * memoized filter stale, and a range such as "today" gets new dates. Without it the old ones would
 * stay until the filter itself changed.
 */
const selectHistoryFilter = (screen: HistoryScreen) =>
  createSelector(
    [({ history }: RootState) => history.filters[screen as IHistoryScreensNames]?.filter, getToday],
    (filter): HistoryFilter | undefined =>
      filter?.dateRange ? { ...filter, dateRange: withDates(filter.dateRange) } : filter,
  );

/**
 * Made once for each screen, so that every selector remembers its own last result and reading one
 * screen does not push out another's.
 */
export const getHistoryFilter = selectHistoryFilter(History);
export const getWATSHistoryFilter = selectHistoryFilter(WATSHistory);
export const getUserHistoryFilter = selectHistoryFilter(UserHistory);

export const getCallRecordsFilter = ({ filters }: RootState) => filters[CallRecordList];
export const getVoiceMailFilter = ({ filters }: RootState) => filters[VoiceMailList];

type FilterSelector = (state: RootState) => HistoryFilter | Partial<ListFilterChange> | undefined;

/**
 * The Record type requires an entry for every screen name. The home screen's card has no chosen
 * filter to show, so it is given the main list's.
 */
const filterSelectors: Record<IHistoryScreensNames, FilterSelector> = {
  [History]: getHistoryFilter,
  [WidgetHistory]: getHistoryFilter,
  [UserHistory]: getHistoryFilter,
  [WATSHistory]: getWATSHistoryFilter,
  [CallRecordList]: getCallRecordsFilter,
  [VoiceMailList]: getVoiceMailFilter,
};

/** The selector of a screen's filter. */
export const getHistoryFilterSelector = (screen: IHistoryScreensNames): FilterSelector =>
  filterSelectors[screen];

/**
 * Gives undefined while the screen has no filter, but an empty array when there is a filter with
 * nothing to show. New members rebuild the chips too, so names appear once they are loaded.
 */
const selectChips = (screen: IHistoryScreensNames, getFilter: FilterSelector) =>
  createSelector(
    [getFilter, getProductMembers],
    (filter, members) => filter && getHistoryFilterDataByScreen(screen, filter, members),
  );

export const getHistoryFilterData = selectChips(History, getHistoryFilter);
export const getWATSHistoryFilterData = selectChips(WATSHistory, getWATSHistoryFilter);
export const getUserHistoryFilterData = selectChips(UserHistory, getUserHistoryFilter);
export const getCallRecordsFilterData = selectChips(CallRecordList, getCallRecordsFilter);
export const getVoiceMailFilterData = selectChips(VoiceMailList, getVoiceMailFilter);

/**
 * The screen's name is also the key of its data, which is why HistoryScreen admits only the names
 * that have such a key. Before the first request the result is undefined.
 */
const selectPreviousFilter =
  (screen: HistoryScreen) =>
  ({ graphAPI }: RootState) =>
    graphAPI.data[screen]?.previousFilter as CallsHistoryRequest | undefined;

/** What the last request of the screen's calls asked for. */
export const getPreviousHistoryFilter = selectPreviousFilter(History);
export const getPreviousWATSHistoryFilter = selectPreviousFilter(WATSHistory);
export const getPreviousUserHistoryFilter = selectPreviousFilter(UserHistory);

/**
 * Returns the selector itself, not its value, so the caller still has to apply it to the state.
 */
export const getPreviousHistoryFilterSelector = (screen: IHistoryScreensNames) =>
  screen === WATSHistory ? getPreviousWATSHistoryFilter : getPreviousHistoryFilter;
