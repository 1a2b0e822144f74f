/*
 * Renders a heading whose role, level, category and colour come after the caller's props and so
 * can't be overridden, while the caller's style is added last and can change the look.
 */
import { StyleSheet } from 'react-native';
import { ETextCategory, ETextColor } from '../theme';
import { VeltoText, type VeltoTextProps } from '../VeltoText';

interface GroupTitleProps extends VeltoTextProps {
  level?: 2 | 3;
}

/** The small capitals above what belongs together. */
export const GroupTitle = ({ level = 2, style, ...text }: GroupTitleProps) => (
  <VeltoText
    {...text}
    accessibilityRole="header"
    aria-level={level}
    category={ETextCategory.overline}
    color={ETextColor.secondary}
    style={[styles.title, style]}
  />
);

/**
 * Callers pass normal case; only the display is in capitals.
 */
const styles = StyleSheet.create({ title: { textTransform: 'uppercase' } });
