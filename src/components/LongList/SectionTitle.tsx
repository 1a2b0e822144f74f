/*
 * Draws the line above a section's rows: the title, its count beside it and a detail pushed to the
 * right edge. A title that contains `MARK` goes through `drawMarks`, others are shown as they are.
 * The section's fields arrive as single props, so `memo` can skip the drawing when a new section
 * object holds equal values.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { MARK } from '@/texts/format';
import { GroupTitle } from '../SettingsGroup';
import { drawMarks } from '../search';
import { EViewColors, textStyles } from '../theme';
import { VeltoText } from '../VeltoText';

interface SectionTitleProps {
  title?: string;
  count?: number;
  detail?: string;
  /**
   * Has to be the height that the list's layout reserved, larger texts included, or the rows below
   * would be misplaced.
   */
  height: number;
}

/** The head of a list's section. */
export const SectionTitle = memo(function SectionTitle({ title, count, detail, height }: SectionTitleProps) {
  return (
    <View role="listitem" style={[styles.line, { height }]}>
      <GroupTitle numberOfLines={1} style={styles.title}>
        {title?.includes(MARK) ? drawMarks(title) : title}
      </GroupTitle>
      <VeltoText style={styles.count}>{count}</VeltoText>
      {detail && <VeltoText style={[styles.count, styles.detail]}>{detail}</VeltoText>}
    </View>
  );
});

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    backgroundColor: EViewColors.background,
  },
  title: { flexShrink: 1 },
  count: textStyles.caption,
  detail: { marginLeft: 'auto' },
});
