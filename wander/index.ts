/*
 * Plays seeded walks through the application and reports the faults they meet. The players draw
 * seeds from one shared counter until none is left; then they open by name the listed screens that
 * no walk has reached. That second round needs the finished set of reached routes, so it can't
 * begin earlier. Both rounds add to the same counts of steps and faults, from which the last line
 * and the exit code are made.
 */
import { availableParallelism } from 'node:os';
import { parseArgs } from 'node:util';
import { isStack, type RouteTable, routeTable } from '@/navigation/routeTable';
import { openWalkers } from '../phones/walkers';
import { openBrowser, openBrowserDevice } from './browserDevice';
import { type Named, openedByName } from './byName';
import { type DeviceOptions, type Played, play } from './play';

/** So often it tells how far it is. */
const PROGRESS_MS = 30_000;

/** Of the first faults all steps are told, of the others only the last ones. */
const LAST_STEPS = 12;

const { values } = parseArgs({
  options: {
    seeds: { type: 'string', default: '100' },
    from: { type: 'string', default: '1' },
    /** `android` or `ios`: the script that such a phone gets, in place of the browser's. */
    phone: { type: 'string' },
    /** Walks at the same time. */
    pages: { type: 'string', default: String(availableParallelism()) },
    /** Tells every step of the walks that fail. */
    steps: { type: 'boolean' },
  },
});

/**
 * `Number` turns a word into NaN, which is no integer, so "ten" and "2.5" both throw; "0" passes
 * for `from` but not for the two that start at 1.
 */
const toNumber = (name: 'seeds' | 'from' | 'pages', least: number) => {
  const value = Number(values[name]);
  if (Number.isInteger(value) && value >= least) return value;
  throw new Error(`--${name} takes a whole number from ${least} up`);
};

/**
 * A stack is itself a list of routes, while another branch holds lists under keys, which are
 * flattened first. The set keeps a route that stands in several branches from being named twice.
 */
const allRoutes = (table: RouteTable) =>
  new Set(
    Object.values(table).flatMap((branch) => (isStack(branch) ? branch : Object.values(branch).flat())),
  );

interface Players {
  /** Each plays one seed after the other. */
  players: ((seed: number, begin?: Named) => Promise<Played>)[];
  close: () => Promise<unknown>;
}

async function openPlayers(count: number): Promise<Players> {
  const { phone } = values;
  if (phone === 'android' || phone === 'ios') return openWalkers(phone, count);
  if (phone) throw new Error('--phone takes "android" or "ios"');
  // One browser draws all its pages with one hand.
  const browsers = await Promise.all(Array.from({ length: count }, openBrowser));
  return {
    players: browsers.map((browser) => {
      const open = (options: DeviceOptions) => openBrowserDevice(browser, options);
      return (seed: number, begin?: Named) => play(seed, { open, name: 'seed', begin });
    }),
    close: () => Promise.all(browsers.map((browser) => browser.close())),
  };
}

async function main() {
  const seeds = toNumber('seeds', 1);
  const from = toNumber('from', 0);
  const begun = Date.now();
  // The numbers are checked before a browser opens. There are no more players than seeds: 3 seeds
  // with 8 pages open 3.
  const { players, close } = await openPlayers(Math.min(seeds, toNumber('pages', 1)));
  const reached = new Set<string>();
  let steps = 0;
  let failed = 0;
  let next = from;
  let ended = 0;
  const getSeconds = () => Math.round((Date.now() - begun) / 1000);
  const progress = setInterval(
    () => console.error(`${ended} of ${seeds} seeds, ${failed} failed, ${getSeconds()} s`),
    PROGRESS_MS,
  );

  const playOne = async (playSeed: Players['players'][number], seed: number, begin?: Named) => {
    const played = await playSeed(seed, begin);
    steps += played.steps.length;
    if (played.fault) {
      failed++;
      const told = values.steps ? played.steps : played.steps.slice(-LAST_STEPS);
      console.log(
        `\nSeed ${seed} (${played.login ?? 'nobody'}): ${played.fault}\n${told.join('\n')}\n${played.picture}`,
      );
    }
    return played.routes;
  };
  const playOn = async (playSeed: Players['players'][number]) => {
    while (next < from + seeds) {
      // `next` is raised before the wait begins, so two players never get the same seed, and a
      // fast one simply takes more of them.
      for (const route of await playOne(playSeed, next++)) reached.add(route);
      ended++;
    }
  };
  await Promise.all(players.map(playOn));

  const opened = new Set<string>();
  // A single seed is played again to see what was wrong with it.
  const closed = seeds === 1 ? [] : openedByName.filter(({ route }) => !reached.has(route));
  const openOn = async (playSeed: Players['players'][number]) => {
    for (let begin = closed.pop(); begin; begin = closed.pop()) {
      // `pop` has already shortened the list, which gives each screen a seed of its own: with
      // three screens and `from` 1 they are 3, 2 and 1.
      for (const route of await playOne(playSeed, from + closed.length, begin)) {
        if (!reached.has(route)) opened.add(route);
      }
    }
  };
  await Promise.all(players.map(openOn));
  // A running interval would keep the process alive after the last walk.
  clearInterval(progress);
  await close();

  if (opened.size) console.log(`\nOpened by name only: ${[...opened].join(', ')}`);
  const missing = [...allRoutes(routeTable)].filter((route) => !reached.has(route) && !opened.has(route));
  if (missing.length && seeds > 1) console.log(`\nNever reached: ${missing.join(', ')}`);
  console.log(`\n${seeds} seeds, ${failed} failed, ${steps} steps in ${getSeconds()} s`);
  process.exitCode = failed ? 1 : 0;
}

main();
