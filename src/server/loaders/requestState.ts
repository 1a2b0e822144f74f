/**
 * Names the stages of a request and judges several requests together. Initial, loading and error
 * hold as soon as one state matches, while success needs all of them. With no states given,
 * success is true and the others are false.
 */
export enum RequestState {
  initial = 'initial',
  in_progress = 'in_progress',
  success = 'success',
  error = 'error',
}

export const isRequestStateInitial = (...states: RequestState[]) => states.includes(RequestState.initial);

export const isRequestStateLoading = (...states: RequestState[]) => states.includes(RequestState.in_progress);

export const isRequestStateSuccess = (...states: RequestState[]) =>
  states.every((state) => state === RequestState.success);

export const isRequestStateError = (...states: RequestState[]) => states.includes(RequestState.error);

export const isRequestStateInitialOrLoading = (...states: RequestState[]) =>
  isRequestStateInitial(...states) || isRequestStateLoading(...states);

/** One refused field, as the server reports it in `errorFields`. */
export interface ErrorField {
  errorCode?: number | string;
  errorField?: string;
}

/**
 * The comparison is strict, so code 1116 doesn't find an errorCode of '1116'. Anything but an
 * array gives undefined.
 */
export const findErrorByCode = (errors: unknown, code: number): ErrorField | undefined =>
  Array.isArray(errors) ? errors.find((error) => error?.errorCode === code) : undefined;
