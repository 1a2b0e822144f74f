/*
 * Draws one row of the support requests: a chip with the status, then number, time and date, and
 * under them the subject, or the message when there is no subject. The status text itself picks
 * the chip's colours from a table, and a status that isn't in it gets the warning colour. A press
 * hands the whole request back to the list.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components';
import {
  EFontWeight,
  EGeneralColors,
  ETabBarColors,
  EViewColors,
  textColorMap,
  textStyles,
} from '@/components/theme';
import { ETextColor, VeltoText } from '@/components/VeltoText';
import type { SupportRequestSummary } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';

const types = texts.support.requestTypes;

interface ChipLook {
  backgroundColor: string;
  borderColor: string;
  color: string;
}

/**
 * The border takes the colour of the background instead of being dropped, so that filled and
 * outlined chips have the same size.
 */
const filled = (backgroundColor: string): ChipLook => ({
  backgroundColor,
  borderColor: backgroundColor,
  color: EGeneralColors.white,
});

const open: ChipLook = {
  backgroundColor: EGeneralColors.white,
  borderColor: EGeneralColors.primary,
  color: textColorMap[ETextColor.accent],
};
const underWay = filled(EGeneralColors.primary);
const ended = filled(ETabBarColors.iconInactive);

/**
 * The keys are texts from the catalogue, and the status is compared with them letter by letter. If
 * the wording changes on one side only, that status falls back to the warning look. `Partial`
 * makes the type checker insist on such a fallback.
 */
const looks: Partial<Record<string, ChipLook>> = {
  [types.new]: open,
  [types.reOpened]: open,
  [types.inWork]: underWay,
  [types.research]: underWay,
  [types.close]: ended,
  [types.cancel]: ended,
  [types.fixed]: ended,
};

interface SupportRequestsListItemProps {
  item: SupportRequestSummary;
  onPress: (request: SupportRequestSummary) => void;
}

export function SupportRequestsListItem({ item, onPress }: SupportRequestsListItemProps) {
  const { status = '', number, subject, message, created_date } = item;
  // The company's turn to answer is what should catch the eye.
  const { color, ...frame } = looks[status] ?? filled(EGeneralColors.warning);
  // Time and date below both come from this one value. dayjs heeds a format for parsing only with
  // its customParseFormat plugin, which must be in place before a row is drawn.
  const created = dayjs(created_date, DateUtil.BACK_FULL_DATE_TIME_FORMAT);
  return (
    <Pressable onPress={() => onPress(item)}>
      <View style={[styles.chip, frame]}>
        <VeltoText style={[styles.status, { color }]}>{status}</VeltoText>
      </View>
      <View style={styles.body}>
        <View style={styles.row}>
          <VeltoText numberOfLines={2} style={styles.number}>
            {number}
          </VeltoText>
          <VeltoText style={styles.time}>{created.format(DateUtil.TIME_FORMAT)}</VeltoText>
          <View style={styles.line} />
          <VeltoText style={styles.time}>{created.format(DateUtil.DATEPICKER_FORMAT)}</VeltoText>
        </View>
        <VeltoText numberOfLines={2} style={styles.subject}>
          {subject || message}
        </VeltoText>
      </View>
    </Pressable>
  );
}

/**
 * `alignSelf` keeps the chip as wide as its text, where a column would stretch it across the row.
 * A radius of 12 at a height of 24 makes its ends round. The number takes the free width, which
 * pushes time and date to the right.
 */
const styles = StyleSheet.create({
  chip: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    minHeight: 24,
    marginTop: 12,
    marginBottom: 12,
    marginLeft: 16,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 12,
  },
  status: { fontSize: 13, lineHeight: 18, fontWeight: EFontWeight.medium },
  body: {
    gap: 4,
    marginLeft: 16,
    paddingTop: 10,
    paddingRight: 16,
    paddingBottom: 12,
    borderTopWidth: 1,
    borderTopColor: EViewColors.lightBorder,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  number: { ...textStyles.row, flex: 1, fontWeight: EFontWeight.bold },
  time: textStyles.note,
  line: { width: 1, height: 12, backgroundColor: EViewColors.border },
  subject: textStyles.row,
});
