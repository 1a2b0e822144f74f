/*
 * Drives a paged call list for either of two hosts, each with its own stack, filter and selectors.
 * Every request goes out as a filter action: load begins at offset 0, loadMore moves the offset
 * on, and retry repeats what is missing. Leaving the tab clears the list after a delay, and the
 * next focus loads it again. Both hosts share one request state and the module variable lastAsked,
 * so a hook must note itself there before it dispatches a load.
 */
import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useChange, useHandler, useNewDay } from '@/components/hooks';
import { EStackNames, Navigator } from '@/navigation/NavigationService';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import {
  accountLoader,
  getCallbackServiceStatusLoader,
  ILoaderName,
  productInfoLoader,
  RequestState,
} from '@/server/loaders';
import { accountAC, historyAC, productAC } from '@/store/actionCreatorIndex';
import { type HistoryFilter, withoutDeleted } from '@/store/history/filter';
import { historyLimits } from '@/store/history/limits';
import {
  getAccount,
  getCurrentProductInfo,
  getHistory,
  getHistoryFilter,
  getIsAllHistoryLoaded,
  getIsAllWATSHistoryLoaded,
  getPreviousHistoryFilter,
  getPreviousWATSHistoryFilter,
  getProductId,
  getProductMembers,
  getWATSHistory,
  getWATSHistoryFilter,
  selectRequestState,
} from '@/store/selectorIndex';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames } from '@/texts/enumIndex';

const { History, WATSHistory } = IHistoryScreensNames;

const HOSTS = {
  [History]: {
    stack: EStackNames.HistoryStack,
    getFilter: getHistoryFilter,
    getList: getHistory,
    getPreviousFilter: getPreviousHistoryFilter,
    getIsAllLoaded: getIsAllHistoryLoaded,
  },
  [WATSHistory]: {
    stack: EStackNames.DashboardStack,
    getFilter: getWATSHistoryFilter,
    getList: getWATSHistory,
    getPreviousFilter: getPreviousWATSHistoryFilter,
    getIsAllLoaded: getIsAllWATSHistoryLoaded,
  },
};

/** By then the navigator knows whether another tab is in front. */
const LEAVE_DELAY = 200;
/** Both lists share one request: who is left must not stop what the other one has begun. */
let lastAsked: keyof typeof HOSTS | undefined;
const today = { unit: dateUnit.day };

interface CallListOptions {
  screen: keyof typeof HOSTS;
  navigation: Pick<ScreenNavigation, 'addListener'>;
  /** What the list starts with; otherwise with what it showed last. */
  preset?: Partial<HistoryFilter>;
}

/** The calls of a screen: loads them as soon as the exchange is known, page by page, and anew with each visit of the tab. */
export function useCallList({ screen, navigation, preset }: CallListOptions) {
  const { stack, getFilter, getList, getPreviousFilter, getIsAllLoaded } = HOSTS[screen];
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const hasInfo = Boolean(useSelector(getCurrentProductInfo));
  const isFrozen = useSelector(getAccount)?.isInsufficientFunds ?? false;
  const filter = useSelector(getFilter);
  const sections = useSelector(getList);
  const isAllLoaded = useSelector(getIsAllLoaded);
  const searched = useSelector(getPreviousFilter)?.searchString;
  const accountState = useSelector(selectRequestState(accountLoader.key));
  const infoState = useSelector(selectRequestState(productInfoLoader.key));
  const callsState = useSelector(selectRequestState(ILoaderName.History));

  // Other lists turn the same loader: their success must not hide that this one has failed.
  const [hasFailed, setHasFailed] = useState(false);
  useChange(callsState, () => {
    // Only an error is taken over from the shared loader. New sections, load and retry take the
    // flag back.
    if (callsState === RequestState.error) setHasFailed(true);
  });
  useChange(sections, () => setHasFailed(false));

  const employees = withoutDeleted(filter?.employees, useSelector(getProductMembers));
  // Blocks load while the tab is left, so a new day or another exchange asks for nothing until the
  // focus returns.
  const isAway = useRef(false);
  // Undefined until the first load, which therefore keeps the stored filter instead of counting as
  // a change of exchange.
  const shownProduct = useRef<string>(undefined);

  // The arrow function puts off reading load, which is declared only on the next line.
  const markRead = useNewDay(() => load());
  const load = useHandler((change?: Partial<HistoryFilter>) => {
    if (!productId || !hasInfo || isFrozen || isAway.current) return;
    markRead();
    // With '1' shown before and '2' now, the stored employees and dates give way to none and
    // today. On the first load nothing is reset.
    const isOther = shownProduct.current !== undefined && shownProduct.current !== productId;
    shownProduct.current = productId;
    lastAsked = screen;
    setHasFailed(false);
    // Later keys win: change overrides the reset, while screen, offset and limit override change.
    // Even a change with an offset starts at 0.
    dispatch(
      historyAC.setFilter({
        ...filter,
        employees,
        dateRange: filter?.dateRange ?? today,
        // Another exchange has other employees.
        ...(isOther && { employees: [], dateRange: today }),
        ...change,
        screen,
        offset: 0,
        limit: historyLimits.pageSize,
      }),
    );
    dispatch(historyAC.getCallbackServiceStatusStart({ productId, loader: getCallbackServiceStatusLoader }));
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them makes other calls
  useEffect(() => {
    // Without a preset load gets undefined and keeps the stored filter. The preset is compared by
    // identity, so one built anew at each render would load at each render.
    load(preset && { employees: [], statuses: [], searchString: '', dateRange: today, ...preset });
  }, [load, productId, hasInfo, isFrozen, preset]);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const leave = () => {
      // A blur within the same stack, as when a screen opens on top, keeps the list.
      if (Navigator.stack === stack) return;
      isAway.current = true;
      if (lastAsked === screen) dispatch(historyAC.stopLoadHistoryFilter());
      dispatch(historyAC.clearHistory(screen));
    };
    const comeBack = () => {
      // A focus within 200 ms of the blur cancels the leave, and the list stays without a new
      // request.
      clearTimeout(timer);
      if (!isAway.current) return;
      isAway.current = false;
      load();
    };
    const unsubscribe = [
      navigation.addListener('focus', comeBack),
      navigation.addListener('blur', () => {
        timer = setTimeout(leave, LEAVE_DELAY);
      }),
    ];
    // A timer left running would clear the list after the hook is gone.
    return () => {
      clearTimeout(timer);
      for (const stop of unsubscribe) stop();
    };
  }, [navigation, dispatch, load, screen, stack]);

  // The comparison is by identity: a different array from withoutDeleted means that the filter
  // needs replacing, and load stores the shortened one.
  const hasDeleted = employees !== filter?.employees;
  useEffect(() => {
    if (hasDeleted) load();
  }, [hasDeleted, load]);

  const retry = () => {
    if (!productId) dispatch(accountAC.receiveAccountStart());
    else if (!hasInfo) dispatch(productAC.startLoadProductInfo({ productId, loader: productInfoLoader }));
    else {
      setHasFailed(false);
      // The offset stays as it is, so a failed later page is asked for again, whereas load would
      // go back to the first.
      dispatch(historyAC.setFilter({ ...filter, screen }));
    }
  };

  // With offset 50 and limit 25 the next request starts at 75. An empty filter counts as offset 0
  // with the usual page size.
  const offset = filter?.offset ?? 0;
  const loadMore = () =>
    dispatch(
      historyAC.setFilter({ ...filter, screen, offset: offset + (filter?.limit ?? historyLimits.pageSize) }),
    );

  const getState = () => {
    // Before the exchange is known its account request decides, afterwards the request for its
    // info.
    const neededState = productId ? infoState : accountState;
    if (!hasInfo) return neededState === RequestState.error ? neededState : RequestState.in_progress;
    if (sections) return callsState;
    return hasFailed ? RequestState.error : RequestState.in_progress;
  };

  return {
    sections,
    searched,
    isFrozen,
    state: getState(),
    // While a page is on its way or has failed, the store counts it as loaded.
    hasMore: !isAllLoaded || (offset > 0 && callsState !== RequestState.success),
    /** Whoever has paid elsewhere pulls the notice, too. */
    refresh: () => (isFrozen ? dispatch(accountAC.receiveAccountStart()) : load()),
    isReadingAccount: accountState === RequestState.in_progress,
    retry,
    loadMore,
  };
}
