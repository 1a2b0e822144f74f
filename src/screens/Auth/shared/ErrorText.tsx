import { StyleSheet } from 'react-native';
import { EGeneralColors, ETextCategory } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';

/** The line below several fields that says what is wrong with them together. */
export const ErrorText = ({ children }: { children?: string }) =>
  children ? (
    <VeltoText accessibilityRole="alert" category={ETextCategory.caption} style={styles.text}>
      {children}
    </VeltoText>
  ) : null;

const styles = StyleSheet.create({
  text: { marginTop: 8, marginHorizontal: 8, color: EGeneralColors.error },
});
