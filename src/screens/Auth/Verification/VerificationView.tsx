/*
 * Draws the form for a four-digit SMS code: the field, the number the code went to, the offer of
 * another code and a submit button that can count down a wait. The typed code and the refusal to
 * show come from useCode, while the wait and the request states come in as props. The keyboard and
 * the button share one submit function, so a single condition governs both.
 */
import { StyleSheet, View } from 'react-native';
import { IButtonType, WaitButton } from '@/components';
import { EFontWeight, ETextAlign, ETextColor } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import texts from '@/texts/catalogue';
import { getPhoneNumberFormatted } from '@/texts/format';
import { CodeField } from '../shared/CodeField';
import { codeStyles } from '../shared/codeStyles';
import { ResendCode } from '../shared/ResendCode';
import { useCode } from '../shared/useCode';

const CODE_LENGTH = 4;

interface VerificationViewProps {
  phone: string;
  errorText?: string;
  /** Seconds between two codes. */
  delay: number;
  /** Seconds for which no code is taken. */
  wait: number;
  /**
   * Unlike isBusy, this also shows the button as loading and disables the resend.
   */
  isChecking: boolean;
  isBusy: boolean;
  onEdit: () => void;
  onSubmit: (code: string) => void;
  onResend: () => void;
  onWaitEnd: () => void;
}

export function VerificationView(props: VerificationViewProps) {
  const { phone, delay, wait, isChecking, isBusy, onResend, onWaitEnd } = props;
  const { code, refusal, edit, send } = useCode(props);
  // Four digits with a wait of 30 give false; once the parent has set the wait to 0, the same code
  // may be sent without retyping.
  const isAllowed = code.length === CODE_LENGTH && !wait && !isChecking && !isBusy;
  const submit = () => {
    // The submit key of the keyboard isn't disabled along with the button, so the condition is
    // checked here too.
    if (!isAllowed) return;
    send();
  };

  // During a wait the resend block is hidden by style and stays mounted, so ResendCode keeps its
  // own state and doesn't start its countdown afresh when it reappears.
  return (
    <View style={codeStyles.form}>
      <CodeField code={code} length={CODE_LENGTH} errorText={refusal} onChange={edit} onSubmit={submit} />
      {!refusal && (
        <VeltoText color={ETextColor.primary} textAlign={ETextAlign.center} style={styles.sentTo}>
          {texts.verification.yourNumber}
          <VeltoText weight={EFontWeight.bold}>{getPhoneNumberFormatted(phone)}</VeltoText>
        </VeltoText>
      )}
      <View style={[codeStyles.resend, wait > 0 && styles.hidden]}>
        <ResendCode delay={delay} disabled={isChecking} onResend={onResend} />
      </View>
      <WaitButton
        type={IButtonType.main}
        stretch={false}
        title={texts.global.in}
        wait={wait}
        getWaitTitle={texts.login.delay}
        onWaitEnd={onWaitEnd}
        disabled={!isAllowed}
        isLoading={isChecking}
        onPress={submit}
        style={codeStyles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  sentTo: { marginTop: 24, fontSize: 15, lineHeight: 22 },
  hidden: { display: 'none' },
});
