import { StyleSheet } from 'react-native';
import { Pressable, VeltoImage } from '@/components';
import { useFittingLine } from '@/components/hooks';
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

/** Many phones are 360 wide: with the usual margins "Пропущенные" would lose its end there. */
const isNarrow = Device.windowWidth < 390;
/** Of the title, by the digits of the figure that shares its room. */
const SIZES = Device.isSE ? [12, 12, 11, 10] : [13, 13, 13, 12];
const getSize = (count = 0) => SIZES[Math.min(String(count).length, SIZES.length) - 1];

/** A figure of the reports that opens the calls it counts. */
export const CountButton = ({ title, count, color, background, onPress }: CountButtonProps) => {
  // The letters of an iPhone are wider.
  const fit = useFittingLine(Device.isIOS ? 0.8 : 1);
  return (
    <Pressable
      disabled={count === 0}
      onPress={onPress}
      style={[styles.button, { backgroundColor: background }]}
    >
      <VeltoText numberOfLines={1} {...fit} style={[styles.title, { color, fontSize: getSize(count) }]}>
        {title}
      </VeltoText>
      <VeltoText style={styles.count}>{count}</VeltoText>
      {count !== 0 && <VeltoImage name={TImage.ic_calendar_arrow} tintColor={color} />}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: isNarrow ? 3 : 6,
    minHeight: 44,
    paddingLeft: isNarrow ? 6 : 12,
    paddingRight: isNarrow ? 6 : 10,
    borderRadius: 8,
  },
  title: { flex: 1, lineHeight: 18, fontWeight: EFontWeight.medium },
  count: { ...textStyles.row, fontWeight: EFontWeight.bold, fontVariant: ['tabular-nums'] },
});
