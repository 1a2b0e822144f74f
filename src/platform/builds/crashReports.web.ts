/*
 * Collects nothing in a browser: both calls do nothing, and the root component comes back
 * unwrapped.
 */
import type { ComponentType } from 'react';

export const startCrashReports = () => undefined;

export const reportCrash = (_error: unknown) => undefined;

export const withCrashReports = <P extends Record<string, unknown>>(
  Root: ComponentType<P>,
): ComponentType<P> => Root;
