/*
 * Shapes the fields of each authentication request into the body to send. Most bodies get the app
 * code and device id through `signed`; the second factor adds them itself because it uses another
 * app code, and the token requests carry tokens alone.
 */
import { Device } from '@/services/Device';
import type { AuthTokenData } from './AuthAnswer';

const PRODUCT_CODE = 'ruv';
const TWO_FACTOR_PRODUCT_CODE = 'zeb';

/**
 * The fixed fields follow the spread, so an `app` among the given fields is overwritten.
 */
const signed = <T extends object>(fields: T) => ({ ...fields, app: PRODUCT_CODE, device_id: Device.id });

export interface Credentials {
  username: string;
  password: string;
}

/** Builds the bodies of the requests to the authentication server. */
export const RequestMapper = {
  login: (fields: Credentials) => signed(fields),
  passwordRecovery: (fields: { account: string; email: string }) => ({ ...fields }),
  passwordRecoveryStep2: (fields: { account: string; email: string; code: string }) => signed(fields),
  passwordRecoveryStep3: <T extends object>(fields: T) => signed(fields),
  mobileAuthStep1: (fields: { mobile: string }) => signed(fields),
  mobileAuthStep2: (fields: { mobile: string; code: string }) => signed(fields),
  twoFa: (fields: { code: string; token: string }) => ({
    ...fields,
    app: TWO_FACTOR_PRODUCT_CODE,
    device_id: Device.id,
  }),
  checkToken: (token?: string) => ({ auth_token: token }),
  logoff: (token?: string) => ({ auth_token: token }),
  // Picks two fields, so the rest of the sign-in record, such as `account_id`, stays behind.
  refreshToken: ({ auth_token, refresh_token }: AuthTokenData) => ({ auth_token, refresh_token }),
};
