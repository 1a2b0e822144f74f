import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { bundle, makePictures } from './lib/build.mjs';
import { ensurePackages } from './lib/install.mjs';
import { fail, ROOT } from './lib/run.mjs';

// Prints what the scripts that every start loads are made of, the largest parts first.
const SHOWN = 15;
const FOLDER = 'build/parts';

await ensurePackages();
await makePictures();
const { code, output } = await bundle('web', FOLDER, ['--source-maps']);
if (code !== 0) fail(`Could not build the browser application.\n${output}`);

/** A package, or a folder of our own. */
function partOf(source) {
  const [, name] = /.*node_modules\/((?:@[^/]+\/)?[^/]+)/.exec(source) ?? [];
  return (
    name ??
    source
      .replace(/^.*?\/(?=src\/)/, '')
      .split('/')
      .slice(0, 3)
      .join('/')
  );
}

const page = readFileSync(join(ROOT, FOLDER, 'index.html'), 'utf8');
const sizes = new Map();
for (const [, path] of page.matchAll(/<script src="([^"]+)"/g)) {
  const file = join(ROOT, FOLDER, path);
  const map = new SourceMap(JSON.parse(readFileSync(`${file}.map`, 'utf8')));
  // The bundler gives each module a line of its own.
  for (const [index, line] of readFileSync(file, 'utf8').split('\n').entries()) {
    const { originalSource } = map.findEntry(index, Math.floor(line.length / 2));
    if (!originalSource) continue;
    const part = partOf(originalSource);
    sizes.set(part, (sizes.get(part) ?? 0) + gzipSync(line).length);
  }
}

const parts = [...sizes].sort(([, a], [, b]) => b - a).slice(0, SHOWN);
for (const [part, size] of parts) console.log(`${String(Math.round(size / 1000)).padStart(5)} kB  ${part}`);
