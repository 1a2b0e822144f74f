import type { AuthAnswer, AuthError, AuthTokenData } from '@/server/auth/AuthAnswer';
import { RequestState } from '@/server/loaders';

/** A refusal that the sign-in form explains in a window of its own. */
export interface AuthErrorModal {
  icon?: string;
  title: string;
  text: string;
  isLink: boolean;
}

export interface LoginError extends AuthError {
  inModal?: AuthErrorModal;
}

/** What a request to the authentication server came to. */
export interface AuthOutcome {
  data?: AuthAnswer;
  error?: LoginError;
}

export enum AuthScreenState {
  initial = 'initial',
  authorising = 'authorising',
  authorised = 'authorised',
  error = 'error',
  checkingToken = 'checkingToken',
  checkTokenSuccess = 'checkTokenSuccess',
  checkTokenError = 'checkTokenError',
  updatingToken = 'updatingToken',
  updateTokenSuccess = 'updateTokenSuccess',
  updateTokenError = 'updateTokenError',
  logoffing = 'logoffing',
  logoffSuccess = 'logoffSuccess',
  logoffError = 'logoffError',
}

/** The states in which somebody is signed in. */
export enum SuccessAuthState {
  authorised = 'authorised',
  checkTokenSuccess = 'checkTokenSuccess',
  updateTokenSuccess = 'updateTokenSuccess',
}

/** One step of a sign-in or of a password recovery. */
export interface AuthStep {
  currentState: RequestState;
  data?: AuthAnswer;
  error: AuthError;
}

export interface AuthState {
  currentState: AuthScreenState;
  /** The sign-in itself: its tokens and whose they are. */
  data: AuthTokenData;
  error: LoginError;
  /** With the number that its code goes to. */
  step1: AuthStep & { mobile?: string };
  step2: AuthStep;
  checkTokenError: boolean;
  updateTokenError: boolean;
  /** The PIN code is asked for. */
  isVerifyOpen?: boolean;
  twoFA?: { currentState: RequestState };
}

export const noError: Required<AuthError> = { inBody: '', inAlert: '' };

export const initialStep: AuthStep = { currentState: RequestState.initial, data: {}, error: noError };

export const initialAuth: AuthState = {
  currentState: AuthScreenState.initial,
  data: {},
  error: noError,
  step1: initialStep,
  step2: initialStep,
  checkTokenError: false,
  updateTokenError: false,
};
