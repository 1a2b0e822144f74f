import { useEffect, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { DateRangePickers, EAlert, VeltoBottomSheet, type VeltoBottomSheetHandle } from '@/components';
import { useHandler } from '@/components/hooks';
import type { DateRange } from '@/store/history/filter';
import { historyLimits } from '@/store/history/limits';
import { getCurrentProductInfo, getHistoryFilterSelector } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames } from '@/texts/enumIndex';

export type ChosenRange = Required<Pick<DateRange, 'fromDate' | 'toDate'>>;

export interface CalendarFilterProps {
  isFilterVisible: boolean;
  /** Tells once for each opening how the sheet was closed: with a range, or left without one. */
  closeCalendar: (isConfirmed: boolean, range?: ChosenRange) => void;
  /** The host's name; it gives the sheet's id, and for a list of calls or records the period to start from. */
  screen: keyof typeof EAlert;
  /** The host's own period, when it keeps one outside of the lists. */
  period?: DateRange;
}

const isList = (screen: string): screen is IHistoryScreensNames => screen in IHistoryScreensNames;

/** The sheet that asks for a period, no longer than the exchange keeps its calls. */
export const renderCalendarFilter = function CalendarFilter(props: CalendarFilterProps) {
  const { isFilterVisible, closeCalendar, screen, period } = props;
  const sheet = useRef<VeltoBottomSheetHandle>(null);
  const [applied, setApplied] = useState<DateRange>();
  const limit = useSelector(
    (state: RootState) => getCurrentProductInfo(state)?.calls_history_period_limit_days,
  );
  const stored = useSelector((state: RootState) =>
    isList(screen) ? getHistoryFilterSelector(screen)(state)?.dateRange : undefined,
  );

  useEffect(() => {
    if (!isFilterVisible) return;
    const opened = sheet.current;
    opened?.setVisible(true);
    return () => opened?.setVisible(false);
  }, [isFilterVisible]);

  const leave = useHandler(() => {
    if (isFilterVisible) closeCalendar(false);
  });

  const own = period?.fromDate ? period : stored;
  return (
    <VeltoBottomSheet
      ref={sheet}
      bottomSheetId={EAlert[screen]}
      isPullButtonEnabled
      isCloseButtonEnabled
      onSubmit={null}
      onClose={leave}
    >
      <DateRangePickers
        range={own === period || own?.unit === dateUnit.period ? own : applied}
        limit={limit ?? historyLimits.maxDayLimit}
        onSubmit={(fromDate, toDate) => {
          setApplied({ fromDate, toDate });
          closeCalendar(true, { fromDate, toDate });
        }}
      />
    </VeltoBottomSheet>
  );
};

export { renderCalendarFilter as CalendarFilter };
