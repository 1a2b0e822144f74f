/*
 * Lets a person choose a range by opening one of two calendars under its date. A pressed day goes
 * through moveStart or moveEnd, which return a whole new range in order and within the limit; that
 * range then sets both the chosen days and the months on show. Nothing reaches the owner before
 * the button is pressed, when the end is stretched to the last instant of its day.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { EFontWeight, ETextColors, EViewColors, textStyles } from '../theme';
import { TouchableOpacity } from '../touchables';
import { VeltoButton } from '../VeltoButton';
import { CollapsableContainer } from './CollapsableContainer';
import { MonthCalendar } from './MonthCalendar';
import { getSpan, moveEnd, moveStart } from './range';

/**
 * The range is read at mount alone: later changes to it don't reset the days already chosen here.
 * The limit is read at each press and in the text below the calendars.
 */
export interface DateRangePickersProps {
  /** What the calendars start from; today in place of a missing day. */
  range?: { fromDate?: Dayjs; toDate?: Dayjs };
  /** The longest span in days. */
  limit: number;
  /** Receives the first instant and the last day's end. */
  onSubmit: (start: Dayjs, end: Dayjs) => void;
}

const { history, global } = texts;

interface DateRowProps {
  title: string;
  date: Dayjs;
  /**
   * Told to screen readers as the expanded state; the row looks the same either way.
   */
  isOpen: boolean;
  onPress: () => void;
}

/**
 * The button's label repeats the title, because the visible title stands outside the button and
 * the date alone wouldn't say which end it is.
 */
const DateRow = ({ title, date, isOpen, onPress }: DateRowProps) => (
  <View style={styles.row}>
    <Text style={styles.rowTitle}>{title}</Text>
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${title}: ${date.format(DateUtil.DAY_MONTH_YEAR_FORMAT)}`}
      aria-expanded={isOpen}
      onPress={onPress}
      style={styles.date}
    >
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.dateText}>
        {date.format(DateUtil.DAY_MONTH_YEAR_FORMAT)}
      </Text>
    </TouchableOpacity>
  </View>
);

/** The content of a sheet that asks for a first and a last day, each on a calendar of its own. */
export function DateRangePickers({ range, limit, onSubmit }: DateRangePickersProps) {
  // Computed once, in the initializer, so both ends share the same today when the range is
  // missing.
  const [days, setDays] = useState(() => {
    const today = dayjs().startOf('day');
    return { start: range?.fromDate ?? today, end: range?.toDate ?? today };
  });
  // Kept apart from the days, so that paging through months doesn't change the choice. Each
  // calendar pages on its own.
  const [months, setMonths] = useState(days);
  // A single value for both calendars, so at most one is open; undefined means that both are
  // folded.
  const [open, setOpen] = useState<'start' | 'end'>();

  // With 'start' open, pressing the end's row gives 'end' and folds the first calendar; pressing
  // the end's row again gives undefined.
  const toggle = (calendar: typeof open) => () => setOpen(calendar === open ? undefined : calendar);
  // Both calendars share this handler, as moveStart and moveEnd take the same arguments and differ
  // in which end they treat as pressed.
  const press = (move: typeof moveStart) => (day: Dayjs) => {
    // May change the end that wasn't pressed. With a limit of 180, a first day 200 days before the
    // end moves the end to 180 days after that first day.
    const next = move(day, days, limit);
    setDays(next);
    // Turns both calendars, since the other end may have moved to a month that its calendar
    // doesn't show.
    setMonths(next);
  };
  // Counts the days between the ends, so a single day gives 0 and the text names the longest
  // period instead of a count.
  const span = getSpan(days);

  return (
    <View style={styles.content}>
      <Text accessibilityRole="header" style={styles.title}>
        {history.period}
      </Text>
      <ScrollView bounces={false} style={styles.scroll}>
        <DateRow
          title={history.periodStart}
          date={days.start}
          isOpen={open === 'start'}
          onPress={toggle('start')}
        />
        <CollapsableContainer expanded={open === 'start'}>
          <MonthCalendar
            month={months.start}
            onMonthChange={(start) => setMonths({ ...months, start })}
            selected={days.start}
            other={days.end}
            onPressDay={press(moveStart)}
          />
        </CollapsableContainer>
        <View style={styles.line} />
        <DateRow title={history.periodEnd} date={days.end} isOpen={open === 'end'} onPress={toggle('end')} />
        <CollapsableContainer expanded={open === 'end'}>
          <MonthCalendar
            month={months.end}
            onMonthChange={(end) => setMonths({ ...months, end })}
            selected={days.end}
            other={days.start}
            onPressDay={press(moveEnd)}
          />
        </CollapsableContainer>
      </ScrollView>
      <Text aria-live="polite" style={styles.span}>
        {span > 0 ? (
          <>
            {`${history.chosen} `}
            <Text style={styles.spanCount}>{span}</Text>
            {` ${history.of} ${limit}`}
          </>
        ) : (
          history.calendarMaxPeriod(limit)
        )}
      </Text>
      <VeltoButton title={global.apply} onPress={() => onSubmit(days.start, days.end.endOf('day'))} />
    </View>
  );
}

/**
 * The scroll area neither grows nor keeps its height when space is short. It shrinks and scrolls,
 * while the title, the count and the button keep their size.
 */
const styles = StyleSheet.create({
  content: { flexShrink: 1, paddingTop: 16, paddingHorizontal: 16, paddingBottom: 24 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  title: {
    marginBottom: 12,
    // The sheet's cross stands on the same line.
    paddingRight: 40,
    fontSize: 20,
    lineHeight: 24,
    fontWeight: EFontWeight.bold,
    color: ETextColors.dark,
  },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
    rowGap: 8,
    paddingVertical: 12,
  },
  rowTitle: { ...textStyles.row, flexShrink: 1 },
  date: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 156,
    height: 44,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: EViewColors.backgroundCalendarDayLimit,
  },
  dateText: { fontSize: 18, lineHeight: 24, color: ETextColors.dark },
  line: { height: 1, backgroundColor: EViewColors.lightBorder },
  span: {
    marginTop: 4,
    marginBottom: 16,
    fontSize: Device.isIOS ? 15 : 17,
    lineHeight: 22,
    fontWeight: Device.isIOS ? EFontWeight.regular : EFontWeight.bold,
    textAlign: 'center',
    color: ETextColors.dark,
  },
  spanCount: { color: ETextColors.success },
});
