import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { EViewColors } from '../theme';

/** A line across the side padding of its parent. */
export const VeltoSeparator = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.line, style]} />
);

const styles = StyleSheet.create({
  line: { height: 1, marginVertical: 16, marginHorizontal: -16, backgroundColor: EViewColors.border },
});
