import { join } from 'node:path';
import { makePictures } from './lib/build.mjs';
import { ensurePackages } from './lib/install.mjs';
import { become, ROOT } from './lib/run.mjs';

// Runs one of the project's tools, also in a fresh clone: its file in node_modules, then its arguments.
const [file, ...args] = process.argv.slice(2);
await ensurePackages();
await makePictures();
become(process.execPath, [join(ROOT, 'node_modules', file), ...args], { env: { CI: 'false' } });
