import { fork } from 'node:child_process';
import { availableParallelism } from 'node:os';

// npm run simulate -- --seeds 10000 --from 1

const MOST_STORIES = 3;
const SEEDS_PER_PROCESS = 20;

const argument = (name: string, usual: number) => {
  const place = process.argv.indexOf(`--${name}`);
  return place < 0 ? usual : Number(process.argv[place + 1]);
};

interface Result {
  seed: number;
  faults: string[];
  story: string[];
}

const from = argument('from', 1);
const seeds = argument('seeds', 1000);
const processes = Math.min(availableParallelism(), Math.ceil(seeds / SEEDS_PER_PROCESS));

/** Plays every so many seeds and reports those that fail. */
async function playShare(first: number) {
  const { play } = await import('./play');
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
    share.on('message', (result: Result) => tell(result, failed.push(result) <= MOST_STORIES));
    return new Promise<number | null>((done) => share.on('exit', done));
  });
  const isWhole = (await Promise.all(shares)).every((code) => code === 0);
  if (!isWhole) console.log('A process ended before its seeds were played.');
  console.log(`${seeds} seeds, ${failed.length} failed, ${Math.round((Date.now() - begun) / 1000)} s`);
  process.exitCode = isWhole && failed.length === 0 ? 0 : 1;
}

const share = argument('share', 0);
if (share) playShare(share);
else playAll();
