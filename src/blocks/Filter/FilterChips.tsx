/*
 * Shows the filters in force as chips that go away on a press, followed by a button that unfolds
 * the rest when there are more than three. The chips and their removal belong to the owner, which
 * gets the whole chip back through `onRemove`; only the unfolded state lives here.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TouchableOpacity, VeltoImage } from '@/components';
import { useFittingLine } from '@/components/hooks';
import { TImage } from '@/components/images';
import { EFontWeight, EGeneralColors, ETextColors, StylesHelper } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { touchArea } from '@/platform/presses/touchArea';
import { Device } from '@/services/Device';
import { EHistoryFilterListItemType, ESpeechIsSpoken, type FilterChip } from '@/store/history/filter';
import texts from '@/texts/catalogue';

const SHOWN = 3;
const { filterShow, filterHide } = texts.history;
/**
 * Chips of these types may take the full width of the row; others are capped by `styles.narrow`.
 */
const WIDE_TYPES = [EHistoryFilterListItemType.date, EHistoryFilterListItemType.tags];

interface FilterChipsProps {
  chips: readonly FilterChip[];
  onRemove: (chip: FilterChip) => void;
}

const Chip = ({ chip, onRemove }: { chip: FilterChip; onRemove: () => void }) => {
  // `speechText` is an optional second part of the label, struck through when its type is
  // NOT_SPOKEN. The spoken label carries its string too, but not the strike.
  const { text, type, speechText } = chip;
  const fit = useFittingLine();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${texts.global.remove}: ${text}${speechText?.string ?? ''}`}
      {...touchArea(6)}
      onPress={onRemove}
      style={[styles.chip, !WIDE_TYPES.includes(type) && styles.narrow]}
    >
      <VeltoText numberOfLines={1} {...fit} style={styles.text}>
        {text}
        {speechText && (
          <VeltoText style={speechText.type === ESpeechIsSpoken.NOT_SPOKEN && styles.unspoken}>
            {speechText.string}
          </VeltoText>
        )}
      </VeltoText>
      <VeltoImage name={TImage.closed} tintColor={EGeneralColors.white} />
    </TouchableOpacity>
  );
};

/** What narrows a list; a press takes one away. */
export const FilterChips = memo(function FilterChips({ chips, onRemove }: FilterChipsProps) {
  const [isExpanded, setIsExpanded] = useState(false);
  // Five chips give 2, and the button offers those two. Three or fewer give zero or less, so no
  // button appears.
  const hidden = chips.length - SHOWN;
  // This comes after `useState` to keep the order of hooks. The component stays mounted while it
  // draws nothing, so an unfolded row is still unfolded when chips return.
  if (chips.length === 0) return null;
  return (
    <View style={styles.row}>
      {chips.slice(0, isExpanded ? undefined : SHOWN).map((chip) => (
        <Chip key={`${chip.type}-${chip.id}`} chip={chip} onRemove={() => onRemove(chip)} />
      ))}
      {hidden > 0 && (
        <TouchableOpacity
          accessibilityRole="button"
          aria-expanded={isExpanded}
          {...touchArea(6)}
          onPress={() => setIsExpanded(!isExpanded)}
          style={[styles.chip, styles.more]}
        >
          <VeltoText style={styles.text}>{isExpanded ? filterHide : filterShow(hidden)}</VeltoText>
        </TouchableOpacity>
      )}
    </View>
  );
});

/**
 * `narrow` and `more` stand after `chip` in the style arrays, so their width and colour win.
 * `flexShrink` makes a long text give way to the cross beside it.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    paddingTop: 4,
    paddingHorizontal: StylesHelper.screenSide,
    paddingBottom: 8,
  },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: '100%',
    height: 32,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: ETextColors.hint,
  },
  narrow: { maxWidth: Device.isSE ? 136 : 150 },
  more: { backgroundColor: EGeneralColors.primary },
  text: {
    flexShrink: 1,
    fontSize: 13,
    lineHeight: 18,
    fontWeight: EFontWeight.medium,
    color: EGeneralColors.white,
  },
  unspoken: { textDecorationLine: 'line-through' },
});
