/*
 * Draws a short list of options as a radio group in a card, with the mark supplied by the caller.
 * It holds no state: a tap reports the option, and the selection moves only when the caller passes
 * another selectedCode.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Pressable, SettingsGroup } from '@/components';
import { EGeneralColors, ESwitchColor, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { ownColors } from '@/platform/drawing/ownColors';

export interface Option {
  /**
   * Serves as the React key and is compared with selectedCode, so it must be unique within one
   * card.
   */
  code: string;
  title: string;
  /** Small, under the title: a price, a condition. */
  note?: ReactNode;
  badge?: ReactNode;
}

interface OptionCardProps<T extends Option> {
  options: readonly T[];
  selectedCode?: string;
  /**
   * Replaces the usual least height of 64 for a row with a note and 52 for one without.
   */
  rowHeight?: number;
  /**
   * Called for every row, selected or not, so that it can draw an empty mark too.
   */
  renderMark: (isSelected: boolean) => ReactNode;
  onChoose: (option: T) => void;
}

/** A few choices of which one holds, as the rows of a card. */
export const OptionCard = <T extends Option>(props: OptionCardProps<T>) => (
  <View role="radiogroup">
    <SettingsGroup>
      {props.options.map((option) => {
        const { code, title, note, badge } = option;
        // Without a selectedCode no row is selected.
        const isSelected = code === props.selectedCode;
        return (
          <Pressable
            key={code}
            accessibilityRole="radio"
            aria-checked={isSelected}
            onPress={() => props.onChoose(option)}
            style={[styles.row, { minHeight: props.rowHeight ?? (note ? 64 : 52) }]}
          >
            <View style={styles.texts}>
              <VeltoText style={styles.title}>{title}</VeltoText>
              {note && <VeltoText style={styles.note}>{note}</VeltoText>}
            </View>
            {badge}
            <View style={styles.mark}>{props.renderMark(isSelected)}</View>
          </Pressable>
        );
      })}
    </SettingsGroup>
  </View>
);

/** Android's mark of the one choice that holds. */
export const roundCheckbox = memo(function RoundCheckbox({ selected }: { selected: boolean }) {
  // The ring is always drawn and the dot only when selected, so the mark keeps its size. Inside
  // the border of 1 there are 18 left, and a dot of 14 leaves a gap of 2 all round.
  return (
    <View style={[styles.circle, selected && styles.selected]}>
      {selected && <View style={styles.dot} />}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: 16 },
  texts: { flex: 1, marginVertical: 8, marginRight: 4 },
  title: textStyles.row,
  note: textStyles.note,
  mark: { alignItems: 'flex-end', width: 40, paddingRight: 16 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: EGeneralColors.secondary,
  },
  selected: { ...ownColors, borderColor: ESwitchColor.thumbColor },
  dot: { width: 14, height: 14, borderRadius: 7, backgroundColor: ESwitchColor.thumbColor },
});

/**
 * JSX takes a tag with a small first letter for a built-in element, so using this as a tag needs
 * the capitalised name.
 */
export { roundCheckbox as RoundCheckbox };
