/*
 * Lets the user pick a call length on a slider with two ends that works in minutes, while its
 * props and onChange speak seconds. The incoming bounds seed the local state once, at mount; from
 * then on that state drives the labels and the slider, and an effect passes each new range up,
 * converted back to seconds.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Range, RangeSlider } from '@/components';
import { useHandler } from '@/components/hooks';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

const { fromPhraseUppercase, toPhraseUppercase } = texts.callRecord.global;
const MAX = 60;
const DEFAULT: Range = [12, 25];

const toText = (value: number) => `${value} ${texts.global.minutes}`;

interface Bounds {
  /** Seconds. */
  durationMin?: number;
  durationMax?: number;
}

interface ManualDurationFilterProps extends Bounds {
  onChange: (bounds: Bounds) => void;
}

/** A range of minutes for the length of a call. */
export function ManualDurationFilter({ durationMin, durationMax, onChange }: ManualDurationFilterProps) {
  // A single missing bound is filled with the end of the scale: durationMin 720 alone gives [12,
  // 60], durationMax 300 alone gives [0, 5]. DEFAULT serves only when both are missing or 0.
  const [values, setValues] = useState<Range>(
    durationMin || durationMax ? [(durationMin ?? 0) / 60, (durationMax || MAX * 60) / 60] : DEFAULT,
  );
  // [12, 25] is reported as 720 and 1500. An end left at the edge of the scale is reported as a
  // number too, 0 or 3600, and not as undefined.
  const report = useHandler(([lower, upper]: Range) =>
    onChange({ durationMin: lower * 60, durationMax: upper * 60 }),
  );
  // Who confirms without touching the slider takes what it shows.
  useEffect(() => report(values), [report, values]);

  return (
    <View style={styles.page}>
      <View style={styles.labels}>
        <VeltoText style={styles.label}>{`${fromPhraseUppercase} ${toText(values[0])}`}</VeltoText>
        <VeltoText style={styles.label}>{`${toPhraseUppercase} ${toText(values[1])}`}</VeltoText>
      </View>
      <RangeSlider
        values={values}
        min={0}
        max={MAX}
        labels={[fromPhraseUppercase, toPhraseUppercase]}
        describe={toText}
        onChange={setValues}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 4, paddingVertical: 24, paddingHorizontal: 20 },
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { ...textStyles.note, fontVariant: ['tabular-nums'] },
});
