/*
 * Offers fixed call lengths as cards and keeps no state. A press reports the limit straight to the
 * owner, with no separate confirmation, while the last card leads to the page where a length is
 * set by hand.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { TouchableOpacity, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EGeneralColors, StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

const phrases = texts.callRecord.global;

/**
 * `isLess` tells which end of the range `seconds` is. `FilterManager` turns 90 with true into a
 * `durationMax` of 90, and 900 with false into a `durationMin` of 900. Each text is also the React
 * key, so no two may be equal.
 */
const LIMITS = [
  { text: phrases.less30sec, seconds: 30, isLess: true },
  { text: phrases.less1min, seconds: 60, isLess: true },
  { text: phrases.less1min30sec, seconds: 90, isLess: true },
  { text: phrases.more15min, seconds: 900, isLess: false },
  { text: phrases.more20min, seconds: 1200, isLess: false },
  { text: phrases.more30min, seconds: 1800, isLess: false },
];

interface DurationFilterProps {
  onSubmit: (seconds: number, isLess: boolean) => void;
  goToManual: () => void;
}

/** Ready-made limits for the length of a call. */
export const DurationFilter = ({ onSubmit, goToManual }: DurationFilterProps) => (
  <ScrollView contentContainerStyle={styles.list}>
    {LIMITS.map(({ text, seconds, isLess }) => (
      <TouchableOpacity
        key={text}
        accessibilityRole="button"
        onPress={() => onSubmit(seconds, isLess)}
        style={styles.card}
      >
        <VeltoText style={styles.text}>{text}</VeltoText>
      </TouchableOpacity>
    ))}
    <TouchableOpacity accessibilityRole="button" onPress={goToManual} style={styles.card}>
      <VeltoText style={styles.text}>{phrases.anyDuration}</VeltoText>
      <VeltoImage name={TImage.ic_chevron} />
    </TouchableOpacity>
  </ScrollView>
);

/**
 * `space-between` pushes the chevron of the last card to the far edge; a card with text alone
 * keeps it at the start.
 */
const styles = StyleSheet.create({
  list: { gap: 8, padding: 16, paddingBottom: 24 },
  card: {
    ...StylesHelper.elevationLevel1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: EGeneralColors.white,
  },
  text: textStyles.row,
});
