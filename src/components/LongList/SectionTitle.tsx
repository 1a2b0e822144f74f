import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { MARK } from '@/texts/format';
import { drawMarks } from '../search';
import { ETextCategory, ETextColor, EViewColors, textStyles } from '../theme';
import { VeltoText } from '../VeltoText';

interface SectionTitleProps {
  title?: string;
  count?: number;
  detail?: string;
  height: number;
}

/** The head of a list's section. */
export const SectionTitle = memo(function SectionTitle({ title, count, detail, height }: SectionTitleProps) {
  return (
    <View role="listitem" style={[styles.line, { height }]}>
      <VeltoText
        accessibilityRole="header"
        aria-level={2}
        category={ETextCategory.overline}
        color={ETextColor.secondary}
        numberOfLines={1}
        style={styles.title}
      >
        {title?.includes(MARK) ? drawMarks(title) : title}
      </VeltoText>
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
  title: { flexShrink: 1, textTransform: 'uppercase' },
  count: textStyles.caption,
  detail: { marginLeft: 'auto' },
});
