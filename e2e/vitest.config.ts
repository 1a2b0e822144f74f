import { defineConfig } from 'vitest/config';
import { sources } from '../config/sources';

/** Where it is afternoon: just after midnight nobody has called yet, wherever the tests run. */
const AFTERNOON = 15;
const ahead = AFTERNOON - new Date().getUTCHours();
const east = ahead > 12 ? ahead - 24 : ahead;
// These zones count to the west.
const TZ = `Etc/GMT${east > 0 ? '-' : '+'}${Math.abs(east)}`;

// Each file drives a page of its own against an operator of its own.
export default defineConfig({
  resolve: { alias: [sources] },
  test: {
    env: { TZ },
    include: ['e2e/**/*.test.ts'],
    testTimeout: 60_000,
    hookTimeout: 60_000,
    maxWorkers: 4,
    // A page on a busy machine may miss a moment, and be as busy the next time; a real fault fails always.
    retry: 2,
    expect: { poll: { timeout: 15_000 } },
  },
});
