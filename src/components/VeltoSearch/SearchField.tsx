/*
 * Draws a search field with an icon, a text input and a reset button that shows only while there
 * is text. The input holds the text itself; the component keeps just whether there is some, and
 * hands a cleaned text to `onChangeText` at each change. A parent can focus or clear the field
 * through `ref`. Focus and blur are passed to `useTabBarRoom` as the sign that the keyboard is in
 * use.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  Keyboard,
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextStyle,
  View,
} from 'react-native';
import type { EStackNames } from '@/navigation/NavigationService';
import { touchArea } from '@/platform/presses/touchArea';
import { returnFocus } from '@/platform/typing/fieldButton';
import { fieldText } from '@/platform/typing/fieldText';
import texts from '@/texts/catalogue';
import { toOneLine } from '@/texts/format';
import { useTabBarRoom } from '../hooks';
import { CloseIcon, SearchIcon } from '../icons';
import { EGeneralColors, ETextColors, EViewColors } from '../theme';
import { TouchableOpacity } from '../touchables';

export interface SearchFieldHandle {
  /**
   * A parent's `clear` empties the field without calling `onClear`; that call belongs to the reset
   * button.
   */
  focus: () => void;
  clear: () => void;
}

interface SearchFieldProps {
  ref?: Ref<SearchFieldHandle>;
  defaultValue?: string;
  placeholder?: string;
  /**
   * Gets the text trimmed and with runs of blanks reduced to one, so it can differ from what the
   * field shows.
   */
  onChangeText: (text: string) => void;
  onClear: () => void;
  /** The stack whose tab bar makes room for the keyboard. */
  stackName?: EStackNames;
  keyboardType?: KeyboardTypeOptions;
  height: number;
  inputStyle?: StyleProp<TextStyle>;
}

/** The rounded field of every search. It owns its text, so that no late answer of a screen disturbs the typing. */
export function SearchField(props: SearchFieldProps) {
  const { ref, defaultValue = '', placeholder, onChangeText, onClear, stackName, height, inputStyle } = props;
  const input = useRef<TextInput>(null);
  // Phones take another default value for a new text.
  const [firstValue] = useState(defaultValue);
  // The text isn't in state, so this flag has to be updated by hand wherever the text changes: on
  // typing and in `clear`.
  const [hasText, setHasText] = useState(defaultValue !== '');
  const setHasKeyboard = useTabBarRoom(stackName);

  // A phone can hide its keyboard and leave the input focused, as with the back button of Android.
  // The blur makes `onBlur` run, and so `setHasKeyboard(false)`.
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () => input.current?.blur());
    return () => subscription.remove();
  }, []);

  const clear = () => {
    // Emptying an input through its ref can't be relied on to raise a change, hence the flag is
    // set as well.
    input.current?.clear();
    setHasText(false);
  };
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus(), clear }));

  return (
    <View style={[styles.box, { height }]}>
      <SearchIcon fill={EViewColors.searchBarIcon} style={styles.icon} />
      <TextInput
        ref={input}
        accessibilityLabel={placeholder}
        defaultValue={firstValue}
        placeholder={placeholder}
        placeholderTextColor={EGeneralColors.secondary}
        returnKeyType="search"
        keyboardType={props.keyboardType}
        autoCorrect={false}
        onChangeText={(text) => {
          // Judged by the raw text: after a single blank the caller gets an empty text, but the
          // button shows, as there is something to remove.
          setHasText(text !== '');
          // Phones put a blank behind a suggested word.
          onChangeText(toOneLine(text).trim().replace(/ +/g, ' '));
        }}
        onFocus={() => setHasKeyboard(true)}
        onBlur={() => setHasKeyboard(false)}
        style={fieldText([searchInputStyle, inputStyle])}
      />
      {hasText && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={texts.global.reset}
          {...touchArea(10)}
          onPress={() => {
            // The field is already empty when the caller hears of it, and the focus goes back to
            // the input that the press on the button took it from.
            clear();
            returnFocus(input.current);
            onClear();
          }}
        >
          <CloseIcon fill={EGeneralColors.secondary} />
        </TouchableOpacity>
      )}
    </View>
  );
}

/**
 * `SearchInput` falls back to this style too. In browsers `minWidth: 0` lets the input shrink
 * within its row, and the zero outline hides the focus ring.
 */
export const searchInputStyle: TextStyle = {
  flex: 1,
  minWidth: 0,
  height: '100%',
  padding: 0,
  fontSize: 15,
  color: ETextColors.dark,
  outlineStyle: 'solid',
  outlineWidth: 0,
};

const styles = StyleSheet.create({
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderRadius: 28,
    backgroundColor: EViewColors.searchBarBackground,
  },
  icon: { marginRight: 12 },
});
