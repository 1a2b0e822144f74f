import { getBuild } from './build';
import { closeBrowser } from './picture';
import { wander } from './wander';

// Runs in a process of its own, and walks for each seed that it is sent.
const { platform } = getBuild(process.argv[2] === 'ios' ? 'ios' : 'android');
process.on('message', async (seed: number) => {
  process.send?.(await wander(platform, seed));
});
process.on('disconnect', closeBrowser);
