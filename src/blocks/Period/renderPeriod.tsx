/*
 * Turns a press on a segment into a period filter for the list of the given type. A press waits
 * for a short delay, then apply either dispatches the filter or, for the last segment, opens the
 * calendar, whose result arrives in closeCalendar. The selected segment is local state, because it
 * moves to the last one before a range is chosen; it follows the store whenever the stored period
 * maps to another segment. History sets its filter through its own actions, while the other lists
 * are cleared and asked for their first page.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { SegmentedControl } from '@/components';
import { useChange, useHandler } from '@/components/hooks';
import { StylesHelper } from '@/components/theme';
import { useOwnNavigation } from '@/navigation/screenNavigation';
import { ILoaderName, RequestState } from '@/server/loaders';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { callRecordListAC, filtersAC, historyAC, voiceMailAC } from '@/store/actionCreatorIndex';
import type { DateRange } from '@/store/history/filter';
import { historyLimits } from '@/store/history/limits';
import {
  getAccount,
  getDateRangeByPeriod,
  getHistoryFilterSelector,
  getProductId,
  selectRequestState,
} from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames } from '@/texts/enumIndex';
import { CalendarFilter, type ChosenRange } from './renderCalendarFilter';

/** The kind of list below the period. */
export enum EPeriodType {
  /**
   * Numbered from 0, so the history type is falsy: compare it, don't test it for truth.
   */
  history,
  callRecordsList,
  voiceMail,
}

export interface PeriodProps {
  type: EPeriodType;
  /** True while the list shows its own loading state: presses have to wait. */
  isScreenLoading?: boolean;
  /** The period that the list's route was opened with. */
  period?: dateUnit;
}

/**
 * The order matters: positions here are the indexes of the control, and WEEK and PERIOD below
 * point into this list.
 */
const SEGMENTS: readonly { text: string; unit: dateUnit; event: TEvent }[] = [
  { text: texts.global.today, unit: dateUnit.day, event: TEvent.History_Today },
  { text: texts.global.yesterday, unit: dateUnit.yesterday, event: TEvent.History_Yesterday },
  { text: texts.global.week, unit: dateUnit.week, event: TEvent.History_Week },
  { text: texts.global.period, unit: dateUnit.period, event: TEvent.History_Period },
];
const TEXTS = SEGMENTS.map(({ text }) => text);
const WEEK = 2;
const PERIOD = 3;

/**
 * The names select the stored filter and are also handed to the calendar as its host's name.
 */
const SCREENS = {
  [EPeriodType.history]: IHistoryScreensNames.History,
  [EPeriodType.callRecordsList]: IHistoryScreensNames.CallRecordList,
  [EPeriodType.voiceMail]: IHistoryScreensNames.VoiceMailList,
} as const;

/**
 * The missing action for history is what sends filterUpdate down its other branch.
 */
const CLEARINGS = {
  [EPeriodType.history]: undefined,
  [EPeriodType.callRecordsList]: callRecordListAC.clearCallRecordList,
  [EPeriodType.voiceMail]: voiceMailAC.clearVoiceMailList,
} as const;

/**
 * Milliseconds. A further press restarts the wait: presses at 0 and 300 lead to one change, at
 * 800.
 */
const PRESS_DELAY = 500;

/**
 * Gives -1 when nothing is stored or the unit has no segment. The widget's flag is looked at
 * first, so such a range shows as a week whatever its unit.
 */
const getIndex = (range?: DateRange) =>
  range?.weekFromHistoryWidget ? WEEK : SEGMENTS.findIndex(({ unit }) => unit === range?.unit);

/** Today, yesterday, a week or a chosen period: the switch above a list of calls or records. */
export const renderPeriod = function Period({ type, isScreenLoading = false, period }: PeriodProps) {
  const screen = SCREENS[type];
  const isHistory = type === EPeriodType.history;
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const range = useSelector(getHistoryFilterSelector(screen))?.dateRange;
  const isFrozen = useSelector(getAccount)?.isInsufficientFunds;
  const areRecordsLoading =
    useSelector(selectRequestState(ILoaderName.callRecordList)) === RequestState.in_progress;

  const storedIndex = getIndex(range);
  // A stored period goes first. Without one, a list opened with a period starts on the week,
  // whichever unit was passed, and others start on today.
  const [activeIndex, setActiveIndex] = useState(() => (storedIndex < 0 ? (period ? WEEK : 0) : storedIndex));
  // The segment to return to when the calendar is left without a range and the store has no period
  // either.
  const [indexBefore, setIndexBefore] = useState(0);
  const [isCalendarVisible, setIsCalendarVisible] = useState(false);

  // A chip taken away or a link from the dashboard changes the period too.
  useChange(storedIndex, () => {
    if (storedIndex >= 0) setActiveIndex(storedIndex);
  });

  // The unit is spread in last, so it holds for a chosen range as well as for a computed one.
  const filterUpdate = (unit: dateUnit, chosen?: ChosenRange) => {
    const dateRange = { ...(chosen ?? getDateRangeByPeriod(unit)), unit };
    const clear = CLEARINGS[type];
    if (!clear) {
      // The running load is told to stop before the new period is set.
      dispatch(historyAC.stopLoadHistoryFilter());
      dispatch(historyAC.setPeriodFilter({ dateRange }));
      return;
    }
    // The old records go before the new request, which starts again from offset 0.
    dispatch(clear());
    dispatch(
      filtersAC.setFilters({
        screen,
        productId,
        offset: 0,
        limit: historyLimits.pageSize,
        dateRange,
      }),
    );
  };

  const navigation = useOwnNavigation();
  const apply = useHandler((index: number, before: number) => {
    // The calendar would open over the page that is in front by now.
    if (navigation?.isFocused() === false) return;
    const { unit, event } = SEGMENTS[index];
    if (isHistory) AnalyticsService.reportEvent(event);
    // Opening the calendar changes no filter yet; that waits until a range is confirmed.
    if (index === PERIOD) setIsCalendarVisible(true);
    else filterUpdate(unit);
    setActiveIndex(index);
    setIndexBefore(before);
  });

  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // A press still waiting when the component unmounts is dropped.
  useEffect(() => () => clearTimeout(timer.current), []);
  const press = (index: number) => {
    // Cleared before the comparison, so pressing the segment that is still selected takes back a
    // waiting change. Pressing the selected last segment opens the calendar again at once, to
    // choose another range.
    clearTimeout(timer.current);
    if (index !== activeIndex) timer.current = setTimeout(apply, PRESS_DELAY, index, activeIndex);
    else if (index === PERIOD) setIsCalendarVisible(true);
  };

  // Leaving without a range undoes the early move of the selection. With a week stored, pressing
  // the last segment selects 3; closing the sheet returns to 2. If a chosen period is already
  // stored, the selection stays on 3 and the old range remains.
  const closeCalendar = (isConfirmed: boolean, chosen?: ChosenRange) => {
    setIsCalendarVisible(false);
    if (isConfirmed) filterUpdate(dateUnit.period, chosen);
    else if (range?.unit !== dateUnit.period) setActiveIndex(storedIndex < 0 ? indexBefore : storedIndex);
  };

  // Stands after the hooks, since React needs the same hooks to run in every render.
  if (isFrozen) return null;
  return (
    <View style={styles.box}>
      <SegmentedControl
        segments={TEXTS}
        currentIndex={activeIndex}
        onChange={press}
        containerMargin={StylesHelper.screenSide}
        isDisable={isScreenLoading || (type === EPeriodType.callRecordsList && areRecordsLoading)}
      />
      <CalendarFilter isFilterVisible={isCalendarVisible} closeCalendar={closeCalendar} screen={screen} />
    </View>
  );
};

const styles = StyleSheet.create({ box: { paddingBottom: 12 } });

export { renderPeriod as Period };
