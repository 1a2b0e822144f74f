/*
 * Makes the builds for the test set that the argument names.
 */
import { ensureKitBuild, ensurePhoneBuild, ensureWebBuild } from './lib/build.mjs';

const builds = {
  browser: async () => {
    await ensureWebBuild();
    await ensureKitBuild();
  },
  phones: ensurePhoneBuild,
};

await builds[process.argv[2]]();
