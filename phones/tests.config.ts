import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['phones/**/*.test.ts'],
    testTimeout: 120_000,
    // A journey waits for most of its time.
    maxConcurrency: 8,
  },
});
