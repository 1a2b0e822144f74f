/*
 * Shows an icon with a centred hint below it, for a list that has no rows yet. The flag chooses
 * between the hint for groups and the one for employees; the rest is the same for both.
 */
import { StyleSheet, View } from 'react-native';
import { UnionIcon } from '@/components/icons';
import { ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

/** Tells how the first one comes into the list. */
export const NoRows = ({ isGroups }: { isGroups: boolean }) => (
  <View style={styles.hint}>
    <UnionIcon />
    <VeltoText style={styles.text}>
      {isGroups ? texts.employees.addGroupHint : texts.employees.addEmployeeHint}
    </VeltoText>
  </View>
);

const styles = StyleSheet.create({
  hint: { alignItems: 'center', gap: 16, paddingHorizontal: 24 },
  text: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: ETextColors.hint },
});
