import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));
const extensions = ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'];

/** Serves the developers' page of the UI kit; the application itself is built by Expo. */
export default defineConfig(({ mode }) => {
  // The benchmark measures what users get; everywhere else React's warnings are wanted.
  const isMeasured = mode === 'bench';
  const define = {
    __DEV__: String(!isMeasured),
    global: 'globalThis',
    'process.env.NODE_ENV': isMeasured ? '"production"' : '"development"',
    'process.env.EXPO_OS': '"web"',
  };
  return {
    root: here('.'),
    cacheDir: here('../node_modules/.vite/kit'),
    resolve: {
      alias: [
        { find: /^react-native$/, replacement: 'react-native-web' },
        { find: /^@\//, replacement: `${here('../src')}/` },
      ],
      extensions,
    },
    define,
    optimizeDeps: {
      entries: ['index.html', 'sections/*.tsx'],
      esbuildOptions: { resolveExtensions: extensions, loader: { '.js': 'jsx' }, define },
    },
    server: { fs: { allow: [here('..')] } },
    build: {
      outDir: here('../dist/kit'),
      emptyOutDir: true,
      rollupOptions: {
        onwarn: (warning, warn) => {
          if (warning.code !== 'MODULE_LEVEL_DIRECTIVE') warn(warning);
        },
      },
    },
  };
});
