/*
 * Plays a range of numbered simulations, divided among several processes, and prints a verdict.
 * Started without --share, it forks itself once for each share and gathers the failures that the
 * children send. Started with --share, it plays its own seeds and sends back those with faults.
 * Parent and children each work out the range and the number of processes from the same arguments,
 * and the shares fit together only while those numbers agree.
 */
import { fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { parseArgs } from 'node:util';

const MOST_STORIES = 3;
const SEEDS_PER_PROCESS = 20;

const { values } = parseArgs({
  options: {
    seeds: { type: 'string', default: '1000' },
    from: { type: 'string', default: '1' },
    /** For the processes among which the seeds are divided: the first that is theirs. */
    share: { type: 'string' },
  },
});

const toNumber = (name: 'seeds' | 'from', least: number) => {
  const value = Number(values[name]);
  if (Number.isInteger(value) && value >= least) return value;
  throw new Error(`--${name} takes a whole number from ${least} up`);
};

const seeds = toNumber('seeds', 1);
const from = toNumber('from', 0);
const processes = Math.min(availableParallelism(), Math.ceil(seeds / SEEDS_PER_PROCESS));

interface Result {
  seed: number;
  faults: string[];
  story: string[];
}

/** Plays every so many seeds and reports those that fail. */
async function playShare(first: number) {
  const { play } = await import('./play');
  // The step is the number of processes, so no two shares overlap: with 4 processes and seeds 1 to
  // 80, the first plays 1, 5 and so on to 77, the second 2, 6 and so on to 78.
  for (let seed = first; seed < from + seeds; seed += processes) {
    const result: Result = { seed, ...(await play(seed)) };
    if (result.faults.length) process.send?.(result);
  }
  process.disconnect();
}

function tell({ seed, faults, story }: Result, withStory: boolean) {
  console.log(`\nSeed ${seed}: ${faults.join('; ')}`);
  if (withStory) console.log(`${story.join('\n')}\nAgain: npm run simulate -- --seeds 1 --from ${seed}`);
}

async function playAll() {
  const begun = Date.now();
  const failed: Result[] = [];
  const shares = Array.from({ length: processes }, (_, index) => {
    const share = fork(__filename, [...process.argv.slice(2), '--share', String(from + index)], {
      execArgv: [...process.execArgv, '--max-semi-space-size=64'],
    });
    // push returns the new length, so the first three failures to arrive are told with their story
    // and later ones without.
    share.on('message', (result: Result) => tell(result, failed.push(result) <= MOST_STORIES));
    return new Promise<number | null>((done) => share.on('exit', done));
  });
  // A process killed by a signal ends with null instead of a code, which also counts as broken
  // down.
  const isWhole = (await Promise.all(shares)).every((code) => code === 0);
  const seconds = Math.round((Date.now() - begun) / 1000);
  if (isWhole) console.log(`${seeds} seeds, ${failed.length} failed, ${seconds} s`);
  else console.log(`Not all seeds were played: a process broke down. Of the others ${failed.length} failed.`);
  process.exitCode = isWhole && failed.length === 0 ? 0 : 1;
}

if (values.share === undefined) playAll();
else playShare(Number(values.share));
