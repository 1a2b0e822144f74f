import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['phones/**/*.test.ts'],
    testTimeout: 120_000,
    // A phone on a busy machine may be late once; a real fault fails twice.
    retry: 1,
    // A journey waits for most of its time.
    maxConcurrency: 8,
  },
});
