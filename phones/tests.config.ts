/*
 * Gives the phone tests the shared source alias, two minutes each and Moscow time.
 */
import { defineConfig } from 'vitest/config';
import { sources } from '../config/sources';

export default defineConfig({
  resolve: { alias: [sources] },
  test: {
    include: ['phones/**/*.test.ts'],
    testTimeout: 120_000,
    env: { TZ: 'Europe/Moscow' },
  },
});
