/*
 * Turns the calls that the server returned into formatted days, and tells whether more can be
 * loaded. Raw sections pass through a formatter that lasts for one day, then sections of the same
 * period are joined for display. The results are memoized at both steps, so a change elsewhere in
 * the state leaves the lists as they were.
 */
import { createSelector, lruMemoize } from '@reduxjs/toolkit';
import { ILoaderName } from '@/server/loaders';
import type { HistorySection } from '@/server/operations/models';
import { createListMapper } from '../base/listMapper';
import { getToday } from '../base/today';
import { selectRequestState } from '../graphAPI/loaderSelectors';
import type { RootState } from '../state';
import type { HistoryFilter } from './filter';
import { getHistoryFilter, getUserHistoryFilter, getWATSHistoryFilter } from './filterSelectors';
import { type FormattedSection, formatCallHistoryItem, formatHistoryData } from './formatSections';

/**
 * Each call builds its own formatter and memo, so the lists of different screens do not push out
 * one another's results. `lruMemoize` remembers one result by default, so the formatter of the new
 * day takes the place of the old.
 */
function selectSections(getSections: (state: RootState) => HistorySection[] | undefined) {
  // At midnight "today" becomes "yesterday".
  const getFormatter = createSelector([getToday], () => createListMapper(formatCallHistoryItem), {
    memoize: lruMemoize,
  });
  // A new formatter counts as a changed input, so the sections are formatted again even when the
  // data is the same.
  return createSelector([getSections, getFormatter], (sections, format) => sections && format(sections));
}

/**
 * Undefined passes through, which keeps "not loaded" apart from an empty list.
 */
const selectMerged = (getData: (state: RootState) => FormattedSection[] | undefined) =>
  createSelector([getData], (sections) => sections && formatHistoryData(sections));

/** The days as the pages brought them. */
export const getHistoryData = selectSections(
  ({ graphAPI }) => graphAPI.data.History?.callsHistoryResult?.data,
);
export const getWATSHistoryData = selectSections(
  ({ graphAPI }) => graphAPI.data.WATSHistory?.callsHistoryResult?.data,
);
export const getUserHistoryData = selectSections(
  ({ graphAPI }) => graphAPI.data.UserHistory?.callsHistoryResult?.data,
);

/** The calls by day, as the lists show them. */
export const getHistory = selectMerged(getHistoryData);
export const getWATSHistory = selectMerged(getWATSHistoryData);
export const getUserHistory = selectMerged(getUserHistoryData);

/** A page that came back short was the last. */
function isAllHistoryLoaded(sections?: FormattedSection[], filter?: HistoryFilter): boolean {
  // Without sections or a page size nothing can be concluded, so more is assumed to exist.
  if (!sections || !filter?.limit) return false;
  const loaded = sections.reduce((count, { list }) => count + list.length, 0);
  // With offset 100 and limit 100, 150 loaded calls are the end, while 200 leave it open.
  return loaded < (filter.offset ?? 0) + filter.limit;
}

/**
 * The unjoined sections serve here, as joining does not change the count. Each list must be paired
 * with the filter of its own screen.
 */
export const getIsAllHistoryLoaded = createSelector([getHistoryData, getHistoryFilter], isAllHistoryLoaded);
export const getIsAllWATSHistoryLoaded = createSelector(
  [getWATSHistoryData, getWATSHistoryFilter],
  isAllHistoryLoaded,
);
export const getIsAllUserHistoryLoaded = createSelector(
  [getUserHistoryData, getUserHistoryFilter],
  isAllHistoryLoaded,
);

// The dashboard's short lists.
export const getHistoryDataByWidget = selectSections(
  ({ graphAPI }) => graphAPI.data.widgetsWATSCalls?.callsHistoryResult?.data,
);
/**
 * This returns the stored reference without building anything, so it needs no memo.
 */
export const getCallRecordsDataByWidget = ({ graphAPI }: RootState) =>
  graphAPI.data.widgetsWATSCallRecords?.callRecordListResult?.data;
export const getVoiceMailDataByWidget = ({ graphAPI }: RootState) =>
  graphAPI.data.widgetsWATSVoiceMail?.voiceMailListResult?.data;
export const getWidgetHistoryDataState = selectRequestState(ILoaderName.HistoryWidget);
export const getWidgetVoiceMailDataState = selectRequestState(ILoaderName.VoiceMailWidget);
export const getCallRecordsDataState = selectRequestState(ILoaderName.CallRecordWidget);
