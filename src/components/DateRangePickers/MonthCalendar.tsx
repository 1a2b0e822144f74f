/*
 * Draws the month around a given day as rows of seven cells and reports what is pressed. It holds
 * no state: an arrow merely proposes a month and a day press merely names a day, and the picture
 * changes when the owner passes new props. Days after today can't be pressed, and the forward
 * arrow stops at the current month; going back has no bound.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';
import { ownColors } from '@/platform/drawing/ownColors';
import { DateUtil } from '@/texts/DateUtil';
import { NEXT_MONTH, PREVIOUS_MONTH } from '@/texts/spoken';
import { TImage } from '../images';
import { EFontWeight, EGeneralColors, ETextColors, textStyles } from '../theme';
import { TouchableOpacity } from '../touchables';
import { VeltoImage } from '../VeltoImage';

export interface MonthCalendarProps {
  /** Any day of the month that shows. */
  month: Dayjs;
  /**
   * Receives the first day of the neighbouring month.
   */
  onMonthChange: (month: Dayjs) => void;
  /** The day that this calendar chooses. */
  selected: Dayjs;
  /** The other end of a range. */
  other?: Dayjs;
  /** Gives the day's beginning. */
  onPressDay: (day: Dayjs) => void;
}

/**
 * Both are looked up by Day.js numbers: months from 0, weekdays from 0 for Sunday.
 */
const { monthNames, dayNamesShort } = DateUtil.localeRuConfig;
/**
 * Puts Monday first and Sunday last. A weekday's place here is also the number of empty cells
 * before day one: a month that begins on a Wednesday, 3, has index 2 and so two blanks.
 */
const WEEK = [1, 2, 3, 4, 5, 6, 0];

interface ArrowProps {
  label: string;
  /**
   * Turns the same picture by 180 degrees.
   */
  isBack?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * Takes the style of a day's cell, so the arrows stand above the first and the last column.
 */
const Arrow = ({ label, isBack, disabled, onPress }: ArrowProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={disabled}
    onPress={onPress}
    style={styles.cell}
  >
    <VeltoImage
      name={TImage.ic_calendar_arrow}
      tintColor={disabled ? EGeneralColors.secondary : EGeneralColors.black}
      style={[styles.arrow, isBack && styles.backArrow]}
    />
  </TouchableOpacity>
);

/** One month up to today. */
export function MonthCalendar({ month, onMonthChange, selected, other, onPressDay }: MonthCalendarProps) {
  // Read at every draw, so a calendar left open past midnight moves its limit when it's next
  // drawn.
  const today = dayjs();
  // Day one is the base for the arrows too. Adding a month to a 31st could be cut to a shorter
  // month's last day; from the first there is nothing to cut.
  const first = month.startOf('month');
  // Day.js counts dates from 1, hence index + 1: a month of 30 days gives 1 to 30. Each is a day's
  // beginning, because first is.
  const days = Array.from({ length: first.daysInMonth() }, (_, index) => first.date(index + 1));

  return (
    <View>
      <View style={styles.row}>
        <Arrow isBack label={PREVIOUS_MONTH} onPress={() => onMonthChange(first.subtract(1, 'month'))} />
        <Text accessibilityRole="header" aria-live="polite" style={styles.month}>
          {`${monthNames[first.month()]} ${first.year()}`}
        </Text>
        <Arrow
          label={NEXT_MONTH}
          disabled={!first.isBefore(today, 'month')}
          onPress={() => onMonthChange(first.add(1, 'month'))}
        />
      </View>
      <View aria-hidden style={styles.row}>
        {WEEK.map((weekday) => (
          <Text key={weekday} style={styles.weekday}>
            {dayNamesShort[weekday]}
          </Text>
        ))}
      </View>
      <View style={styles.days}>
        {WEEK.slice(0, WEEK.indexOf(first.day())).map((weekday) => (
          <View key={weekday} style={styles.cell} />
        ))}
        {days.map((day) => {
          // Screen readers hear this day alone as selected; the other end is marked by colour.
          const isSelected = day.isSame(selected, 'day');
          // Both ends get the disc and the white number. The selected style comes later in the
          // list, so its colour wins over the marked one.
          const isMarked = isSelected || Boolean(other && day.isSame(other, 'day'));
          // Compared by day, so today itself can still be pressed whatever the hour.
          const isFuture = day.isAfter(today, 'day');
          return (
            <TouchableOpacity
              key={day.date()}
              accessibilityRole="button"
              accessibilityLabel={DateUtil.getFullDate(day)}
              accessibilityState={{ selected: isSelected, disabled: isFuture }}
              aria-pressed={isSelected}
              disabled={isFuture}
              onPress={() => onPressDay(day)}
              style={[styles.cell, isFuture && styles.future]}
            >
              <View style={[styles.disc, isMarked && styles.marked, isSelected && styles.selected]}>
                <Text
                  style={[styles.day, day.isSame(today, 'day') && styles.today, isMarked && styles.markedDay]}
                >
                  {day.date()}
                </Text>
              </View>
            </TouchableOpacity>
          );
        })}
      </View>
    </View>
  );
}

/**
 * A seventh of the row, so the eighth cell wraps to the next week. The const assertion keeps the
 * type a percentage, which a style's width accepts, instead of a plain string.
 */
const DAY_WIDTH = `${100 / 7}%` as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  days: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { alignItems: 'center', justifyContent: 'center', width: DAY_WIDTH, height: 44 },
  month: { ...textStyles.heading, flex: 1, textAlign: 'center' },
  weekday: { ...textStyles.note, width: DAY_WIDTH, paddingVertical: 6, textAlign: 'center' },
  arrow: { width: 8, height: 13 },
  backArrow: { transform: [{ rotate: '180deg' }] },
  future: { opacity: 0.35 },
  disc: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36, borderRadius: 18 },
  marked: { ...ownColors, backgroundColor: ETextColors.inactive },
  selected: { backgroundColor: ETextColors.success },
  day: textStyles.row,
  today: { color: ETextColors.success },
  markedDay: { fontWeight: EFontWeight.semibold, color: ETextColors.white },
});
