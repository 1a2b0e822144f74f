/*
 * Draws the box for a three-valued state and nothing more; presses and accessibility belong to the
 * row around it.
 */
import { StyleSheet, View } from 'react-native';
import { VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EGeneralColors, EViewColors } from '@/components/theme';
import { ownColors } from '@/platform/drawing/ownColors';

/**
 * 'mixed' is a truthy string, so a plain truth test covers both filled looks, while the tick and
 * the bar each need a strict comparison. `aria-checked` takes the same three values.
 */
export type Checked = boolean | 'mixed';

/** A box with a tick, or with a bar when only some of what it stands for is chosen. */
export const CheckMark = ({ checked }: { checked: Checked }) => (
  <View style={[styles.box, checked ? styles.filled : styles.empty]}>
    {checked === true && (
      <VeltoImage name={TImage.ic_checked} tintColor={EGeneralColors.white} style={styles.tick} />
    )}
    {checked === 'mixed' && <View style={styles.bar} />}
  </View>
);

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', width: 20, height: 20, borderRadius: 3 },
  filled: { ...ownColors, backgroundColor: EGeneralColors.primary },
  empty: { borderWidth: 1, borderColor: EViewColors.border, backgroundColor: EGeneralColors.white },
  tick: { width: 18, height: 18 },
  bar: { width: 10, height: 2, borderRadius: 1, backgroundColor: EGeneralColors.white },
});
