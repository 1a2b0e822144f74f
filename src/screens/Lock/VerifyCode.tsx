import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useHandler } from '@/components/hooks';
import { biometrics } from '@/platform/device/biometrics';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { BiometricService } from '@/services/BiometricService';
import { UNREADABLE } from '@/services/LocalStore';
import { authAC } from '@/store/actionCreatorIndex';
import texts from '@/texts/catalogue';
import { CodePage } from './CodePage';
import { ESymbols } from './ESymbols';
import { type CodeAnswers, useCodeEntry } from './useCodeEntry';

interface VerifyCodeProps {
  title: string;
  instruction: string;
  hidesBackButton?: boolean;
  /** The phone's sensor can't stand in for the code. */
  onlyCode?: boolean;
  onAccepted: () => void;
}

/** Asks for the PIN code that is set. The last wrong one logs off. */
export function VerifyCode({ title, instruction, hidesBackButton, onlyCode, onAccepted }: VerifyCodeProps) {
  const dispatch = useDispatch();
  const [isTouchEnabled, setIsTouchEnabled] = useState(false);

  const open = async (code: string | null, accept: CodeAnswers['accept']) => {
    // Keeping it again gives all tries back. An unreadable code must not take the lock away.
    if (code) await BiometricService.setAuthCode(code);
    await AnalyticsService.reportEvent(TEvent.Login_Short_Code, { success: true });
    accept(onAccepted);
  };

  const entry = useCodeEntry(async (typed, { accept, refuse }) => {
    const { code } = await BiometricService.getBiometricData();
    if (typed === code || (await BiometricService.isSwitchedOff())) {
      open(code, accept);
    } else if (code === UNREADABLE) {
      refuse(texts.global.errorMessage);
    } else if (await BiometricService.retry()) {
      const { biometricRetryCount } = await BiometricService.getBiometricData();
      refuse(texts.extensionAuth.error.notCodeVerify(biometricRetryCount));
    } else {
      // The log-off takes as long as the servers do, and the right code must open nothing meanwhile.
      refuse('', true);
      dispatch(authAC.logoffStart());
    }
  });

  const askSensor = async () => {
    try {
      if (!(await biometrics.authenticate(texts.extensionAuth.auth.fingerprint))) return;
      const { code } = await BiometricService.getBiometricData();
      await open(code, entry.accept);
    } catch (error) {
      BiometricService.catchError(error);
    }
  };

  const start = useHandler(async () => {
    const { biometric } = await BiometricService.getBiometricData();
    if (!biometric || onlyCode) return;
    setIsTouchEnabled(true);
    askSensor();
  });

  useEffect(() => {
    start();
  }, [start]);

  const sensor = BiometricService.biometryType === 'FaceID' ? ESymbols.faceId : ESymbols.fingerprint;

  return (
    <CodePage
      title={title}
      hidesBackButton={hidesBackButton}
      instruction={instruction}
      entry={entry}
      sensor={isTouchEnabled ? sensor : undefined}
      onSensorPress={askSensor}
    />
  );
}
