import { readdirSync } from 'node:fs';
import { startServer } from '../operator/http';
import { getBuild, type Platform } from './build';
import { type Phone, startPhone } from './phone';
import { go, type JourneyFile } from './steps';

const FOLDER = new URL('journeys/', import.meta.url);

export const journeyNames = readdirSync(FOLDER)
  .sort()
  .map((file) => file.replace(/\.ts$/, ''));

interface PlayOptions {
  print?: (text: string) => void;
  draw?: (phone: Phone, name: string) => Promise<void>;
}

/** Plays a journey on a new phone, against an operator of its own. An exception of the script fails it as well. */
export async function play(platform: Platform, name: string, { print, draw }: PlayOptions = {}) {
  const { default: journey, modules }: JourneyFile = await import(`./journeys/${name}.ts`);
  const build = getBuild(platform);
  const { port, close } = await startServer({ port: 0 });
  const exceptions: string[] = [];
  const start = (earlier?: Phone) =>
    startPhone({
      build,
      port,
      modules,
      earlier,
      note: (text) => print?.(text),
      onError: (text) => {
        exceptions.push(text);
        print?.(`EXCEPTION ${text}`);
      },
    });
  try {
    await go(journey, platform, { start, draw, print });
  } catch (error) {
    // What the script threw tells more than the text that never came.
    throw exceptions.length ? new Error(exceptions.join('\n'), { cause: error }) : error;
  } finally {
    await close();
  }
  if (exceptions.length) throw new Error(exceptions.join('\n'));
}
