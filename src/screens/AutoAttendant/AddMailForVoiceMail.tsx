/*
 * Edits one email address, hands it to the onSubmit callback from the route params and goes back.
 * The address is checked when the field loses focus and on submitting, not while the user types. A
 * failed check disables the ready button until the next edit.
 */
import { useState } from 'react';
import { CardField, Page, SettingsGroup, ToastService } from '@/components';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { emailCheck } from '@/texts/format';

const { autoAttendant, global } = texts;
const TOAST_MS = 5000;

/** Asks who gets the voice messages of a rule. */
export function AddMailForVoiceMail({ navigation, route: { params } }: ScreenProps<'AddMailForVoiceMail'>) {
  const stored = params.defaultValue ?? '';
  const [email, setEmail] = useState(stored);
  const [isValid, setIsValid] = useState(true);

  const check = () => {
    // emailCheck gives a truthy result for a bad address, hence the negation. The stored address
    // passes without that check, but an empty one fails even if nothing was stored.
    const isRight = Boolean(email) && (email === stored || !emailCheck(email));
    // isValid still holds the outcome of the check before, so a wrong address that is checked on
    // blur and again on submit brings one toast, not two.
    if (isValid && !isRight) {
      ToastService.getInstance().showError(autoAttendant.voiceMail.wrongEmail, TOAST_MS);
    }
    setIsValid(isRight);
    return isRight;
  };
  const submit = () => {
    if (!check()) return;
    params.onSubmit(email);
    navigation.goBack();
  };

  return (
    <Page title={params.title} rightNavBarItem={{ title: global.ready, disabled: !isValid, onPress: submit }}>
      <SettingsGroup>
        <CardField
          autoFocus
          title={autoAttendant.email}
          placeholder={autoAttendant.voiceMail.placeholder}
          value={email}
          onChangeText={(text) => {
            setEmail(text);
            setIsValid(true);
          }}
          // Who only looks and leaves has made no mistake.
          onBlur={() => email !== stored && check()}
          onSubmitEditing={submit}
          keyboardType="email-address"
          isWrong={!isValid && email !== ''}
        />
      </SettingsGroup>
    </Page>
  );
}
