import * as Sentry from '@sentry/react-native';
import type { ComponentType } from 'react';

const dsn = process.env.EXPO_PUBLIC_SENTRY_DSN;

/** Without the address of a crash-report server nothing is collected. */
export function startCrashReports() {
  if (!dsn) return;
  Sentry.init({
    dsn,
    enableAutoSessionTracking: true,
    sessionTrackingIntervalMillis: 10_000,
    tracesSampleRate: 0.1,
    integrations: [Sentry.reactNativeTracingIntegration()],
  });
}

/** Of what the application has caught itself. */
export function reportCrash(error: unknown) {
  if (dsn) Sentry.captureException(error);
}

/** Lets the reports tell which part of the screen was touched last. */
export const withCrashReports = <P extends Record<string, unknown>>(
  Root: ComponentType<P>,
): ComponentType<P> => (dsn ? Sentry.wrap(Root) : Root);
