import { StyleSheet } from 'react-native';
import { Pressable, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { EFontWeight, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { Device } from '@/services/Device';

interface CountButtonProps {
  title: string;
  /** Nothing while it isn't known; with 0 there is nothing to open. */
  count?: number;
  color: string;
  background: string;
  onPress: () => void;
}

/** Where the title would lose its end. */
const isTight = (count = 0) => Device.isSE || count >= 1000;

/** A figure of the reports that opens the calls it counts. */
export const CountButton = ({ title, count, color, background, onPress }: CountButtonProps) => (
  <Pressable
    disabled={count === 0}
    onPress={onPress}
    style={[styles.button, { backgroundColor: background }]}
  >
    <VeltoText numberOfLines={1} style={[styles.title, isTight(count) && styles.small, { color }]}>
      {title}
    </VeltoText>
    <VeltoText style={styles.count}>{count}</VeltoText>
    {count !== 0 && <VeltoImage name={TImage.ic_calendar_arrow} tintColor={color} />}
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Device.isSE ? 3 : 6,
    minHeight: 44,
    paddingLeft: Device.isSE ? 6 : 12,
    paddingRight: Device.isSE ? 6 : 10,
    borderRadius: 8,
  },
  title: { flex: 1, fontSize: 13, lineHeight: 18, fontWeight: EFontWeight.medium },
  small: { fontSize: 12 },
  count: { ...textStyles.row, fontWeight: EFontWeight.bold, fontVariant: ['tabular-nums'] },
});
