import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['phones/**/*.test.ts'],
    testTimeout: 120_000,
    env: { TZ: 'Europe/Moscow' },
  },
});
