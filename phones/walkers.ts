import { type ChildProcess, fork } from 'node:child_process';
import { once } from 'node:events';
import { fileURLToPath } from 'node:url';
import type { Named } from '../wander/byName';
import type { Played } from '../wander/play';
import type { Platform } from './build';
import type { Order } from './walker';

/** Phones that walk at the same time, each in a process of its own: a script leaves no time to another. */
export function openWalkers(platform: Platform, count: number) {
  const start = () =>
    fork(fileURLToPath(new URL('walker.ts', import.meta.url)), [platform], {
      serialization: 'advanced',
      // The views of a moment are soon forgotten: most of them shall not outlive the first collection.
      execArgv: [...process.execArgv, '--max-semi-space-size=64'],
    });
  const walkers = Array.from({ length: count }, start);
  const playOn = (walker: ChildProcess) => {
    const ended = once(walker, 'exit').then(() => {
      throw new Error('The process of a phone has ended');
    });
    ended.catch(() => undefined);
    return async (seed: number, begin?: Named) => {
      walker.send({ seed, begin: begin?.route } satisfies Order);
      const [played] = await Promise.race([once(walker, 'message'), ended]);
      return played as Played;
    };
  };
  return {
    players: walkers.map(playOn),
    close: async () => {
      for (const walker of walkers) walker.disconnect();
    },
  };
}
