/*
 * Plays journeys from the command line on one platform, one after another, printing their steps
 * and saving their pictures under build/phones. Without names it goes through all journeys. A
 * failed journey ends the run, and the exit code becomes 1.
 */
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import type { Platform } from './build';
import { closeBrowser, drawPicture } from './picture';
import { journeyNames, play } from './play';

const USAGE = `npm run phone -- android|ios [${journeyNames.join('|')}] [--text 1.3] [--width 320] [--height 568]`;

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: { text: { type: 'string' }, width: { type: 'string' }, height: { type: 'string' } },
});
/**
 * Holds just the options that were given: `--width 320` alone makes { width: 320 }, with no keys
 * for the other two.
 */
const size = {
  ...(values.text && { fontScale: Number(values.text) }),
  ...(values.width && { width: Number(values.width) }),
  ...(values.height && { height: Number(values.height) }),
};

/** Goes journeys on one phone, tells what each step shows, and draws the screens. */
async function show([platform, ...wanted]: string[]) {
  if (platform !== 'android' && platform !== 'ios') throw new Error(USAGE);
  // Checks all names first, so a misspelt one fails before any journey starts.
  if (!wanted.every((name) => journeyNames.includes(name))) throw new Error(USAGE);
  for (const name of wanted.length ? wanted : journeyNames) await showJourney(platform, name);
}

async function showJourney(platform: Platform, journey: string) {
  await play(platform, journey, {
    size,
    print: console.log,
    draw: async (phone, picture) => {
      const file = join('build/phones', `${platform}-${journey}-${picture}.png`);
      const notes = await drawPicture(phone, file);
      console.log([`picture ${file}`, ...notes].join('\n  '));
    },
  });
}

// A promise that nobody waits for fails in the script as anywhere else.
process.on('unhandledRejection', (error) => {
  console.error('UNHANDLED', error);
  process.exitCode = 1;
});
show(positionals)
  .catch((error) => {
    console.error(error.message);
    // Setting the code instead of exiting at once leaves time for the browser to be closed below.
    process.exitCode = 1;
  })
  .finally(closeBrowser);
