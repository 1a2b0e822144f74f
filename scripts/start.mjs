import { ensureWebBuild, WEB_FOLDER } from './lib/build.mjs';
import { ensurePackages } from './lib/install.mjs';
import { start } from './lib/run.mjs';

await ensurePackages();
await ensureWebBuild();

const operator = start(process.execPath, ['--import', 'tsx', 'operator/main.ts', '--static', WEB_FOLDER]);
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => operator.kill(signal));
operator.on('close', (code) => process.exit(code ?? 0));
