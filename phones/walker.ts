import { openedByName } from '../wander/byName';
import { getBuild } from './build';
import { closeBrowser } from './picture';
import { wander } from './wander';

/** Functions among the parameters of a screen don't pass between processes: it is told by its name. */
export interface Order {
  seed: number;
  begin?: string;
}

// Runs in a process of its own, and walks for each seed that it is sent.
const { platform } = getBuild(process.argv[2] === 'ios' ? 'ios' : 'android');
process.on('message', async ({ seed, begin }: Order) => {
  const screen = openedByName.find(({ route }) => route === begin);
  process.send?.(await wander(platform, seed, { begin: screen }));
});
process.on('disconnect', closeBrowser);
