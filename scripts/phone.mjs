import { ensureBrowser } from './lib/browser.mjs';
import { ensurePhoneBuild } from './lib/build.mjs';
import { ensurePackages } from './lib/install.mjs';
import { become, fail } from './lib/run.mjs';

await ensurePackages();
// Only the local operator can be reached from a made-up phone.
process.env.EXPO_NO_DOTENV = '1';
await ensurePhoneBuild();
const browser = await ensureBrowser();
if (!browser) fail('No browser was found that could draw. Name one in BROWSER_PATH.');
become(process.execPath, ['--import', 'tsx', 'phones/show.ts', ...process.argv.slice(2)], {
  env: { BROWSER_PATH: browser },
});
