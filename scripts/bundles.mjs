/*
 * Bundles the application for both phone platforms; a failure prints its output and makes the exit
 * code 1, but doesn't keep the other platform from being tried.
 */
import { bundle, makePictures } from './lib/build.mjs';
import { ensurePackages } from './lib/install.mjs';

await ensurePackages();
await makePictures();
let isBroken = false;
for (const platform of ['android', 'ios']) {
  const { code, output } = await bundle(platform, `dist/${platform}`);
  console.log(`${code === 0 ? 'ok    ' : 'FAILED'} bundle: ${platform}`);
  if (code !== 0) {
    isBroken = true;
    console.log(output);
  }
}
process.exit(isBroken ? 1 : 0);
