/*
 * Shows a row that opens a bottom sheet with the days to choose from, and hands one choice to the
 * caller. DayTab reports taps into two pieces of state kept here, the kind of day and the exact
 * date, and setDay hears of them when the sheet is submitted. Opening, going back and submitting
 * all pass through setVisible, which also clears both pieces.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { EAlert, Pressable, useSheetId, VeltoBottomSheet, type VeltoBottomSheetHandle } from '@/components';
import { useHandler } from '@/components/hooks';
import { ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import texts from '@/texts/catalogue';
import { ETimetableDays } from '@/texts/enumIndex';
import { DayTab } from './DayTab';

interface DayPickerProps {
  setDay: (day: ETimetableDays | Date) => void;
  isFromToday: boolean;
}

/** The last row of a timetable: it adds a rule for a kind of day or for one date. */
export function DayPicker({ setDay, isFromToday }: DayPickerProps) {
  const sheet = useRef<VeltoBottomSheetHandle>(null);
  const sheetId = useSheetId(EAlert.dayPicker);
  const [selectedDay, selectDay] = useState<ETimetableDays>();
  const [selectedDate, selectDate] = useState<Date>();
  // A kind of day stands for itself, but direct counts only through its date. If a date was picked
  // and then work was tapped, the date stays in state and is ignored, because selectedDay is no
  // longer direct.
  const selectedValue = selectedDay === ETimetableDays.direct ? selectedDate : selectedDay;

  // Clears the choice on showing as well as on hiding, so the sheet opens with no row marked and
  // its submit button off.
  const setVisible = useHandler((isVisible: boolean) => {
    selectDay(undefined);
    selectDate(undefined);
    sheet.current?.setVisible(isVisible);
  });
  const open = () => {
    AnalyticsService.reportEvent(TEvent.Scheme_Period_Time);
    setVisible(true);
  };
  const submit = () => {
    // Tells TypeScript that the value is there, and keeps an empty choice from becoming a rule.
    if (!selectedValue) return;
    setDay(selectedValue);
    setVisible(false);
  };

  return (
    <>
      <Pressable onPress={open} style={styles.row}>
        <VeltoText style={styles.text}>{texts.global.add}</VeltoText>
      </Pressable>
      <VeltoBottomSheet
        ref={sheet}
        bottomSheetId={sheetId}
        title={texts.global.add}
        isPullButtonEnabled
        isCloseButtonEnabled={false}
        isHeaderDeliverDisable
        isExtendedButtons
        cancelText={texts.global.cancel}
        onBack={() => setVisible(false)}
        submitText={texts.global.choice}
        isSubmitEnabled={Boolean(selectedValue)}
        onSubmit={submit}
      >
        <DayTab
          selectedDay={selectedDay}
          onSelect={selectDay}
          onSelectDate={selectDate}
          isFromToday={isFromToday}
        />
      </VeltoBottomSheet>
    </>
  );
}

const styles = StyleSheet.create({
  row: { justifyContent: 'center', minHeight: 52, paddingHorizontal: 16 },
  text: { fontSize: 15, lineHeight: 20, color: ETextColors.success },
});
