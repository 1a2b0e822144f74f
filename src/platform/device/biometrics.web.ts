import type { Biometrics } from './biometrics.types';

/** A page has no sensor. */
export const biometrics: Biometrics = {
  getBiometryType: async () => undefined,
  authenticate: async () => false,
};
