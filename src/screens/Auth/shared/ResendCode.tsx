import { useState } from 'react';
import { CountdownText, IButtonType, VeltoButton } from '@/components';
import { EGeneralColors } from '@/components/theme';
import texts from '@/texts/catalogue';

interface ResendCodeProps {
  /** Seconds between two codes. */
  delay: number;
  title?: string;
  getWaitText?: (time: string) => string;
  /** The code sent before is being checked, or has let the user in: another one would undo that. */
  disabled: boolean;
  onResend: () => void;
}

/** Offers another code once the wait is over. */
export function ResendCode({
  delay,
  title = texts.verification.retry,
  getWaitText = texts.verification.waitCodeTime,
  disabled,
  onResend,
}: ResendCodeProps) {
  const [isWaiting, setIsWaiting] = useState(true);
  if (isWaiting) {
    return <CountdownText seconds={delay} getText={getWaitText} onEnd={() => setIsWaiting(false)} />;
  }
  return (
    <VeltoButton
      type={IButtonType.underline}
      stretch={false}
      backgroundColor={EGeneralColors.primaryWATSBackground}
      title={title}
      disabled={disabled}
      onPress={() => {
        setIsWaiting(true);
        onResend();
      }}
    />
  );
}
