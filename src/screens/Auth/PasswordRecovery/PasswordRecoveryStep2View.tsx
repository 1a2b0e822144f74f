/*
 * Shows where the code went, takes it and offers another one. The typed code and the refusal on
 * display come from useCode, which is given all the props; this component adds the rule on when a
 * code may be sent. The field and the button share submit, while a resend goes straight to the
 * parent.
 */
import { StyleSheet, View } from 'react-native';
import { IButtonType, WaitButton } from '@/components';
import { EFontWeight } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';
import { CodeField } from '../shared/CodeField';
import { ResendCode } from '../shared/ResendCode';
import { useCode } from '../shared/useCode';
import { RecoveryPage } from './RecoveryPage';

const { title, description, footerTimer, resendButton } = texts.passwordRecoveryCode;
const { recoveryButton, delay: getWaitTitle } = texts.passwordRecovery;

/**
 * Exactly this many characters can be sent, though the field is given a length of 6: '1234'
 * enables the button, '12345' stays in view and disables it.
 */
const CODE_LENGTH = 4;
/** Room for a typing error that the user can see. */
const MAX_LENGTH = 6;

interface PasswordRecoveryStep2ViewProps {
  email: string;
  errorText?: string;
  /** Seconds between two codes. */
  delay: number;
  /** Seconds for which no code is taken. */
  wait: number;
  isLoading: boolean;
  onEdit: () => void;
  onWaitEnd: () => void;
  onSubmit: (code: string) => void;
  onResend: () => void;
}

export function PasswordRecoveryStep2View(props: PasswordRecoveryStep2ViewProps) {
  // The error text, onEdit and onSubmit are left out here because they reach useCode inside props.
  const { email, delay, wait, isLoading, onWaitEnd, onResend } = props;
  const { code, refusal, edit, send } = useCode(props);
  const isValid = code.length === CODE_LENGTH && !wait && !isLoading;
  // The field can call this while the button is disabled, so the length, the wait and a running
  // request are checked here too.
  const submit = () => {
    if (!isValid) return;
    send();
  };

  return (
    <RecoveryPage
      title={title}
      description={
        <>
          {description.part1}
          <VeltoText weight={EFontWeight.bold}>{email}</VeltoText>
          {description.part2}
        </>
      }
    >
      <CodeField
        title={texts.global.code}
        code={code}
        length={MAX_LENGTH}
        errorText={refusal}
        onChange={edit}
        onSubmit={submit}
      />
      <WaitButton
        type={IButtonType.main}
        title={recoveryButton}
        wait={wait}
        getWaitTitle={getWaitTitle}
        onWaitEnd={onWaitEnd}
        disabled={!isValid}
        isLoading={isLoading}
        onPress={submit}
        style={styles.button}
      />
      <View style={styles.footer}>
        <ResendCode
          delay={delay}
          title={resendButton}
          getWaitText={(time) => footerTimer + time}
          disabled={isLoading}
          onResend={onResend}
        />
      </View>
    </RecoveryPage>
  );
}

const styles = StyleSheet.create({ button: { marginTop: 24 }, footer: { marginTop: 24 } });
