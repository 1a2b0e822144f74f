import { isServedAsTestBuild } from '@/platform/builds/testBuild';

export const BuildFlags: Readonly<Record<'IS_TEST_BUILD' | 'DISABLE_LOGGING' | 'LOG_NETWORK', boolean>> = {
  /** Shows what only testers need, such as the choice of servers, and marks the analytics events. */
  IS_TEST_BUILD: process.env.EXPO_PUBLIC_TEST_BUILD === 'true' || isServedAsTestBuild,
  DISABLE_LOGGING: true,
  LOG_NETWORK: false,
};
