import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { expect, it } from 'vitest';

it('a thousand users on failing networks and servers lose nothing and do nothing twice', async () => {
  const { stdout } = await promisify(execFile)(
    process.execPath,
    ['--import', 'tsx', 'simulation/index.ts', '--seeds', '1000'],
    { maxBuffer: 100_000_000 },
  ).catch((failure) => failure);
  expect(stdout).toMatch(/1000 seeds, 0 failed/);
}, 180_000);
