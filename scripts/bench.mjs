/*
 * Makes sure of the packages and then of the web build before the benches take over, since these
 * run through tsx from node_modules and serve dist/web.
 */
import { join } from 'node:path';
import { ensureWebBuild } from './lib/build.mjs';
import { ensurePackages } from './lib/install.mjs';
import { become, ROOT } from './lib/run.mjs';

await ensurePackages();
await ensureWebBuild();
become(process.execPath, [join(ROOT, 'node_modules/tsx/dist/cli.mjs'), 'scripts/bench/index.ts']);
