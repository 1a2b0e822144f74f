/*
 * Turns the answer to a sign-in into data and the message to show with it. An input that already
 * carries a message passes through; otherwise the result code is tried against the texts for the
 * form, then `getRefusal` is asked, then the alert texts. A code that matches nowhere gives an
 * empty error.
 */
import texts from '@/texts/catalogue';
import type { AuthAnswer, AuthResult } from './AuthAnswer';
import { getRefusal, type Handled } from './handled';

const { codes, noActiveProducts, signInRefusals } = texts.api.authService;

const IN_ALERT: Readonly<Record<string, string>> = {
  [codes.notEnoughRights]: signInRefusals.notEnoughRights,
  [noActiveProducts]: signInRefusals.noActiveProducts,
};

const isHandled = (input: Handled): input is AuthResult => {
  const error = (input as Partial<AuthResult> | undefined)?.error;
  return Boolean(error?.inBody || error?.inAlert);
};

/** Finds the words for the answer to a sign-in, and where they are shown. */
export class AuthResponseHandler {
  private readonly inBody: Readonly<Record<string, string | undefined>>;

  constructor(extraInBody: Readonly<Record<number, string>> = {}) {
    // Extra texts replace the standard ones for the same code.
    this.inBody = { ...signInRefusals.inBody, ...extraInBody };
  }

  /**
   * An arrow property keeps `this`, so `ResponseMapper` can hand the method on by itself.
   */
  handle = (input: Handled): AuthResult => {
    if (isHandled(input)) return input;
    const answer = input as AuthAnswer;
    const result = String(answer?.result ?? '');
    const inBody = this.inBody[result];
    if (inBody) return { data: answer, error: { inBody } };
    const refusal = getRefusal(input);
    if (refusal) return { data: refusal, error: {} };
    return { data: answer, error: IN_ALERT[result] ? { inAlert: IN_ALERT[result] } : {} };
  };
}
