import { StyleSheet } from 'react-native';
import { EFontWeight, ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { withUnit } from '@/texts/format';

interface FactProps {
  label: string;
  /** Without a value nothing is shown: an unknown price isn't zero. */
  value?: string | number | null;
  /** Follows an amount. */
  unit?: string;
}

/** One of the conditions of a plan or tariff. */
export const Fact = ({ label, value, unit }: FactProps) =>
  value !== undefined &&
  value !== null && (
    <VeltoText style={styles.line}>
      {`${label} `}
      <VeltoText style={styles.value}>{unit ? withUnit(value, unit) : value}</VeltoText>
    </VeltoText>
  );

const styles = StyleSheet.create({
  line: { fontSize: 15, lineHeight: 24, color: ETextColors.dark },
  value: { fontWeight: EFontWeight.semibold },
});
