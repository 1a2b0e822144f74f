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
/** A figure this long takes more of the title's room. */
const LONG = Device.isSE ? 100 : 1000;
const LONGER = 1000;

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
      <VeltoText
        numberOfLines={1}
        {...fit}
        style={[
          styles.title,
          (count ?? 0) >= LONG && styles.small,
          (count ?? 0) >= LONGER && styles.smallest,
          { color },
        ]}
      >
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
  title: { flex: 1, fontSize: Device.isSE ? 12 : 13, lineHeight: 18, fontWeight: EFontWeight.medium },
  small: { fontSize: Device.isSE ? 11 : 12 },
  smallest: { fontSize: Device.isSE ? 10 : 12 },
  count: { ...textStyles.row, fontWeight: EFontWeight.bold, fontVariant: ['tabular-nums'] },
});
