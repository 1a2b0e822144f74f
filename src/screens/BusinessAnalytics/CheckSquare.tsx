import { StyleSheet, View } from 'react-native';
import { EGeneralColors, EViewColors } from '@/components/theme';
import { ownColors } from '@/platform/drawing/ownColors';

interface CheckSquareProps {
  checked: boolean;
  color?: string;
}

/** The tick of a row or a series. What can be pressed is its host. */
export const CheckSquare = ({ checked, color = EViewColors.separator }: CheckSquareProps) => (
  <View style={[styles.box, { borderColor: color }, checked && { backgroundColor: color }]}>
    {checked && (
      <>
        <View style={[styles.bar, styles.longBar]} />
        <View style={[styles.bar, styles.shortBar]} />
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  box: {
    ...ownColors,
    width: 20,
    height: 20,
    borderWidth: 2,
    borderRadius: 3,
    backgroundColor: EGeneralColors.white,
  },
  bar: { position: 'absolute', height: 2, borderRadius: 2, backgroundColor: EGeneralColors.white },
  // The border takes 2 of every side.
  longBar: { left: 5, top: 6.5, width: 10, transform: [{ rotate: '125deg' }] },
  shortBar: { left: 3, top: 8, width: 5, transform: [{ rotate: '45deg' }] },
});
