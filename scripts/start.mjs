/*
 * Starts the operator with the built browser application, which is rebuilt first only when its
 * stamp is outdated.
 */
import { ensureWebBuild, WEB_FOLDER } from './lib/build.mjs';
import { ensurePackages } from './lib/install.mjs';
import { become } from './lib/run.mjs';

await ensurePackages();
await ensureWebBuild();
become(process.execPath, [
  '--import',
  'tsx',
  'operator/main.ts',
  '--static',
  WEB_FOLDER,
  ...process.argv.slice(2),
]);
