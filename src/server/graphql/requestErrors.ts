import texts from '@/texts/catalogue';
import { statusOf } from '../http/httpFailure';

/** The sign-in has expired. */
export const UNAUTHORISED = 401;
/** The server broke down; a fresh sign-in helps surprisingly often. */
const SERVER_FAILURES: readonly unknown[] = [500, 503];

export const NOT_ENOUGH_RIGHTS = 1116;

export const isUnauthorised = (error: unknown) => error === UNAUTHORISED;
export const isServerFailure = (error: unknown) => SERVER_FAILURES.includes(error);

export const isNetworkError = (error: unknown): boolean =>
  (error as { message?: unknown } | undefined)?.message === texts.api.networkError;

/** An expired sign-in and a broken server are told by their number alone, all else by its record. */
export function toRequestError(failure: unknown): unknown {
  const status = statusOf(failure);
  return status === UNAUTHORISED || isServerFailure(status) ? status : failure;
}
