/** What the authentication server answers. Fields that no screen reads travel along unchanged. */
export interface AuthAnswer {
  result?: number | string;
  auth_token?: string;
  refresh_token?: string;
  account_id?: string | number;
  customer_id?: string | number;
  /** Asks for the second factor together with result 1120. */
  token?: string;
  /** Seconds to wait before the next attempt. */
  delay?: number;
  ticket?: string;
}

/** The sign-in record that lives in the store and under the key TOKEN. */
export type AuthTokenData = AuthAnswer;

export interface AuthError {
  /** Shown under the screen's fields. */
  inBody?: string;
  /** Shown as an alert. */
  inAlert?: string;
}

export interface AuthResult<T = AuthAnswer> {
  data: T;
  error: AuthError;
}
