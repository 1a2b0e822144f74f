import { StyleSheet } from 'react-native';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';

/** Stands in place of the button where the exchange has the option already, as for whom a push led here. */
export const ConnectedNote = () => (
  <VeltoText style={styles.note}>{texts.global.paidServiceConfirm}</VeltoText>
);

const styles = StyleSheet.create({ note: { ...textStyles.title, textAlign: 'center' } });
