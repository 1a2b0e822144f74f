import { readdirSync } from 'node:fs';
import { createOperator } from '../operator/operator';
import { getBuild, type Platform } from './build';
import { createClock } from './clock';
import { loadLayout } from './layout';
import { type Opening, type Phone, startPhone } from './phone';
import { go, type JourneyFile } from './steps';
import type { Layout } from './view';

const FOLDER = new URL('journeys/', import.meta.url);

export const journeyNames = readdirSync(FOLDER)
  .sort()
  .map((file) => file.replace(/\.ts$/, ''));

interface PlayOptions {
  /** Of another phone than the usual one, or of its texts. */
  size?: Partial<Layout['screen']>;
  print?: (text: string) => void;
  draw?: (phone: Phone, name: string) => Promise<void>;
}

/** Plays a journey on a new phone, against an operator of its own. An exception of the script fails it as well. */
export async function play(platform: Platform, name: string, { size, print, draw }: PlayOptions = {}) {
  const { default: journey, modules, isTestBuild }: JourneyFile = await import(`./journeys/${name}.ts`);
  const build = getBuild(platform);
  const layout = await loadLayout(platform, size);
  const clock = createClock();
  const operator = createOperator({
    now: () => new Date(clock.today()),
    wait: clock.wait,
    log: (message) => console.warn(message),
  });
  const exceptions: string[] = [];
  const start = (earlier?: Phone, opening?: Opening) =>
    startPhone({
      build,
      layout,
      operator,
      clock,
      modules,
      earlier,
      opening,
      isTestBuild,
      note: (text) => print?.(text),
      onError: (text) => {
        exceptions.push(text);
        print?.(`EXCEPTION ${text}`);
      },
    });
  try {
    await go(journey, platform, { clock, start, draw, print });
  } catch (error) {
    // What the script threw tells more than the text that never came.
    throw exceptions.length ? new Error(exceptions.join('\n'), { cause: error }) : error;
  }
  if (exceptions.length) throw new Error(exceptions.join('\n'));
}
