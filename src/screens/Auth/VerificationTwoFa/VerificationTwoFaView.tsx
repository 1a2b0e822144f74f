/*
 * Draws the form for a second-factor code of five or six digits, with the offer of another code
 * and a submit button. The typed code lives in useCode, which also decides whether a refusal still
 * applies to it. A submit starts a local pause of two seconds that keeps the button disabled,
 * independent of the busy state that the parent passes in.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { IButtonType, VeltoButton } from '@/components';
import texts from '@/texts/catalogue';
import { CodeField } from '../shared/CodeField';
import { codeStyles } from '../shared/codeStyles';
import { ResendCode } from '../shared/ResendCode';
import { useCode } from '../shared/useCode';

const MIN_LENGTH = 5;
const MAX_LENGTH = 6;
/**
 * In seconds, as ResendCode expects, while the pause below is in milliseconds.
 */
const RESEND_DELAY = 60;
/** Keeps an impatient second press from spending another try. */
const PAUSE_AFTER_SUBMIT = 2000;

interface VerificationTwoFaViewProps {
  errorText?: string;
  isBusy: boolean;
  onEdit: () => void;
  onSubmit: (code: string) => void;
  onResend: () => void;
}

export function VerificationTwoFaView(props: VerificationTwoFaViewProps) {
  const { isBusy, onResend } = props;
  const { code, refusal, edit, send } = useCode(props);
  const [isPaused, setIsPaused] = useState(false);

  // Lifts the pause after 2000 ms; the cleanup cancels the timer if the view is unmounted earlier.
  useEffect(() => {
    if (!isPaused) return;
    const timer = setTimeout(() => setIsPaused(false), PAUSE_AFTER_SUBMIT);
    return () => clearTimeout(timer);
  }, [isPaused]);

  const submit = () => {
    if (isBusy) return;
    setIsPaused(true);
    send();
  };

  return (
    <View style={codeStyles.form}>
      <CodeField code={code} length={MAX_LENGTH} errorText={refusal} onChange={edit} onSubmit={submit} />
      <View style={codeStyles.resend}>
        <ResendCode delay={RESEND_DELAY} disabled={isBusy} onResend={onResend} />
      </View>
      <VeltoButton
        type={IButtonType.main}
        stretch={false}
        title={texts.global.in}
        disabled={code.length < MIN_LENGTH || isPaused || isBusy}
        onPress={submit}
        style={codeStyles.button}
      />
    </View>
  );
}
