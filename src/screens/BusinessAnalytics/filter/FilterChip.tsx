/*
 * Draws a pressable pill with a text and an icon, without any state of its own. The look of the
 * pill is shared: TopFilters also puts it on the period dropdown, which stands in the same row.
 */
import { StyleSheet } from 'react-native';
import { Pressable } from '@/components';
import { EnvelopeIcon } from '@/components/icons';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { touchArea } from '@/platform/presses/touchArea';

interface FilterChipProps {
  text: string;
  /** On the grey page, not on a white one. */
  inverted: boolean;
  onPress: () => void;
}

/** What a report covers or how it is sorted; a press offers something else. */
export const FilterChip = ({ text, inverted, onPress }: FilterChipProps) => (
  <Pressable {...touchArea(6)} onPress={onPress} style={[chipStyles.chip, inverted && chipStyles.inverted]}>
    <VeltoText style={styles.text}>{text}</VeltoText>
    <EnvelopeIcon />
  </Pressable>
);

/**
 * A change here reaches the dropdown in TopFilters as well. The inverted style replaces only the
 * background, so it has to come after chip in a style array.
 */
export const chipStyles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 32,
    paddingLeft: 14,
    paddingRight: 10,
    borderRadius: 16,
    backgroundColor: EViewColors.segmentBackground,
  },
  inverted: { backgroundColor: EGeneralColors.white },
});

const styles = StyleSheet.create({
  text: { fontSize: 13, lineHeight: 18, fontWeight: EFontWeight.medium, color: ETextColors.dark },
});
