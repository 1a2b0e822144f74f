/*
 * Shows options with check boxes, a search field and a row that ticks or clears them all. The
 * ticks belong to the caller: a press works out a new array for onChange, and the boxes follow
 * once it comes back as selected. Only the search text is kept here.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  findInList,
  type Selection,
  StillList,
  TouchableOpacity,
  useIsSelected,
  useSelection,
  VeltoSearchPanel,
} from '@/components';
import { useHandler } from '@/components/hooks';
import { drawMarks, useTyping } from '@/components/search';
import { EGeneralColors, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { useWindowSize } from '@/platform/device/windowSize';
import { RequestState } from '@/server/loaders';
import type { PickerOption } from '@/store/filters/pickerSelectors';
import texts from '@/texts/catalogue';
import { CheckSquare } from '../CheckSquare';

const { selectAllText } = texts.dashboard.businessAnalytics.businessAnalyticsMain;
/**
 * Used both as the height of a row and as the rowHeight told to the list, so that the two can't
 * drift apart.
 */
const ROW = 44;

interface OptionItem {
  value: string;
  title: string;
  /**
   * The same id as value, under the name by which the search asks for it.
   */
  number: string;
}

interface OptionProps {
  item: OptionItem;
  selection: Selection;
  onPress: (value: string) => void;
}

/**
 * Gets the whole selection but asks only about its own value, so the array of ticks needn't be a
 * prop of the rows.
 */
const Option = ({ item: { value, title }, selection, onPress }: OptionProps) => (
  <CheckRow isChecked={useIsSelected(selection, value)} onPress={() => onPress(value)}>
    {drawMarks(title)}
  </CheckRow>
);

interface CheckRowProps {
  isChecked: boolean;
  onPress: () => void;
  children: ReactNode;
}

const CheckRow = ({ isChecked, onPress, children }: CheckRowProps) => (
  <TouchableOpacity
    accessibilityRole="checkbox"
    accessibilityState={{ checked: isChecked }}
    aria-checked={isChecked}
    onPress={onPress}
    style={styles.row}
  >
    <CheckSquare checked={isChecked} color={isChecked ? EGeneralColors.primary : EViewColors.border} />
    <VeltoText numberOfLines={1} style={styles.text}>
      {children}
    </VeltoText>
  </TouchableOpacity>
);

interface ListFilterProps {
  options: readonly PickerOption[];
  isOfNumbers: boolean;
  /**
   * Not in the order of the options: a new tick goes to the end.
   */
  selected: readonly string[];
  onChange: (selected: string[]) => void;
  /** Where the list opens. */
  startAt: number;
}

/** Numbers or groups to tick, one by one or all at once. */
export function ListFilter({ options, isOfNumbers, selected, onChange, startAt }: ListFilterProps) {
  // The height follows the window, not the number of rows: a window of 800 gives 600. A search
  // with few hits therefore doesn't make the sheet jump.
  const { height } = useWindowSize();
  const [searchValue, setSearchValue] = useState('');
  // Typing and clearing both go through this handler; clearing passes an empty text.
  const handleSearchInputChange = useTyping(setSearchValue);
  const selection = useSelection(selected);
  // A missing or blank title falls back to the number: a title of two spaces is trimmed to
  // nothing, so id 17 is shown as 17. Ticking leaves options alone, so neither this list nor the
  // search below runs again for it.
  const items = useMemo(
    () =>
      options.map(({ number, number_title }) => ({
        value: number,
        title: number_title?.trim() || number,
        number,
      })),
    [options],
  );
  const found = useMemo(
    // A group's number is only its id.
    () => findInList(items, searchValue, isOfNumbers ? ['title', 'number'] : ['title']),
    [items, searchValue, isOfNumbers],
  );
  // Compares only lengths, which relies on selected having no duplicates and no ids from outside
  // the options. The row that uses it is hidden during a search, because it ticks all options and
  // not just those found.
  const hasAll = selected.length === options.length;

  // With a and b ticked, a press on b leaves a, and a press on c gives a, b, c. It starts from
  // selected and not from found, so ticks that the search hides are kept.
  const listItemClick = useHandler((value: string) =>
    onChange(selection.has(value) ? selected.filter((other) => other !== value) : [...selected, value]),
  );
  // Stays one object until the selection or the handler changes; a fresh one on each render would
  // give the rows new props each time.
  const rowProps = useMemo(() => ({ selection, onPress: listItemClick }), [selection, listItemClick]);

  return (
    <View style={{ flexShrink: 1, height: height * 0.75 }}>
      <VeltoSearchPanel
        searchValue={searchValue}
        placeholder={texts.employees.searchPlaceholder}
        handleSearchChange={handleSearchInputChange}
        handleSearchInputClear={() => handleSearchInputChange('')}
      />
      {!searchValue && (
        <View style={styles.all}>
          <CheckRow
            isChecked={hasAll}
            onPress={() => onChange(hasAll ? [] : options.map(({ number }) => number))}
          >
            {selectAllText}
          </CheckRow>
        </View>
      )}
      <StillList
        items={found}
        getKey={getKey}
        Row={Option}
        rowProps={rowProps}
        rowHeight={ROW}
        lineStart={52}
        startAt={startAt}
        state={RequestState.success}
        onRetry={doNothing}
        emptyText={searchValue ? texts.global.noSearchResults(searchValue) : undefined}
      />
    </View>
  );
}

const getKey = ({ value }: OptionItem) => value;
/**
 * The options are handed in ready and the list is told success, so there is nothing to ask for
 * again.
 */
const doNothing = () => undefined;

const styles = StyleSheet.create({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: ROW,
    paddingHorizontal: 16,
  },
  text: { ...textStyles.row, flexShrink: 1 },
  all: { flexDirection: 'row', borderBottomWidth: 1, borderColor: EViewColors.lightBorder },
});
