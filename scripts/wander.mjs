/*
 * Prepares packages, a current build and a browser, then hands the terminal to `wander/index.ts`;
 * an argument starting with `--phone` selects the phone build.
 */
import { join } from 'node:path';
import { ensureBrowser } from './lib/browser.mjs';
import { ensurePhoneBuild, ensureWebBuild } from './lib/build.mjs';
import { ensurePackages } from './lib/install.mjs';
import { become, fail, ROOT } from './lib/run.mjs';

await ensurePackages();
// Only the local operator can be reached from a made-up phone.
const isPhone = process.argv.some((given) => given.startsWith('--phone'));
// Set before the build, because each child process gets its copy of the environment when it
// starts.
if (isPhone) process.env.EXPO_NO_DOTENV = '1';
await (isPhone ? ensurePhoneBuild() : ensureWebBuild());
const browser = await ensureBrowser();
if (!browser) fail('No browser was found and none could be installed. Name one in BROWSER_PATH.');
const args = [join(ROOT, 'node_modules/tsx/dist/cli.mjs'), 'wander/index.ts', ...process.argv.slice(2)];
become(process.execPath, args, { env: { BROWSER_PATH: browser, TZ: 'Europe/Moscow' } });
