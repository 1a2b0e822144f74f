/*
 * Runs the operator and the Expo development server side by side. Packages and pictures come
 * first, then two free ports, because each child is told both ports when it starts. Once either
 * child closes, the other is stopped too.
 */
import { createServer } from 'node:net';
import { join } from 'node:path';
import { makePictures } from './lib/build.mjs';
import { ensurePackages } from './lib/install.mjs';
import { fail, ROOT, start } from './lib/run.mjs';

/** The wanted port, or the next one that nobody uses. */
const freePort = (wanted) =>
  new Promise((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(freePort(wanted + 1)));
    server.listen(wanted, () => server.close(() => resolve(wanted)));
  });

const wantedPort = Number(process.env.PORT || 8080);
if (!(wantedPort > 0 && wantedPort < 65536)) fail(`PORT is no port number: ${process.env.PORT}`);

await ensurePackages();
await makePictures();
const operatorPort = await freePort(wantedPort);
/**
 * The probe has let go of the operator's port again, so the search must begin above it: with 8080
 * taken and 8081 free, the operator gets 8081 and the page is tried from 8082.
 */
const pagePort = await freePort(Math.max(8081, operatorPort + 1));

const run = (file, args, env) =>
  start(process.execPath, [join(ROOT, 'node_modules', file), ...args], { env });

// The page comes from the bundler here, so the application has to be told where the operator is.
const children = [
  run('tsx/dist/cli.mjs', ['watch', 'operator/main.ts', '--page', `http://localhost:${pagePort}`], {
    PORT: operatorPort,
    HOST: '0.0.0.0',
  }),
  run('expo/bin/cli', ['start', '--port', pagePort, ...process.argv.slice(2)], {
    EXPO_PUBLIC_OPERATOR_PORT: operatorPort,
    CI: 'false',
  }),
];

const endAll = () => {
  for (const child of children) child.kill();
};
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, endAll);
for (const child of children) {
  child.on('close', (code) => {
    endAll();
    // The first child to close decides the exit code; one ended by a signal reports null, which
    // counts as 0.
    process.exitCode ??= code ?? 0;
  });
}
