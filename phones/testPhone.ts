import { execFile } from 'node:child_process';
import { devNull } from 'node:os';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import { it } from 'vitest';
import { getBuild, type Platform } from './build';
import { journeyNames, play } from './play';

const COMPILERS: Partial<Record<NodeJS.Platform, string>> = {
  linux: 'linux64-bin/hermesc',
  darwin: 'osx-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

export function testPhone(platform: Platform) {
  it.each(journeyNames)('goes the journey %s', (name) => play(platform, name));

  // The journeys run in Node.js, which understands more than the phones do.
  it('has a script that the phones’ own engine compiles', async () => {
    const compiler = `../node_modules/hermes-compiler/hermesc/${COMPILERS[process.platform]}`;
    const options = ['-O0', '-w', '-emit-binary', '-out', devNull, getBuild(platform).script];
    await promisify(execFile)(fileURLToPath(new URL(compiler, import.meta.url)), options);
  });
}
