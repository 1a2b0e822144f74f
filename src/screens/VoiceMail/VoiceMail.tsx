/*
 * Asks for one address and hands it to the opener through `params.onSubmit`, then goes back.
 * Typing passes through `edit`, which trims the text and keeps a shown error up to date. `save`
 * decides: it ignores an empty address, refuses a changed one that fails the check, and lets the
 * untouched default through.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { IButtonType, Page, VeltoButton, VeltoTextInput } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { focusRefused } from '@/platform/typing/refusedField';
import texts from '@/texts/catalogue';
import { emailCheck } from '@/texts/format';

const { email, saveChanges, wrongFormat, wrongFormatEmail } = texts.global;
const MAX_LENGTH = 64;

/** Asks for the address that gets a scheme's voice messages or faxes. */
export function VoiceMail({ navigation, route: { params } }: ScreenProps<'VoiceMail'>) {
  const [address, setAddress] = useState(params.defaultValue ?? '');
  const [errorText, setErrorText] = useState('');

  // While no error is shown, typing raises none. After a refused save the message becomes
  // `wrongFormat` and stays until the address passes; then it is gone until the next refusal.
  const edit = (typed: string) => {
    const next = typed.trim();
    setErrorText(errorText && emailCheck(next) ? wrongFormat : '');
    setAddress(next);
  };
  // The keyboard's submit key comes here too, past the disabled button, so the empty address has
  // to be stopped here as well.
  const save = () => {
    if (!address) return;
    // The web cabinet also stores what this check doesn't know, such as two addresses.
    if (address !== params.defaultValue && emailCheck(address)) {
      setErrorText(wrongFormatEmail);
      return focusRefused();
    }
    params.onSubmit(address);
    navigation.goBack();
  };

  return (
    <Page title={params.title} contentStyle={styles.content}>
      <VeltoTextInput
        newStyle
        title={email}
        leftIcon={params.inputIcon}
        value={address}
        onChangeText={edit}
        onSubmitEditing={save}
        maxLength={MAX_LENGTH}
        keyboardType="email-address"
        autoComplete="email"
        autoFocus
        showError={Boolean(errorText)}
        errorText={errorText}
      />
      <VeltoButton
        type={IButtonType.main}
        title={saveChanges}
        disabled={!address}
        onPress={save}
        style={styles.button}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { gap: 0 },
  button: { marginTop: 24 },
});
