import { setTimeout as delay } from 'node:timers/promises';
import { createRandom } from '../operator/random';
import type { Named } from './byName';
import { judgeExit, judgeLoading, judgeSight } from './judges';
import type { Device, Sight } from './sight';
import { findWayIn, type Step, Wanderer } from './steps';

export interface Walk {
  /** All that was done, for whoever has to do it again by hand. */
  steps: string[];
  /** The screens that were seen. */
  routes: Set<string>;
  fault?: string;
}

interface Options {
  seed: number;
  /** Who signs in; a company that has no account yet signs up. */
  login?: string;
  length: number;
  onSignedIn: () => void;
  /** Where the walk begins after the sign-in. */
  begin?: Named;
}

/** The first steps lead to the sign-in, if it succeeds. */
const WAY_IN = 6;

/** Of real time. */
const LONGEST_STEP = 90_000;

async function within<T>(milliseconds: number, work: Promise<T>): Promise<T> {
  const waiting = new AbortController();
  const late = delay(milliseconds, undefined, { signal: waiting.signal }).then(() => {
    throw new Error(`Takes no step for ${milliseconds / 1000} s`);
  });
  late.catch(() => undefined);
  try {
    return await Promise.race([work, late]);
  } finally {
    waiting.abort();
  }
}

/** Walks through the application until something is wrong or the steps are used up. */
export async function walk(
  device: Device,
  { seed, login, length, onSignedIn, begin }: Options,
): Promise<Walk> {
  const random = createRandom(seed);
  const wanderer = new Wanderer(random);
  const steps: string[] = [];
  const routes = new Set<string>();

  const judge = async (sight: Sight) =>
    device.errors[0] ??
    judgeSight(sight) ??
    (await judgeLoading(device, sight)) ??
    (random.chance(0.03) ? await judgeExit(device) : undefined);

  const go = async ({ told, act }: Step, { route }: Sight) => {
    steps.push(`${route}: ${told}`);
    await act(device);
  };

  const open = async (screen: Named, { controls }: Sight) => {
    steps.push(`${screen.route}: opened by its name`);
    // The tabs take no presses in the first seconds.
    await device.pass(4000);
    const tab = controls.find(({ role, name }) => role === 'tab' && name === screen.tab);
    if (tab) await device.press(tab);
    await device.pass(3000);
    await device.openByName(screen);
    await device.pass(3000);
  };

  const goOn = async (sight: Sight, count: number) => {
    if (sight.route === 'Dashboard' && !routes.has('Dashboard')) {
      onSignedIn();
      if (begin) {
        await open(begin, sight);
        sight = await device.look();
      }
    }
    routes.add(sight.route);
    const wayIn = findWayIn(sight, login);
    const isOnWayIn = wayIn.length > 0 && (count < WAY_IN || random.chance(0.3));
    for (const step of isOnWayIn ? wayIn : [wanderer.choose(sight)]) await go(step, sight);
    await device.pass(random.pick([50, 300, 1000, 1000, 3500]));
    return judge(await device.look());
  };
  const wander = async () => {
    for (let count = 0; count < length; count++) {
      const fault = await within(LONGEST_STEP, goOn(await device.look(), count));
      if (fault) return fault;
    }
  };
  const fault = await wander().catch((error: Error) => error.message);
  return { steps, routes, fault };
}
