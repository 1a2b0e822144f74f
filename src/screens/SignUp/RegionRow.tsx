/*
 * Draws a region as one row of a list, with its title and a chevron, and hands the whole region on
 * when pressed.
 */
import { StyleSheet } from 'react-native';
import { Pressable } from '@/components';
import { ChevronIcon } from '@/components/icons';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { DidRegion } from '@/server/operations/models';
import texts from '@/texts/catalogue';

interface RegionRowProps {
  item: DidRegion;
  onPress: (region: DidRegion) => void;
}

/** A region with the prefix of its numbers. */
export const RegionRow = ({ item, onPress }: RegionRowProps) => (
  <Pressable accessibilityRole="button" onPress={() => onPress(item)} style={styles.row}>
    <VeltoText numberOfLines={1} style={styles.name}>
      {texts.registrationStrings.numbersList.title(item.region_name, item.did_prefix)}
    </VeltoText>
    <ChevronIcon />
  </Pressable>
);

/**
 * The row fills the height that its parent gives it, 52 in SearchNumber, and sets none of its own,
 * so it needs a parent with a definite height.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: '100%', paddingLeft: 16, paddingRight: 12 },
  name: { ...textStyles.row, flex: 1 },
});
