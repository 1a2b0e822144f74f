/*
 * Loads one list, recordings or voice messages, and keeps it current while its screen is mounted.
 * The history filter in the store drives it: opening, paging, retrying and starting over each set
 * the filter with their own offset and dates, and the records return through selectors. For
 * recordings it also follows the speech-to-text state and the recording tariff, and adds their
 * failures to what the list shows. Records and filter are shared by all screens of the same kind,
 * hence the care taken when one of them closes.
 */
import { useEffect, useRef, useState } from 'react';
import { useSelector, useStore } from 'react-redux';
import { isNeedRecUpSale } from '@/blocks/UpSale';
import { useChange, useHandler, useNewDay } from '@/components/hooks';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import {
  callRecordListLoader,
  callRecTariffLoader,
  getSpeechToTextServiceStateLoader,
  RequestState,
  voiceMailListLoader,
} from '@/server/loaders';
import { TrackPlayer } from '@/services/player/TrackPlayer';
import { accountAC, callRecordListAC, filtersAC, voiceMailAC } from '@/store/actionCreatorIndex';
import { renewDates } from '@/store/history/dateRange';
import { type ListFilterChange, withoutDeleted } from '@/store/history/filter';
import { historyLimits } from '@/store/history/limits';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import {
  getCallRecords,
  getCallsRecTariff,
  getDateRangeByPeriod,
  getHistoryFilterSelector,
  getIsAllCallRecordsLoaded,
  getIsAllVoiceMailLoaded,
  getProductId,
  getProductMembers,
  getVoiceMailList,
  selectRequestState,
} from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames } from '@/texts/enumIndex';

const { CallRecordList, VoiceMailList } = IHistoryScreensNames;

/**
 * Both entries have the same shape, so the hook can load, select and clear without asking which
 * list it serves.
 */
export const RECORD_LISTS = {
  [CallRecordList]: {
    loader: callRecordListLoader,
    getList: getCallRecords,
    getIsAllLoaded: getIsAllCallRecordsLoaded,
    clear: callRecordListAC.clearCallRecordList,
  },
  [VoiceMailList]: {
    loader: voiceMailListLoader,
    getList: getVoiceMailList,
    getIsAllLoaded: getIsAllVoiceMailLoaded,
    clear: voiceMailAC.clearVoiceMailList,
  },
} as const;

export type RecordListScreen = keyof typeof RECORD_LISTS;

/** The recordings or voice messages of a period, page by page. Closed, the list leaves nothing of itself. */
export function useRecordList(
  screen: RecordListScreen,
  navigation: Pick<ScreenNavigation, 'addListener'>,
  hasPeriod: boolean,
) {
  const { loader, getList, getIsAllLoaded, clear } = RECORD_LISTS[screen];
  const isOfCalls = screen === CallRecordList;
  const { dispatch, getState } = useStore<RootState>();
  const productId = useSelector(getProductId);
  // Partial, because a reset leaves a filter without fields. Below, a missing screen is the sign
  // of that.
  const filter: Partial<ListFilterChange> | undefined = useSelector(getHistoryFilterSelector(screen));
  const sections = useSelector(getList);
  const isAllLoaded = useSelector(getIsAllLoaded);
  const isRecordingOff = isNeedRecUpSale(useSelector(getCallsRecTariff));
  const tariffState = useSelector(selectRequestState(callRecTariffLoader.key));
  /** A week counts from the opening; afterwards the filter holds the period. */
  const [opening] = useState({ isOver: false });

  // Asks for the first page. Only the first call can ask for a week, and only if the route gave a
  // period; later calls renew the dates already in the filter. Setting isOver changes the object
  // in place and so causes no render.
  const load = () => {
    const isWeek = hasPeriod && !opening.isOver;
    opening.isOver = true;
    return filtersAC.setFilters({
      screen,
      // What was searched for among the recordings ends with a refresh, as the field above the list shows.
      searchString: isOfCalls ? undefined : filter?.searchString,
      productId,
      offset: 0,
      limit: historyLimits.pageSize,
      dateRange: isWeek
        ? { ...getDateRangeByPeriod(dateUnit.week), unit: dateUnit.week }
        : renewDates(filter?.dateRange),
    });
  };
  const list = useLoadDataByAction({ dispatchFn: load, loader, loadOnStart: true });
  const speech = useLoadDataByAction({
    dispatchFn: () =>
      callRecordListAC.getSpeechToTextServiceState({
        productId: productId ?? '',
        loader: getSpeechToTextServiceStateLoader,
      }),
    loader: getSpeechToTextServiceStateLoader,
    // Messages have no transcripts.
    loadOnStart: isOfCalls,
    saveDataOnUnmount: true,
  });
  const loadTariffs = () =>
    dispatch(accountAC.getCallRecTariffStart({ productId: productId ?? '', loader: callRecTariffLoader }));

  const leave = useHandler(() => {
    dispatch(clear());
    dispatch(filtersAC.resetFilters({ screen }));
    TrackPlayer.reset();
  });
  // The effect only hands over its cleanup. leave has to stay the same function between renders,
  // or the list would be emptied while still open.
  useEffect(() => leave, [leave]);

  // The old records go before the new request starts. Messages stop after the list, as neither
  // transcripts nor the tariff concern them.
  const refresh = useHandler(() => {
    dispatch(clear());
    list.loadData();
    if (!isOfCalls) return;
    speech.loadData();
    loadTariffs();
  });
  useChange(productId, refresh);

  /** What the list shows, also when the same list in another tab has taken its filter away. */
  const shown = useRef(filter);
  // A reset filter is passed over, so the ref keeps the last full one for paging, retrying and
  // coming back.
  useEffect(() => {
    if (filter?.screen) shown.current = filter;
  }, [filter]);

  const memberIds = withoutDeleted(filter?.memberIds, useSelector(getProductMembers));
  // Compared by identity, so withoutDeleted has to return the same array when nobody is missing.
  // If '1' is no member, [id, '1'] becomes a new array [id], and the list loads again.
  const hasDeleted = memberIds !== filter?.memberIds;
  // Starts over at the first page. memberIds and dateRange come after the spread so that they
  // replace the outdated ones in shown.current.
  const loadAgain = useHandler(() => {
    dispatch(clear());
    const dateRange = renewDates(filter?.dateRange);
    dispatch(filtersAC.setFilters({ ...shown.current, screen, offset: 0, memberIds, dateRange }));
  });
  useEffect(() => {
    if (hasDeleted) loadAgain();
  }, [hasDeleted, loadAgain]);
  useNewDay(loadAgain);

  // Reads the filter from the store at the moment of focus, as the one from the last render may be
  // older.
  const comeBack = useHandler(() => {
    // The opening has changed it just now.
    if (getHistoryFilterSelector(screen)(getState())?.screen) return;
    // The same list, opened and closed in another tab, has taken the records of this one with it.
    dispatch(filtersAC.setFilters({ ...shown.current, screen, offset: 0 }));
  });
  // addListener returns the function that unsubscribes, which becomes the cleanup of the effect.
  useEffect(() => navigation.addListener('focus', comeBack), [navigation, comeBack]);

  const hasFailed = (state?: RequestState) => state === RequestState.error;
  const hasListFailed = hasFailed(list.requestState);
  const hasSpeechFailed = isOfCalls && hasFailed(speech.requestState);
  const hasTariffFailed = isOfCalls && hasFailed(tariffState);

  /** Only what failed: the same page again, and the rest of the list stays. */
  const retry = () => {
    // The offset stays as it was, unlike in loadMore, so the page that failed is requested again.
    if (hasListFailed) dispatch(filtersAC.setFilters({ ...shown.current, screen }));
    if (hasSpeechFailed) speech.loadData();
    if (hasTariffFailed) loadTariffs();
  };
  // Moves on by one page from the last filter shown: from offset 0 to pageSize, then to twice
  // that.
  const loadMore = () =>
    dispatch(
      filtersAC.setFilters({
        ...shown.current,
        screen,
        offset: (shown.current?.offset ?? 0) + historyLimits.pageSize,
      }),
    );

  // Records can arrive before the tariff does. Until then the list counts as loading, so an empty
  // one isn't shown before it is clear whether to offer recording.
  const isDeciding = list.isSuccess && tariffState === RequestState.in_progress;
  // A failed speech or tariff request appears in moreState and not in state, so loaded records
  // stay in view. hasMore is then true even if all pages are there.
  return {
    sections,
    /** Without recording no search finds anything, but neither does it say why. */
    hasOffer: isOfCalls && isRecordingOff && !filter?.searchString,
    searched: filter?.searchString,
    state: isDeciding ? RequestState.in_progress : list.requestState,
    moreState: hasSpeechFailed || hasTariffFailed ? RequestState.error : list.requestState,
    hasMore: !isAllLoaded || hasListFailed || hasSpeechFailed || hasTariffFailed,
    refresh,
    retry,
    loadMore,
  };
}
