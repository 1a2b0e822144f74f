import { StyleSheet } from 'react-native';
import { textStyles } from '../theme';
import { VeltoText } from '../VeltoText';

/** Explains the card above it. */
export const CardNote = ({ text }: { text: string }) => <VeltoText style={styles.note}>{text}</VeltoText>;

const styles = StyleSheet.create({
  // Nearer to its card than the next one is.
  note: { ...textStyles.note, marginTop: -8, marginHorizontal: 16 },
});
