/*
 * Lists the kinds of day as radio rows in groups, with a last row that asks for an exact date. The
 * selection itself lives in the parent: a tap on a plain row reports its day at once, while the
 * date row first waits for the dialog and then reports both direct and the date.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Pressable, SettingsGroup, useDateDialog } from '@/components';
import { OkIcon } from '@/components/icons';
import { EGeneralColors, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';
import { ETimetableDays } from '@/texts/enumIndex';

const { ivrSchemeCreate } = texts.dashboard.settings;

/**
 * Each name is a key of ETimetableDays and of the ivrSchemeCreate texts alike, and "as const"
 * keeps the names literal so that both lookups are typed. The first name of a group is also its
 * React key, so no two groups may start with the same one.
 */
const groups = [
  ['all', 'work', 'off'],
  ['mon', 'tue', 'wed', 'thu', 'fri'],
  ['sat', 'sun'],
] as const;

interface DayTabProps {
  selectedDay?: ETimetableDays;
  onSelect: (day: ETimetableDays) => void;
  onSelectDate: (date: Date) => void;
  /** Days that are over can't be chosen. */
  isFromToday: boolean;
}

/** The days that a rule can be for. */
export function DayTab({ selectedDay, onSelect, onSelectDate, isFromToday }: DayTabProps) {
  // The date at which the dialog opens: now at first, later the last one picked. It outlives a
  // switch to another row, so coming back to the date row offers the same date again.
  const [date, setDate] = useState(() => new Date());
  const { askDate, dateSheet } = useDateDialog();

  const handlePickDate = async () => {
    // The bound is the start of today and not the present moment, so today itself can still be
    // chosen: at 15:00 the minimum is 00:00 of the same day.
    const minimumDate = isFromToday ? dayjs().startOf('day').toDate() : undefined;
    const picked = await askDate({ title: ivrSchemeCreate.pickDate, value: date, minimumDate });
    // A dialog closed without an answer leaves the former selection as it was, and the date row
    // isn't marked before a date exists.
    if (!picked) return;
    setDate(picked);
    onSelect(ETimetableDays.direct);
    onSelectDate(picked);
  };
  const renderRow = (text: string, day: ETimetableDays, onPress: () => void) => (
    <Pressable
      key={day}
      accessibilityRole="radio"
      aria-checked={day === selectedDay}
      onPress={onPress}
      style={styles.row}
    >
      <VeltoText style={styles.text}>{text}</VeltoText>
      {day === selectedDay && <OkIcon fill={EGeneralColors.primary} />}
    </Pressable>
  );

  return (
    <ScrollView style={styles.scroll} contentContainerStyle={styles.groups}>
      {groups.map((kinds) => (
        <SettingsGroup key={kinds[0]}>
          {kinds.map((kind) => {
            const day = ETimetableDays[kind];
            return renderRow(ivrSchemeCreate[kind], day, () => onSelect(day));
          })}
        </SettingsGroup>
      ))}
      <SettingsGroup>
        {renderRow(ivrSchemeCreate.setDate, ETimetableDays.direct, handlePickDate)}
      </SettingsGroup>
      <View>{dateSheet}</View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  scroll: { backgroundColor: EViewColors.background },
  groups: { gap: 8, padding: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingHorizontal: 16 },
  text: { ...textStyles.row, flex: 1, marginVertical: 10 },
});
