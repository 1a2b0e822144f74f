/*
 * Makes sure of the packages, then of the web build, and prints its folder.
 */
import { ensureWebBuild, WEB_FOLDER } from './lib/build.mjs';
import { ensurePackages } from './lib/install.mjs';

await ensurePackages();
await ensureWebBuild();
console.log(`The browser application stands in ${WEB_FOLDER}`);
