/*
 * Shows one rule of a timetable: its day, a box for each end of its hours and a button that
 * removes it. Both boxes share one date dialog, and each awaits its own answer. The row keeps no
 * hours itself: a changed time leaves as a copy of the rule through change, and the parent renders
 * the row again with it.
 */
import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { getDayTitle, getHours } from '@/blocks/Timetable';
import { Pressable, RowCorners, useDateDialog } from '@/components';
import { useIsEnlarged } from '@/components/hooks';
import { DeleteIcon } from '@/components/icons';
import { EGeneralColors, ETabBarColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { TimetableRule } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { isAnother, toEnd, toStart } from './pickedTime';
import { TimeBox } from './TimeBox';

const { start, end } = texts.dashboard.settings.ivrSchemeCreate;

interface TimetableRuleRowProps {
  rule: TimetableRule;
  /** Its end isn't behind its start. */
  isRefused: boolean;
  /** The exchange knows no hours for it. */
  isWholeDay: boolean;
  /**
   * Gets the whole rule with one time replaced, so the day and exact_day stay as they were.
   */
  change: (rule: TimetableRule) => void;
  remove: () => void;
}

/**
 * The dialog and isAnother work with dates, so a time is put on a day first; that day isn't
 * written back.
 */
const toDate = (time: string) => DateUtil.getTime(time).toDate();

/** A day and its hours. */
export function TimetableRuleRow({ rule, isRefused, isWholeDay, change, remove }: TimetableRuleRowProps) {
  const { askDate, dateSheet } = useDateDialog();
  const title = getDayTitle(rule);
  // The boxes and the dialogs start from these and not from the rule's own times, which may be
  // null.
  const hours = getHours(rule);
  const corners = useContext(RowCorners);
  const isEnlarged = useIsEnlarged();

  const changeStart = async () => {
    // Kept in a variable because it is used twice: the dialog opens at it, and the answer is
    // compared with it.
    const value = toDate(hours.from);
    const from = await askDate({ title: start, mode: 'time', value });
    // The comparison is by minute, so confirming an unchanged 10:00 changes nothing, while 17:00
    // is written as the start of its minute.
    if (isAnother(from, value))
      change({ ...rule, from: toStart(from).format(DateUtil.BACK_FULL_TIME_FORMAT) });
  };
  const changeEnd = async () => {
    const value = toDate(hours.to);
    const to = await askDate({ title: end, mode: 'time', value });
    // An end of 23:59 counts as another even when it was just confirmed. That lets an end stored
    // as 23:59:00 move to the last second of the day, where toEnd puts it.
    if (isAnother(to, value)) change({ ...rule, to: toEnd(to).format(DateUtil.BACK_FULL_TIME_FORMAT) });
  };

  return (
    <View style={[styles.row, isEnlarged && styles.wrapped, isRefused && [styles.refused, corners]]}>
      <VeltoText style={[styles.title, isEnlarged && styles.ownLine]}>{title}</VeltoText>
      <TimeBox
        name={`${title}, ${start}`}
        text={hours.from}
        isRefused={isRefused}
        onPress={isWholeDay ? undefined : changeStart}
      />
      <VeltoText aria-hidden style={styles.dash}>
        -
      </VeltoText>
      <TimeBox
        name={`${title}, ${end}`}
        text={hours.to}
        isRefused={isRefused}
        onPress={isWholeDay ? undefined : changeEnd}
      />
      <Pressable
        accessibilityLabel={`${texts.global.remove}: ${title}`}
        onPress={remove}
        style={styles.remove}
      >
        <DeleteIcon fill={ETabBarColors.iconInactive} />
      </Pressable>
      {dateSheet}
    </View>
  );
}

/**
 * The refused background is used together with the style from RowCorners, and title takes the
 * width that the boxes and the button leave.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingLeft: 16, paddingRight: 4 },
  // Beside its hours a day of the week would be broken in two.
  wrapped: { flexWrap: 'wrap', paddingBottom: 4 },
  ownLine: { flexBasis: '100%', marginBottom: 0 },
  refused: { backgroundColor: EGeneralColors.redError },
  title: { ...textStyles.row, flex: 1, marginRight: 8, marginVertical: 8 },
  dash: { width: 16, fontSize: 15, lineHeight: 20, textAlign: 'center', color: EGeneralColors.secondary },
  remove: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44, marginLeft: 4 },
});
