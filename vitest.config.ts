import { defineConfig } from 'vitest/config';
import { sources } from './config/sources';

// The unit tests run the browser's version of every platform file, as the browser build does.
export default defineConfig({
  resolve: {
    alias: [{ find: /^react-native$/, replacement: 'react-native-web' }, sources],
    extensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'],
  },
  define: { __DEV__: 'true' },
  test: {
    env: { EXPO_OS: 'web' },
    experimental: { fsModuleCache: true },
    include: ['src/**/*.test.{ts,tsx}', '{operator,scripts,simulation}/**/*.test.ts'],
    setupFiles: ['./config/vitest.setup.ts'],
    server: { deps: { inline: true } },
    environment: 'node',
    restoreMocks: true,
    // Only a test that hangs gets there, not one on a busy machine.
    testTimeout: 30_000,
    expect: { poll: { timeout: 10_000 } },
  },
});
