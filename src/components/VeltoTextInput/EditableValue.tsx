import type { RefObject } from 'react';
import { Text, TextInput, View } from 'react-native';
import { addressKeyboard } from '@/platform/typing/addressKeyboard';
import { holdCaret } from '@/platform/typing/caret';
import { fieldText } from '@/platform/typing/fieldText';
import { clearMarks, dropHidden, toOneLine } from '@/texts/format';
import { useWholeNumber } from '../hooks';
import { EGeneralColors } from '../theme';
import { refusedProps } from './refusedProps';
import { styles } from './styles';
import type { VeltoTextInputProps } from './types';
import { useMobile } from './useMobile';
import { typeWholeNumber } from './wholeNumber';

/** A password that is shown for a while must neither be changed by the keyboard nor learned as a word. */
const PASSWORD_PROPS = { autoCorrect: false, spellCheck: false, autoCapitalize: 'none' } as const;
/** An address is no word. */
const ADDRESS_PROPS = { ...addressKeyboard, autoCorrect: false, autoCapitalize: 'none' } as const;

interface EditableValueProps extends VeltoTextInputProps {
  inputRef: RefObject<TextInput | null>;
  errorId: string;
  /** The field is only as wide as its value, so that a suffix can follow. */
  isFitted: boolean;
}

export function EditableValue({ inputRef, errorId, isFitted, ...props }: EditableValueProps) {
  const { value, onChangeText, intOnly, maxLength, title, placeholder, disabled, showError, style } = props;
  const text = clearMarks(value) ?? '';
  const mobile = useMobile(inputRef, text, props);
  const isAddress = props.keyboardType === 'email-address';
  /** Of several lines, or a password: any blank may stand there. */
  const isFree = props.multiline || props.secureTextEntry !== undefined;
  const changeNumber = useWholeNumber(text, (typed) =>
    onChangeText?.(typeWholeNumber(text, typed, maxLength)),
  );
  return (
    <View style={isFitted ? styles.fitted : styles.filling}>
      {/* A text field has no width of its own: this unseen copy lends it the value's. */}
      {isFitted && (
        <Text
          aria-hidden
          numberOfLines={1}
          style={fieldText([styles.input, styles.readOnly, styles.unseen, style])}
        >
          {text || placeholder}
        </Text>
      )}
      <TextInput
        accessibilityLabel={title ?? placeholder}
        {...(showError && refusedProps)}
        aria-describedby={showError && props.errorText ? errorId : undefined}
        selectionColor={EGeneralColors.secondary}
        {...(props.secureTextEntry !== undefined && PASSWORD_PROPS)}
        {...(isAddress && ADDRESS_PROPS)}
        {...props}
        {...mobile.handlers}
        ref={inputRef}
        value={text}
        defaultValue={undefined}
        maxLength={intOnly ? undefined : maxLength}
        onChangeText={(received) => {
          holdCaret(received);
          const typed = isFree ? dropHidden(received) : toOneLine(received);
          mobile.notice(typed);
          if (intOnly) changeNumber(typed);
          // Phones put a blank behind a suggested address; browsers drop it by themselves.
          else onChangeText?.(isAddress ? typed.trim() : typed);
        }}
        editable={!disabled}
        tabIndex={disabled ? -1 : undefined}
        placeholderTextColor={EGeneralColors.secondary}
        style={fieldText([
          styles.input,
          styles.editable,
          props.multiline && styles.multiline,
          isFitted && styles.overlay,
          style,
        ])}
      />
    </View>
  );
}
