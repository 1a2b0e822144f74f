/*
 * Draws a text in small print, drawn up towards what stands above it by a negative margin that
 * takes back part of the gap.
 */
import { StyleSheet } from 'react-native';
import { EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';

/** Explains the card above it. */
export const Note = ({ text }: { text: string }) => <VeltoText style={styles.note}>{text}</VeltoText>;

const styles = StyleSheet.create({
  note: {
    marginTop: -8,
    marginHorizontal: 16,
    fontSize: 13,
    lineHeight: 18,
    color: EViewColors.statusBarOnboardingAndroid,
  },
});
