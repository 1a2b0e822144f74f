import { fail, run } from './run.mjs';
import { fingerprint, isFresh, writeStamp } from './stamp.mjs';

const STAMP = 'node_modules/.installed';

/** Installs the packages that the lock file names, unless exactly these are there. */
export async function ensurePackages() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  if (major < 20 || (major === 20 && minor < 19)) {
    fail(`Node.js 20.19 or later is needed; this is ${process.versions.node}.`);
  }
  const wanted = fingerprint(['package.json', 'package-lock.json', '.npmrc']);
  if (isFresh(STAMP, wanted)) return;
  console.log('Installing packages…');
  const { code } = await run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
  if (code !== 0) fail('The packages could not be installed. Is the npm registry reachable?');
  writeStamp(STAMP, wanted);
}
