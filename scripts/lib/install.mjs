import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { patchPackages } from './patches.mjs';
import { fail, ROOT, run } from './run.mjs';

const packagesOf = (lockFile) => JSON.parse(readFileSync(join(ROOT, lockFile), 'utf8')).packages;

/** npm itself notes what it has installed, so that an installation by hand counts too. */
function isInstalled() {
  try {
    const found = packagesOf('node_modules/.package-lock.json');
    return Object.entries(packagesOf('package-lock.json')).every(
      // Optional packages are for some systems only.
      ([path, { version, optional }]) => path === '' || optional || found[path]?.version === version,
    );
  } catch {
    return false;
  }
}

async function install() {
  console.log('Installing packages…');
  const { code } = await run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund', '--loglevel=error']);
  if (code !== 0) fail('The packages could not be installed. Is the npm registry reachable?');
}

/** Installs the packages that the lock file names, unless exactly these are there. */
export async function ensurePackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    fail(`Node.js 20.19 or later is needed; this is ${process.versions.node}.`);
  }
  if (!isInstalled()) await install();
  patchPackages();
}
