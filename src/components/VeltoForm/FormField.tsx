/*
 * Draws one text record of a form: an optional checkbox, the input and a hint. It keeps no state:
 * the value, the tick and the error come from the form as props, and what the user does goes back
 * through the shared handlers with the field or its id. Being memoised, it is spared a new draw as
 * long as the form passes the same records and the same `handlers` object. A record that opens
 * another screen reuses the input as something to press; one with a checkbox has no input until it
 * is ticked.
 */
import { memo, useCallback } from 'react';
import { type LayoutRectangle, Pressable, StyleSheet, type TextInput, View } from 'react-native';
import { SquareCheckbox } from '../SquareCheckbox';
import { ETextCategory, ETextColor, textStyles } from '../theme';
import { VeltoText } from '../VeltoText';
import { VeltoTextInput } from '../VeltoTextInput';
import { EInputAdditionalType, type FormValue, type VeltoFormField } from './types';

/** What a field tells the form. The functions never change, so that typing draws only its own field anew. */
export interface FieldHandlers {
  /**
   * Gets the text as typed; masking is left to the form.
   */
  change: (field: VeltoFormField, text: string) => void;
  choose: (field: VeltoFormField) => void;
  tick: (id: string) => void;
  focus: (field: VeltoFormField) => void;
  blur: (id: string) => void;
  pressReturn: (id: string) => void;
  /**
   * Gets null when the input goes, as when its box is unticked, so that the form can pass over it
   * when it looks for the next field.
   */
  setInput: (id: string, input: TextInput | null) => void;
  /**
   * The layout counts from the parent view, not from the screen.
   */
  place: (id: string, layout: LayoutRectangle) => void;
}

interface FormFieldProps {
  field: VeltoFormField;
  value: FormValue;
  isTicked: boolean;
  isWrong: boolean;
  isLast: boolean;
  /** The form's only field to type in has the caret from the start. */
  isOnly: boolean;
  isDisabled: boolean;
  handlers: FieldHandlers;
}

/** A text field with what belongs to it: the box that shows it, and the hint below. */
export const FormField = memo(function FormField(props: FormFieldProps) {
  const { field, value, isTicked, isWrong, isLast, isOnly, isDisabled, handlers } = props;
  // The underscored names are pulled out only to keep them from the input, which gets all of
  // `settings`. `value` and `onChangeText` stay in there, but the props set after the spread
  // decide about both.
  const {
    id,
    type,
    required: _required,
    minLength: _minLength,
    pattern: _pattern,
    validate: _validate,
    getPattern,
    offset: _offset,
    navigateTo: _navigateTo,
    text: _text,
    textInputRef,
    checkboxText,
    inputHint,
    ...settings
  } = field;
  const isOptional = type === EInputAdditionalType.optionalInputWithCheckbox;
  const isChosen = type === EInputAdditionalType.inputWithNavigation;
  // A choice is stored as a record and shown by its text: { id: 7, text: 'Оплата' } gives
  // 'Оплата'. Other fields store the string itself.
  const stored = isChosen ? (value as { text?: string } | undefined)?.text : (value as string | undefined);

  // When a ref function changes, React calls the old one with null and the new one with the input.
  // Without useCallback that would happen at each draw.
  const setInput = useCallback(
    (input: TextInput | null) => {
      handlers.setInput(id, input);
      if (typeof textInputRef === 'function') textInputRef(input);
      else if (textInputRef) textInputRef.current = input;
    },
    [handlers, id, textInputRef],
  );

  return (
    <View
      pointerEvents={isDisabled ? 'none' : 'auto'}
      onLayout={({ nativeEvent }) => handlers.place(id, nativeEvent.layout)}
      style={styles.block}
    >
      {isOptional && (
        <View style={styles.checkbox}>
          <SquareCheckbox
            checked={isTicked}
            onPress={() => handlers.tick(id)}
            disabled={isDisabled}
            touchableStyles={styles.box}
            accessibilityLabel={checkboxText}
          />
          <Pressable accessible={false} tabIndex={-1} onPress={() => handlers.tick(id)} style={styles.label}>
            <VeltoText category={ETextCategory.body} color={ETextColor.primary}>
              {checkboxText}
            </VeltoText>
          </Pressable>
        </View>
      )}
      {(!isOptional || isTicked) && (
        <VeltoTextInput
          autoFocus={isOnly && !isDisabled}
          returnKeyType={isLast ? 'done' : 'next'}
          // The form moves the focus: by itself the field would close the keyboard at every return key.
          blurOnSubmit={false}
          isTouchable={isChosen}
          editable={!isChosen}
          onTouchablePress={isChosen ? () => handlers.choose(field) : undefined}
          {...settings}
          // Pasted blanks and signs that the mask takes away don't count.
          maxLength={getPattern ? undefined : settings.maxLength}
          ref={setInput}
          value={settings.value ?? stored}
          onChangeText={(text) => handlers.change(field, text)}
          onBlur={() => handlers.blur(id)}
          onSubmitEditing={() => handlers.pressReturn(id)}
          onFocus={() => handlers.focus(field)}
          showError={isWrong}
          newStyle
          disabled={isDisabled}
        />
      )}
      {inputHint && <VeltoText style={styles.hint}>{inputHint}</VeltoText>}
    </View>
  );
});

const styles = StyleSheet.create({
  block: { width: '100%' },
  checkbox: { flexDirection: 'row', alignItems: 'center', marginTop: 16, marginBottom: 8, marginLeft: 8 },
  box: { marginRight: 8 },
  label: { flexShrink: 1 },
  hint: { ...textStyles.note, marginTop: 4, marginHorizontal: 8 },
});
