import { makePictures } from './lib/build.mjs';
import { ensurePackages } from './lib/install.mjs';
import { start } from './lib/run.mjs';

const OPERATOR_PORT = process.env.PORT ?? '8080';

await ensurePackages();
await makePictures();

// The page comes from the bundler here, so the application has to be told where the operator is.
const children = [
  start(process.execPath, ['node_modules/tsx/dist/cli.mjs', 'watch', 'operator/main.ts'], {
    env: { PORT: OPERATOR_PORT },
  }),
  start(process.execPath, ['node_modules/expo/bin/cli', 'start', '--web', ...process.argv.slice(2)], {
    env: { EXPO_PUBLIC_OPERATOR_URL: `http://localhost:${OPERATOR_PORT}`, CI: '' },
  }),
];

const endAll = () => {
  for (const child of children) child.kill();
};
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, endAll);
for (const child of children) {
  child.on('close', (code) => {
    endAll();
    process.exitCode ??= code ?? 0;
  });
}
