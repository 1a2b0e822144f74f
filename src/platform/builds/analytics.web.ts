import type { Analytics } from './analytics.types';

/** Only the phones' use is measured. */
export const Amplitude: Analytics = {
  initializeApiKey: () => undefined,
  logEventWithProperties: () => undefined,
  setUserProperties: () => undefined,
};
