/*
 * Keeps the typed account and e-mail, checks them and hands a complete pair to askForCode.
 * Progress, refusal and wait come from the parent as props, so the form's own state is only the
 * two texts and the mark for a malformed address. Both fields change through edit, which withdraws
 * the errors shown, and both the button and the e-mail field's keyboard key end in submit.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  EAlert,
  IButtonType,
  type InputRef,
  VeltoAlertManager,
  VeltoTextInput,
  WaitButton,
} from '@/components';
import { TImage } from '@/components/images';
import texts from '@/texts/catalogue';
import { emailCheck } from '@/texts/format';
import { ErrorText } from '../shared/ErrorText';
import { SideLink } from '../shared/SideLink';
import { ForgotEmail } from './ForgotEmail';
import { RecoveryPage } from './RecoveryPage';

const { title, description, forgotEmail, recoveryButton, delay } = texts.passwordRecovery;

const explainEmail = () =>
  VeltoAlertManager.addAlert({ id: EAlert.prompt, title: forgotEmail, content: <ForgotEmail /> });

interface PasswordRecoveryStep1ViewProps {
  errorText?: string;
  wait: number;
  isLoading: boolean;
  onEdit: () => void;
  onWaitEnd: () => void;
  onSubmit: () => void;
  askForCode: (account: string, email: string) => void;
}

export function PasswordRecoveryStep1View(props: PasswordRecoveryStep1ViewProps) {
  const { errorText, wait, isLoading, onEdit, onWaitEnd, onSubmit, askForCode } = props;
  const [account, setAccount] = useState('');
  const [email, setEmail] = useState('');
  const [isEmailWrong, setIsEmailWrong] = useState(false);
  const emailInput = useRef<InputRef>(null);
  // A wait counts as off only at 0: with 30 left the form can't be sent even when both texts are
  // filled in.
  const isValid = Boolean(account && email) && !wait && !isLoading;

  // Makes a change handler for one field. Trimming at each change keeps blanks from counting as
  // input: a field with only spaces holds '' and isValid stays false.
  const edit = (setValue: (text: string) => void) => (text: string) => {
    onEdit();
    setIsEmailWrong(false);
    setValue(text.trim());
  };

  // The parent is told of the attempt before the guard, so it also hears of one made with a field
  // empty. The guard is needed because the keyboard key gets here even while the button is
  // disabled.
  const submit = () => {
    onSubmit();
    if (!isValid) return;
    // A truthy result means the address is wrong; then nothing is requested and the error stays
    // until the next edit.
    if (emailCheck(email)) setIsEmailWrong(true);
    else askForCode(account, email);
  };

  return (
    <RecoveryPage title={title} description={description}>
      <VeltoTextInput
        newStyle
        title={texts.global.login}
        leftIcon={TImage.user}
        value={account}
        onChangeText={edit(setAccount)}
        onSubmitEditing={() => emailInput.current?.focus()}
        submitBehavior="submit"
        autoComplete="username"
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="next"
        showError={Boolean(errorText)}
      />
      <View style={styles.next}>
        <VeltoTextInput
          ref={emailInput}
          newStyle
          title={texts.global.email}
          leftIcon={TImage.mail}
          value={email}
          onChangeText={edit(setEmail)}
          onSubmitEditing={submit}
          keyboardType="email-address"
          autoComplete="email"
          returnKeyType="next"
          showError={isEmailWrong || Boolean(errorText)}
        />
      </View>
      <ErrorText>{isEmailWrong ? texts.passwordRecoveryNewPassword.errors.email : errorText}</ErrorText>
      <SideLink onPress={explainEmail}>{forgotEmail}</SideLink>
      <WaitButton
        type={IButtonType.main}
        title={recoveryButton}
        wait={wait}
        getWaitTitle={delay}
        onWaitEnd={onWaitEnd}
        disabled={!isValid}
        isLoading={isLoading}
        onPress={submit}
      />
    </RecoveryPage>
  );
}

const styles = StyleSheet.create({ next: { marginTop: 8 } });
