/*
 * Draws a time in a box that can be pressed, or merely tells it when there is no onPress. In that
 * case the box is disabled and loses its background.
 */
import { StyleSheet } from 'react-native';
import { Pressable, refusedProps } from '@/components';
import { EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { touchArea } from '@/platform/presses/touchArea';

interface TimeBoxProps {
  /** What a screen reader says before the time. */
  name: string;
  text: string;
  /** With room for a date. */
  isWide?: boolean;
  /**
   * Adds just the refusedProps to the box; the red background belongs to the row around it.
   */
  isRefused?: boolean;
  /** Without it the time is only told. */
  onPress?: () => void;
}

export const TimeBox = ({ name, text, isWide, isRefused, onPress }: TimeBoxProps) => (
  <Pressable
    accessibilityLabel={`${name}: ${text}`}
    {...touchArea(4)}
    {...(isRefused && refusedProps)}
    disabled={!onPress}
    onPress={onPress}
    style={[styles.box, isWide && styles.wide, !onPress && styles.fixed]}
  >
    <VeltoText numberOfLines={1} style={styles.text}>
      {text}
    </VeltoText>
  </Pressable>
);

/**
 * The component lists box, wide and fixed in this order, and later styles win: wide raises the
 * minimum size from 56 by 36 to 156 by 44, and fixed clears the background.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 56,
    minHeight: 36,
    borderRadius: 8,
    backgroundColor: EViewColors.backgroundCalendarDayLimit,
  },
  fixed: { backgroundColor: 'transparent' },
  wide: { minWidth: 156, minHeight: 44 },
  text: { ...textStyles.row, fontVariant: ['tabular-nums'] },
});
