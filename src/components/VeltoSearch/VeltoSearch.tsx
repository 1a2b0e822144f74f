import { type Ref, useImperativeHandle, useRef } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { EStackNames } from '@/navigation/NavigationService';
import texts from '@/texts/catalogue';
import { toSearchPattern } from '@/texts/format';
import { useHandler } from '../hooks';
import { NoResults } from '../NoResults';
import { drawMarks, FiltrationService, useTyping } from '../search';
import { EGeneralColors, ETextColors, EViewColors, StylesHelper } from '../theme';
import { SearchField, type SearchFieldHandle } from './SearchField';

const KEY_DELAY = 100;
const LOADING_TIME = 800;

export interface VeltoSearchProps<T extends string | object> {
  ref?: Ref<Pick<SearchFieldHandle, 'focus'>>;
  notFilteredList?: readonly T[];
  /** The searched texts of each record; without any the list is one of texts. */
  fields?: readonly string[];
  /** Searches the records' own lists instead. */
  insideFields?: { arrayName: string; keys: readonly string[] };
  /** Receives the records that match, with every match marked, or the whole list. */
  getFilteredList?: (list: readonly T[]) => void;
  /** For a screen that looks through its list by itself. */
  getSearch?: (text: string) => void;
  /** True while an answer is awaited. */
  getLoading?: (isLoading: boolean) => void;
  placeholder?: string;
}

/** The records that match what a user has typed, every match marked; the whole list for an empty text. */
export const findInList = <T extends string | object>(
  list: readonly T[],
  text: string | undefined,
  fields?: readonly string[],
  insideFields?: VeltoSearchProps<T>['insideFields'],
  /** Also keeps a record with its whole list when only its own texts match. */
  searchInFields?: boolean,
): readonly T[] => {
  if (!text) return list;
  const service = new FiltrationService<T>(list, fields, insideFields, searchInFields);
  return service.filtrationChange(toSearchPattern(text));
};

/** Looks through the list that the screen holds, once the typing pauses. */
function SearchBar<T extends string | object>(props: VeltoSearchProps<T>) {
  const { ref, placeholder = texts.history.employeesPlaceholder } = props;
  const field = useRef<SearchFieldHandle>(null);
  const loadingTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus() }));

  const type = useTyping((text) => {
    const { notFilteredList, fields, insideFields, getFilteredList, getSearch } = props;
    getSearch?.(text);
    if (notFilteredList) getFilteredList?.(findInList(notFilteredList, text, fields, insideFields));
  });

  const endLoading = useHandler(() => props.getLoading?.(false));
  const handleSearchChange = (text: string) => {
    props.getLoading?.(true);
    clearTimeout(loadingTimer.current);
    // Runs also when the bar has gone meanwhile: the screen's loader must not stay.
    loadingTimer.current = setTimeout(endLoading, LOADING_TIME);
    setTimeout(() => type(text), KEY_DELAY);
  };

  return (
    <View style={styles.bar}>
      <SearchField
        ref={field}
        placeholder={placeholder}
        stackName={EStackNames.EmployeesStack}
        height={48}
        onChangeText={handleSearchChange}
        onClear={() => handleSearchChange('')}
        inputStyle={styles.input}
      />
    </View>
  );
}

/** A text with its search marks as colour. */
const renderFilteredText = (text: string, style?: StyleProp<TextStyle>) => drawMarks(text, style);

/** What stands in place of an empty list: `isPlain` while nothing is searched for. */
const renderEmptySearch = (text?: string, isPlain?: boolean) => (
  <View style={styles.empty}>
    {isPlain ? (
      <Text style={styles.plain}>{text || texts.veltoSearch.searchEmpty}</Text>
    ) : (
      <NoResults text={texts.global.noSearchResults(text ?? '')} />
    )}
  </View>
);

export const VeltoSearch = Object.assign(SearchBar, { renderFilteredText, renderEmptySearch });

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    paddingHorizontal: StylesHelper.screenSide,
    paddingBottom: 16,
    backgroundColor: EGeneralColors.primaryWATSBackground,
  },
  input: { color: EViewColors.searchBarIcon },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  plain: { fontSize: 13, lineHeight: 18, textAlign: 'center', color: ETextColors.hint },
});
