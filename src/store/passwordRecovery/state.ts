import { type AuthStep, initialStep } from '../auth/state';

export interface PasswordRecoveryState {
  /** The account and the e-mail were sent, a code was asked for. */
  step1: AuthStep;
  /** The code was right: `data` holds a passing token. */
  step2: AuthStep;
  setPassword: AuthStep;
}

export const initialPasswordRecovery: PasswordRecoveryState = {
  step1: initialStep,
  step2: initialStep,
  setPassword: initialStep,
};
