/*
 * Draws one call as a pressable row: a call icon or the group picture, one or two lines of text,
 * and the time of the start above its date. It keeps no data of its own and hands the whole call
 * back through onPress.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { CallIcon, Pressable, VeltoImage } from '@/components';
import { useFittingLine } from '@/components/hooks';
import { InfoIcon } from '@/components/icons';
import { TImage } from '@/components/images';
import { EGeneralColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { CallHistoryEntry } from '@/server/operations/models';
import { getCallTitle, isPictureDescribed } from '@/store/history/formatCall';
import { DateUtil } from '@/texts/DateUtil';
import { CARD_TEXT_START } from './ContainerItem';

interface MemberCallRowProps {
  item: CallHistoryEntry;
  /**
   * May decline: null, undefined or an empty string makes the row fall back to getCallTitle.
   */
  getTitle?: (call: CallHistoryEntry) => string | null | undefined;
  onPress: (call: CallHistoryEntry) => void;
}

/** One call of an employee. */
export function MemberCallRow({ item, getTitle, onPress }: MemberCallRowProps) {
  const lineFit = useFittingLine();
  // Parsed once for both labels, so time and date tell of the same moment.
  const start = dayjs(item.context_start_time, DateUtil.BACK_FULL_DATE_TIME_FORMAT_S);
  return (
    <Pressable onPress={() => onPress(item)} style={styles.row}>
      <View style={styles.icon}>
        {item.icon_type ? (
          <CallIcon type={item.icon_type} isDescribed={isPictureDescribed(item)} style={styles.arrow} />
        ) : (
          <VeltoImage name={TImage.group} />
        )}
      </View>
      <View style={styles.lines}>
        <VeltoText numberOfLines={1} {...lineFit} style={styles.title}>
          {getTitle?.(item) || getCallTitle(item)}
        </VeltoText>
        {Boolean(item.internal_number_desc) && (
          <VeltoText numberOfLines={1} {...lineFit} style={styles.subtitle}>
            {item.internal_number_desc}
          </VeltoText>
        )}
      </View>
      <View>
        <VeltoText style={styles.time}>{start.format(DateUtil.TIME_FORMAT)}</VeltoText>
        <VeltoText style={styles.time}>{start.format('DD.MM')}</VeltoText>
      </View>
      <InfoIcon fill={EGeneralColors.secondary} />
    </Pressable>
  );
}

/**
 * The margin of the lines is what remains of CARD_TEXT_START after the padding of 16, the icon of
 * 24 and the gap of 12, that is after 52. Changing one of these in the row means changing it in
 * the margin too, or the texts no longer line up with the list's lineStart.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingHorizontal: 16 },
  icon: { alignItems: 'center', width: 24 },
  arrow: { width: 18, height: 18 },
  lines: { flex: 1, marginLeft: CARD_TEXT_START - 16 - 24 - 12 },
  title: textStyles.row,
  subtitle: textStyles.note,
  time: { ...textStyles.note, fontVariant: ['tabular-nums'], textAlign: 'right' },
});
