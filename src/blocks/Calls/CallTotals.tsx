/*
 * Draws the cost and the talk time of a call side by side in columns of equal width. If there is
 * no cost to show, its column and the dividing line are both left out, and the duration fills the
 * row.
 */
import { StyleSheet, View } from 'react-native';
import { ETextCategory, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { Device } from '@/services/Device';
import type { FormattedCall } from '@/store/history/formatCall';
import texts from '@/texts/catalogue';
import { toClock } from '@/texts/format';

const Total = ({ title, value }: { title: string; value: string }) => (
  <View style={styles.column}>
    <VeltoText category={ETextCategory.caption} style={styles.title}>
      {title}
    </VeltoText>
    <VeltoText style={styles.value}>{value}</VeltoText>
  </View>
);

/** What a call cost, once that is known, and how long people talked. */
export function CallTotals({ call }: { call: FormattedCall }) {
  // The parts '12', '50' and '₽' become "12,50 ₽". The part after the comma decides whether the
  // cost counts as known.
  const { beforeComma, afterComma, sign } = call.formattedContextCost;
  return (
    <View style={styles.row}>
      {afterComma && (
        <>
          <Total title={texts.history.cost} value={`${beforeComma},${afterComma} ${sign}`} />
          <View style={styles.line} />
        </>
      )}
      <Total title={texts.history.duration} value={toClock(call.formattedTalkDuration)} />
    </View>
  );
}

/**
 * Digits of equal width keep the figures from shifting when values change.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Device.isSE ? 8 : 16 },
  column: { flex: 1 },
  title: { color: EViewColors.statusBarOnboardingAndroid },
  value: { ...textStyles.heading, fontVariant: ['tabular-nums'] },
  line: { width: 1, backgroundColor: EViewColors.border },
});
