/*
 * Puts a `SearchField` in a bar, with an optional button after it, and passes each change to the
 * screen at once. The field owns its text, while `typed` remembers the last one it reported. That
 * memory is compared with the screen's previous value to decide if an empty `searchValue` may
 * clear the field.
 */
import { type ReactNode, useRef } from 'react';
import { type KeyboardTypeOptions, StyleSheet, View } from 'react-native';
import type { EStackNames } from '@/navigation/NavigationService';
import { useChange } from '../hooks';
import { EGeneralColors, StylesHelper } from '../theme';
import { SearchField, type SearchFieldHandle } from './SearchField';

export interface VeltoSearchPanelProps {
  searchValue?: string;
  /** Every change, at once; the screen waits and filters by itself. */
  handleSearchChange: (text: string) => void;
  handleSearchInputClear: () => void;
  placeholder?: string;
  stackName?: EStackNames;
  keyboardType?: KeyboardTypeOptions;
  /** 44 square, to the right of the field. */
  button?: ReactNode;
}

export function VeltoSearchPanel(props: VeltoSearchPanelProps) {
  const {
    searchValue = '',
    handleSearchChange,
    handleSearchInputClear,
    placeholder,
    stackName,
    button,
  } = props;
  const field = useRef<SearchFieldHandle>(null);
  const typed = useRef(searchValue);

  // A screen that ends its search empties the field; one whose value lags behind the typing must not.
  useChange(searchValue, (previous) => {
    // With 'ан' typed, a value going from 'а' to empty is ignored, and one going from 'ан' to
    // empty clears the field.
    if (searchValue !== '' || typed.current !== previous) return;
    typed.current = '';
    field.current?.clear();
  });

  return (
    <View style={[styles.panel, Boolean(button) && styles.withButton]}>
      <SearchField
        ref={field}
        defaultValue={searchValue}
        placeholder={placeholder}
        stackName={stackName}
        keyboardType={props.keyboardType}
        height={36}
        onChangeText={(text) => {
          // Recorded before the screen hears of it, so a value set in answer is compared with the
          // newest text.
          typed.current = text;
          handleSearchChange(text);
        }}
        onClear={() => {
          // When the screen then empties its value, `typed` no longer equals the previous one, and
          // the field isn't cleared a second time.
          typed.current = '';
          handleSearchInputClear();
        }}
      />
      {button}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingHorizontal: StylesHelper.screenSide,
    backgroundColor: EGeneralColors.primaryWATSBackground,
  },
  withButton: { columnGap: 4, paddingRight: 6 },
});
