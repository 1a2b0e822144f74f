/*
 * Registers the tests for one platform with Vitest: all journeys, two random walks, and a
 * compilation of the built script. Fixed seeds name the walks, and a failed one shows its last
 * steps.
 */
import { execFile } from 'node:child_process';
import { devNull } from 'node:os';
import { fileURLToPath } from 'node:url';
import { promisify } from 'node:util';
import { expect, it } from 'vitest';
import { getBuild, type Platform } from './build';
import { journeyNames, play } from './play';
import { wander } from './wander';

/**
 * Keyed by Node's process.platform, which picks the compiler binary for the machine that runs the
 * tests.
 */
const COMPILERS: Partial<Record<NodeJS.Platform, string>> = {
  linux: 'linux64-bin/hermesc',
  darwin: 'osx-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

export function testPhone(platform: Platform) {
  it.each(journeyNames)('goes the journey %s', (name) => play(platform, name));

  it.each([2, 8])('finds nothing wrong on the random walk %i', async (seed) => {
    const { fault, steps } = await wander(platform, seed);
    expect(fault, steps.slice(-12).join('\n')).toBeUndefined();
  });

  // The journeys run in Node.js, which understands more than the phones do.
  it('has a script that the phones’ own engine compiles', async () => {
    const compiler = `../node_modules/hermes-compiler/hermesc/${COMPILERS[process.platform]}`;
    const options = ['-O0', '-w', '-emit-binary', '-out', devNull, getBuild(platform).script];
    // The promise rejects when the compiler exits with an error, and that fails the test. The
    // bytecode itself goes to the null device.
    await promisify(execFile)(fileURLToPath(new URL(compiler, import.meta.url)), options);
  });
}
