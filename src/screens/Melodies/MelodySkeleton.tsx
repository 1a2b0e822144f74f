/*
 * Draws grey bars in place of the melodies: five groups, each a title bar above five rows of a
 * short and a long bar.
 */
import { StyleSheet, View } from 'react-native';
import { TextLoader } from '@/components';
import { EViewColors } from '@/components/theme';

/**
 * Serves for groups and rows alike, giving 5 × 5 = 25 rows, and its numbers are the React keys.
 */
const FIVE = [0, 1, 2, 3, 4];
const HEIGHT = 23;
const COLORS = [EViewColors.border, EViewColors.segmentBackground] as const;

/** The shape of the list while it loads. */
export const MelodySkeleton = () => (
  <View style={styles.list}>
    {FIVE.map((group) => (
      <View key={group} style={styles.group}>
        <TextLoader height={HEIGHT} colors={COLORS} />
        {FIVE.map((row) => (
          <View key={row} style={styles.row}>
            <TextLoader height={HEIGHT} width={42} colors={COLORS} />
            <TextLoader height={HEIGHT} colors={COLORS} />
          </View>
        ))}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: 24, padding: 16, overflow: 'hidden' },
  group: { gap: 12 },
  row: { flexDirection: 'row', gap: 16 },
});
