import { defineConfig } from 'vitest/config';
import { sources } from '../config/sources';

// Each file drives a page of its own against an operator of its own.
export default defineConfig({
  resolve: { alias: [sources] },
  test: {
    include: ['e2e/**/*.test.ts'],
    testTimeout: 60_000,
    hookTimeout: 60_000,
    maxWorkers: 4,
    // A page on a busy machine may miss a moment once; a real fault fails twice.
    retry: 1,
  },
});
