import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { expect, it } from 'vitest';

it('a thousand users on failing networks and servers lose nothing and do nothing twice', async () => {
  const play = promisify(execFile)(
    process.execPath,
    ['--import', 'tsx', 'simulation/index.ts', '--seeds', '1000'],
    { maxBuffer: 100_000_000 },
  );
  // The stories of the seeds that failed are what a developer needs to see.
  const told = await play.then(
    () => 'all well',
    ({ stdout, stderr }) => `${stdout}${stderr}`,
  );
  expect(told).toBe('all well');
}, 600_000);
