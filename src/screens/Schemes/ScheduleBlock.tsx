/*
 * Shows one block of a scheme as a card: a row with its timetable in words, and below it the list
 * of its steps. The block is read and never changed here; presses and edits go out through the
 * callbacks. What the step list needs beyond the block passes through untouched, and editable
 * locks the timetable row as well as the list.
 */
import { StyleSheet, View } from 'react-native';
import { getScheduleText } from '@/blocks/Timetable';
import { Pressable } from '@/components';
import { ChevronIcon } from '@/components/icons';
import { StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';
import { innerCard } from './innerCard';
import { SchemeConfigList } from './SchemeConfigList';
import type { DropItem, SchemeBlock } from './schemeModel';

const { timetable } = texts.dashboard.settings.ivrSchemeCreate;

/**
 * Derived from the props of SchemeConfigList, so a prop added there is asked for here too. The
 * omitted itemList and isFirstOpened are filled from block and isFirst.
 */
interface ScheduleBlockProps
  extends Omit<Parameters<typeof SchemeConfigList>[0], 'itemList' | 'isFirstOpened' | 'setItemList'> {
  block: SchemeBlock;
  isFirst: boolean;
  /**
   * Concerns the steps of this block alone; the caller binds it to the block's id.
   */
  setItemList: (toItems: (items: readonly DropItem[]) => readonly DropItem[]) => void;
  onPressTimetable: () => void;
}

/** A part of a scheme: when it takes the calls, and what it does with them. */
export function ScheduleBlock({ block, isFirst, onPressTimetable, ...list }: ScheduleBlockProps) {
  return (
    <View style={styles.panel}>
      <VeltoText accessibilityRole="header" aria-level={2} style={styles.heading}>
        {timetable}
      </VeltoText>
      <Pressable disabled={!list.editable} onPress={onPressTimetable} style={styles.timetable}>
        <View style={styles.texts}>
          <VeltoText style={styles.label}>{timetable}</VeltoText>
          <VeltoText style={styles.text}>{getScheduleText(block.schedule)}</VeltoText>
        </View>
        <ChevronIcon />
      </Pressable>
      <SchemeConfigList {...list} itemList={block.items} isFirstOpened={isFirst} />
    </View>
  );
}

/**
 * innerCard is spread first in timetable, so the values after it win where both set the same one.
 */
const styles = StyleSheet.create({
  panel: { ...StylesHelper.whiteCard, padding: 16 },
  heading: { ...textStyles.heading, marginBottom: 12 },
  timetable: {
    ...innerCard,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingLeft: 9,
    paddingRight: 9,
  },
  texts: { flex: 1, marginVertical: 4 },
  label: textStyles.caption,
  text: textStyles.row,
});
