/*
 * Draws a pressable row in which the text takes the width left beside the chevron, so a long value
 * wraps and the icon keeps its place at the right.
 */
import { StyleSheet } from 'react-native';
import { Pressable } from '@/components';
import { ChevronIcon } from '@/components/icons';
import { ETextColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';

/** The chosen value of a setting that is chosen elsewhere. */
export const LinkRow = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Pressable onPress={onPress} style={styles.row}>
    <VeltoText style={styles.text}>{text}</VeltoText>
    <ChevronIcon />
  </Pressable>
);

/**
 * At the normal font size one line needs 8 + 20 + 8 = 36 and two need 56, so the row grows from
 * the third line on.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingLeft: 16, paddingRight: 12 },
  text: { flex: 1, marginVertical: 8, fontSize: 15, lineHeight: 20, color: ETextColors.dark },
});
