import type { AuthAnswer, AuthError } from '@/server/auth/AuthAnswer';

/** A refusal that the sign-in form explains in a window of its own. */
export interface AuthErrorModal {
  icon?: string;
  title: string;
  text: string;
  isLink: boolean;
}

export interface AuthSliceError extends AuthError {
  inModal?: AuthErrorModal;
}

/** What a request to the authentication server came to. */
export interface AuthOutcome {
  data?: AuthAnswer;
  error?: AuthSliceError;
}
