/*
 * Draws one line of a cost breakdown: the label takes the free width and so pushes the amount to
 * the right edge. A head line is bold and has no bullet, the others get a small round one. Nothing
 * is computed here; the amount is shown as the text it comes as.
 */
import { StyleSheet, View } from 'react-native';
import { EFontWeight, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';

interface FeeRowProps {
  label?: string;
  amount: string;
  /** A sum above what it consists of. */
  isHead?: boolean;
}

/** What something costs. */
export const FeeRow = ({ label, amount, isHead = false }: FeeRowProps) => {
  const text = [styles.text, isHead && styles.headText];
  return (
    <View style={styles.row}>
      {!isHead && <View style={styles.bullet} />}
      <VeltoText style={[text, styles.label]}>{label}</VeltoText>
      <VeltoText style={text}>{amount}</VeltoText>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  bullet: { width: 4, height: 4, marginTop: 8, borderRadius: 2, backgroundColor: EViewColors.greyButton },
  text: textStyles.row,
  headText: { fontWeight: EFontWeight.bold },
  label: { flex: 1 },
});
