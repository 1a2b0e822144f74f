/*
 * Reads each key from the environment; an unset variable gives ''.
 */
import type { ServiceKeys } from './serviceKeys.types';

export const serviceKeys: ServiceKeys = {
  analytics: process.env.EXPO_PUBLIC_AMPLITUDE_API_KEY ?? '',
  push: process.env.EXPO_PUBLIC_ONESIGNAL_API_KEY ?? '',
};
