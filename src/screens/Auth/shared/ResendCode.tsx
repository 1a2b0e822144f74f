import { useState } from 'react';
import { CountdownText } from '@/components/Timer';
import { EGeneralColors } from '@/components/theme';
import { IButtonType, VeltoButton } from '@/components/VeltoButton';
import texts from '@/texts/catalogue';

interface ResendCodeProps {
  /** Seconds between two codes. */
  delay: number;
  title?: string;
  getWaitText?: (time: string) => string;
  onResend: () => void;
}

/** Offers another code once the wait is over. */
export function ResendCode({
  delay,
  title = texts.verification.retry,
  getWaitText = texts.verification.waitCodeTime,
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
      onPress={() => {
        setIsWaiting(true);
        onResend();
      }}
    />
  );
}
