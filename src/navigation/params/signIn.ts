import type { UnknownAction } from 'redux';
import type { BiometricData } from '@/services/BiometricService';
import type { SmsVerification } from './SmsVerification';

/** Signing in, recovering a password and the lock. */
export interface SignInParams {
  /** Whoever opens the screen for SMS codes says what it does. */
  Verification: {
    phone: string;
    resendAction: UnknownAction;
    checkCode: (code: string) => UnknownAction;
    /** A hook of the caller. */
    useSmsVerification: () => SmsVerification;
  };
  VerificationTwoFa: {
    /** Repeats the sign-in, which makes the server send another code. */
    resend: () => void;
    checkCode: (code: string) => UnknownAction;
  };
  PasswordRecoveryStep2: { account: string; email: string };
  PasswordRecoveryStep3: { account: string };
  AuthVerifyDialog: {
    biometric: BiometricData;
    onSuccess?: () => void;
    onApplyCode?: () => void;
  };
  CreateShortCodeLogin: ShortCodeParams;
  CreateShortCodeDashboard: ShortCodeParams;
}

interface ShortCodeParams {
  /** Asks for a new code; otherwise for the one that is set. */
  createNewCode?: boolean;
  /** Part of a sign-in: there is no way back. */
  isLogin?: boolean;
  onlyCode?: boolean;
  pageTitle?: string;
  /** Called once the code is kept or right; without it the screen closes. */
  successFunc?: () => void;
  onSkip?: () => void;
}
