/*
 * Tells whether a build is still current by comparing a hash of its sources with the one kept in a
 * stamp file.
 */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { ROOT } from './run.mjs';

function* filesOf(path) {
  // A path that doesn't exist adds nothing, so optional files may be listed.
  if (!existsSync(path)) return;
  if (!statSync(path).isDirectory()) {
    yield path;
    return;
  }
  // Sorted, because the order of the files changes the hash.
  for (const entry of readdirSync(path).sort()) yield* filesOf(join(path, entry));
}

const isTest = (file) => /\.test\.tsx?$/.test(file);

/** A fingerprint of what the files hold, so that neither a clone nor a touch counts as a change. */
export function fingerprint(paths, extra = '') {
  const hash = createHash('sha256').update(extra);
  for (const path of paths) {
    for (const file of filesOf(join(ROOT, path))) {
      // The path below the root is hashed too, so a renamed file changes the result.
      if (!isTest(file)) hash.update(file.slice(ROOT.length)).update(readFileSync(file));
    }
  }
  return hash.digest('hex');
}

export const isFresh = (stampFile, value) =>
  existsSync(join(ROOT, stampFile)) && readFileSync(join(ROOT, stampFile), 'utf8') === value;

export function writeStamp(stampFile, value) {
  mkdirSync(dirname(join(ROOT, stampFile)), { recursive: true });
  writeFileSync(join(ROOT, stampFile), value);
}
