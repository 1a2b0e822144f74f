/*
 * Pairs the answer to a request for a code with its message. Texts for the form come first, then
 * the alert for `noEmailOrPhone`; anything else gets an empty error around the refusal, or around
 * the answer if there is none.
 */
import texts from '@/texts/catalogue';
import type { AuthAnswer, AuthResult } from './AuthAnswer';
import { getRefusal, type Handled } from './handled';

const { codes, codesNames, codeRefusals } = texts.api.authService;

/** Finds the words for the answer to a request for a code. */
export class PasswordResponseHandler {
  private readonly inBody: Readonly<Record<string, string | undefined>>;

  constructor(extraInBody: Readonly<Record<number, string>> = {}) {
    // Texts passed in win over the standard ones for the same code.
    this.inBody = { ...codeRefusals, ...extraInBody };
  }

  handle = (input: Handled): AuthResult => {
    const answer = input as AuthAnswer;
    const inBody = this.inBody[String(answer?.result ?? '')];
    if (inBody) return { data: answer, error: { inBody } };
    if (answer?.result === codes.noEmailOrPhone) {
      return { data: answer, error: { inAlert: codesNames[codes.noEmailOrPhone] } };
    }
    return { data: getRefusal(input) ?? answer, error: {} };
  };
}
