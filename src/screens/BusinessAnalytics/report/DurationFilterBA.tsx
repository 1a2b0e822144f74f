/*
 * Lets the user pick a length in minutes on a slider inside a sheet. The position is a local draft
 * until the sheet is confirmed, and the caller's value changes only through `onSubmit`. Confirming
 * and cancelling both clear the draft, so the next opening starts from `currentDuration` again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Slider } from '@/components';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { useWindowSize } from '@/platform/device/windowSize';
import texts from '@/texts/catalogue';
import { FilterSheet } from '../filter/FilterSheet';

const { from } = texts.dashboard.businessAnalytics.businessAnalyticsMain.qualityCallsReport;

const HALF_MINUTE = 0.5;
const LONGEST = 60;
/** The slider counts whole minutes and begins with half a one. */
const toMinutes = (position: number) => position || HALF_MINUTE;

interface DurationFilterBAProps {
  isVisible: boolean;
  /** Minutes. */
  currentDuration: number;
  onClose: () => void;
  onSubmit: (minutes: number) => void;
}

/** From which length on a conversation counts as one of quality. */
export function DurationFilterBA({ isVisible, currentDuration, onClose, onSubmit }: DurationFilterBAProps) {
  const { width } = useWindowSize();
  // Undefined means that the slider has not been moved. Position 0 is a real choice, so the
  // fallback below must be `??`: with `||` a slide to 0 would jump back to the old value. A
  // current 0.5 is floored to position 0, and `toMinutes` makes 0.5 of it again.
  const [draft, setDraft] = useState<number>();
  const position = draft ?? Math.floor(currentDuration);
  const text = from(toMinutes(position));
  const close = () => {
    setDraft(undefined);
    onClose();
  };
  return (
    <FilterSheet
      isVisible={isVisible}
      title={texts.history.duration}
      submitText={texts.global.choice}
      onSubmit={() => {
        // Clearing the draft first loses nothing: `position` is a constant of this render and
        // still holds the chosen value. The caller hears `onClose` before `onSubmit`.
        close();
        onSubmit(toMinutes(position));
      }}
      onCancel={close}
    >
      <View style={styles.body}>
        <VeltoText style={styles.text}>{text}</VeltoText>
        <Slider
          label={texts.history.duration}
          value={position}
          maximum={LONGEST}
          valueText={text}
          onSlide={setDraft}
          onChange={setDraft}
          style={{ width: width * 0.6 }}
        />
      </View>
    </FilterSheet>
  );
}

const styles = StyleSheet.create({
  body: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 96,
    paddingLeft: 16,
    paddingRight: 26,
  },
  text: { ...textStyles.row, flexShrink: 1 },
});
