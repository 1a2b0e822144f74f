/*
 * Draws one line of a bottom sheet, with its text filling the width and the mark pushed to the
 * right edge. Presses and accessibility props go straight to Pressable.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Pressable, type PressableProps } from '@/components';
import { EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';

/**
 * A caller can't pass a style or children, since the row sets both itself.
 */
interface SheetRowProps extends Omit<PressableProps, 'style' | 'children'> {
  text: string;
  /** At the right. */
  mark: ReactNode;
}

export const SheetRow = ({ text, mark, ...pressable }: SheetRowProps) => (
  <Pressable {...pressable} style={styles.row}>
    <VeltoText style={styles.text}>{text}</VeltoText>
    {mark}
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 52,
    marginLeft: 16,
    paddingRight: 16,
    borderBottomWidth: 1,
    borderColor: EViewColors.lightBorder,
  },
  text: { ...textStyles.row, flex: 1, marginVertical: 12 },
});
