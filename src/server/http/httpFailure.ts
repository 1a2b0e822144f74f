import { isAxiosError, isCancel } from 'axios';

/** What a failed request ends with. It never carries the request, which may hold a password or a token. */
export interface HttpFailure {
  message: string;
  response?: { status: number; data: unknown };
}

/** The transport's word for "no answer reached us", by which the offline handling knows it. */
const NETWORK_ERROR = 'Network Error';

export function toHttpFailure(error: unknown): HttpFailure {
  if (!isAxiosError(error) || isCancel(error)) {
    return { message: error instanceof Error ? error.message : String(error) };
  }
  if (!error.response) return { message: NETWORK_ERROR };
  return { message: error.message, response: { status: error.response.status, data: error.response.data } };
}

export const statusOf = (error: unknown): number | undefined =>
  (error as HttpFailure | undefined)?.response?.status;
