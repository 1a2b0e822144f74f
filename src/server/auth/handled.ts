import type { HttpFailure } from '../http/httpFailure';
import type { AuthAnswer, AuthResult } from './AuthAnswer';

/**
 * An answer, the failure of its request, or a result that a handler made before.
 * A text comes from what stands between us and the server and answers with a page of its own.
 */
export type Handled = AuthAnswer | HttpFailure | AuthResult | string | null | undefined;

/** A refusal sent with an error status: the screens judge it by its own code. */
export function getRefusal(input: Handled): AuthAnswer | undefined {
  const body = (input as HttpFailure | undefined)?.response?.data as AuthAnswer | null | undefined;
  return body?.result === undefined ? undefined : body;
}
