/*
 * Takes a new password twice and passes it to onSubmit once getPasswordError finds nothing wrong.
 * Two sources of error meet here: ownError from the checks in this form, and errorText from the
 * parent, shown when there is no own one. Typing in the password field clears both, while typing
 * in the repetition clears only a complaint about excess length.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { IButtonType, type InputRef, VeltoButton, VeltoTextInput } from '@/components';
import { useChange } from '@/components/hooks';
import { TImage } from '@/components/images';
import texts from '@/texts/catalogue';
import { ErrorText } from '../shared/ErrorText';
import { getPasswordError, MAX_LENGTH } from './getPasswordError';
import { RecoveryPage } from './RecoveryPage';

const { title, description, errors } = texts.passwordRecoveryNewPassword;

/**
 * Shared by both fields. The const assertion keeps values such as 'none' as literal types, which
 * would otherwise widen to string.
 */
const fieldProps = {
  newStyle: true,
  leftIcon: TImage.ic_empty_lock,
  secureTextEntry: true,
  autoComplete: 'new-password',
  autoCapitalize: 'none',
  returnKeyType: 'next',
} as const;

interface PasswordRecoveryStep3ViewProps {
  errorText?: string;
  isLoading: boolean;
  onEdit: () => void;
  onSubmit: (password: string) => void;
}

export function PasswordRecoveryStep3View({
  errorText,
  isLoading,
  onEdit,
  onSubmit,
}: PasswordRecoveryStep3ViewProps) {
  const [password, setPassword] = useState('');
  const [repetition, setRepetition] = useState('');
  const [ownError, setOwnError] = useState<string>();
  const passwordInput = useRef<InputRef>(null);
  const repetitionInput = useRef<InputRef>(null);
  const isValid = Boolean(password && repetition) && !isLoading;
  const error = ownError ?? errorText;

  // Runs when the parent's error changes. A withdrawn error is undefined and leaves the focus
  // where it is.
  useChange(errorText, () => {
    if (errorText) passwordInput.current?.focus();
  });

  const edit = (setValue: (text: string) => void) => (text: string) => {
    // Cut to fit, a pasted password would be saved as one that the user doesn't know.
    const isTooLong = text.length > MAX_LENGTH;
    // The former text stays: pasting 25 characters over 8 typed ones keeps those 8 and shows the
    // error.
    if (isTooLong) setOwnError(errors.passwordLengthMax);
    else {
      // Other errors are kept here, since this also runs for the repetition.
      if (ownError === errors.passwordLengthMax) setOwnError(undefined);
      setValue(text);
    }
  };

  /** What is wrong with the password stays told while only its repetition changes. */
  const editPassword = (text: string) => {
    onEdit();
    // Clearing has to come before the edit: in the other order it would wipe the length error that
    // the edit may just have set.
    setOwnError(undefined);
    edit(setPassword)(text);
  };

  const submit = () => {
    if (!isValid) return;
    const found = getPasswordError(password, repetition);
    // Set even when nothing was found, so an earlier error is gone before the password is sent.
    // Two equal entries of 9 characters give the minimum-length error, and nothing is sent.
    setOwnError(found);
    if (found) passwordInput.current?.focus();
    else onSubmit(password);
  };

  return (
    <RecoveryPage title={title} description={description}>
      <VeltoTextInput
        {...fieldProps}
        ref={passwordInput}
        title={texts.global.password}
        value={password}
        onChangeText={editPassword}
        onSubmitEditing={() => repetitionInput.current?.focus()}
        submitBehavior="submit"
        showError={Boolean(error)}
      />
      <View style={styles.next}>
        <VeltoTextInput
          {...fieldProps}
          ref={repetitionInput}
          title={texts.global.rePassword}
          value={repetition}
          onChangeText={edit(setRepetition)}
          onSubmitEditing={submit}
          showError={Boolean(error)}
        />
      </View>
      <ErrorText>{error}</ErrorText>
      <VeltoButton
        type={IButtonType.main}
        title={texts.global.save}
        disabled={!isValid}
        isLoading={isLoading}
        onPress={submit}
        style={styles.button}
      />
    </RecoveryPage>
  );
}

const styles = StyleSheet.create({ next: { marginTop: 8 }, button: { marginTop: 24 } });
