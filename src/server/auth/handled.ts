import type { HttpFailure } from '../http/httpFailure';
import type { AuthAnswer, AuthResult } from './AuthAnswer';

/** An answer, the failure of its request, or a result that a handler made before. */
export type Handled = AuthAnswer | HttpFailure | AuthResult | null | undefined;

/** A refusal sent with an error status: the screens judge it by its own code. */
export function getRefusal(input: Handled): AuthAnswer | undefined {
  const body =
    input && 'response' in input ? (input.response?.data as AuthAnswer | null | undefined) : undefined;
  return body?.result === undefined ? undefined : body;
}
