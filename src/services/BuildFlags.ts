export const BuildFlags: Readonly<Record<'IS_TEST_BUILD' | 'DISABLE_LOGGING' | 'LOG_NETWORK', boolean>> = {
  /** Shows the environment selector and marks the analytics events. */
  IS_TEST_BUILD: false,
  DISABLE_LOGGING: true,
  LOG_NETWORK: false,
};
