import { mkdirSync } from 'node:fs';
import { signIns } from '../operator/signIns';
import type { Named } from './byName';
import type { Device } from './sight';
import { type Walk, walk } from './walk';
import { Weather } from './weather';

const FOLDER = 'build/wander';

export interface Played extends Walk {
  seed: number;
  login?: string;
  /** Of the moment when something was wrong. */
  picture?: string;
}

export interface DeviceOptions {
  seed: number;
  height: number;
  weather: Weather;
  isTestBuild: boolean;
}

export interface DrawnDevice extends Device {
  takePicture: (path: string) => Promise<void>;
  close: () => Promise<void>;
}

interface PlayOptions {
  /** A browser or a phone with a fresh installation. */
  open: (options: DeviceOptions) => Promise<DrawnDevice>;
  /** Names the picture, beside the seed. */
  name: string;
  length?: number;
  begin?: Named;
}

/** Walks through the application. The same seed walks the same way. */
export async function play(seed: number, { open, name, length = 200, begin }: PlayOptions): Promise<Played> {
  const isTestBuild = seed % 4 === 0;
  // Test builds offer the sign-up of a new company on their first screen.
  const known = begin
    ? (signIns.find(({ login }) => login === begin.login) ?? signIns[0])
    : signIns[seed % signIns.length];
  const login = seed % 8 === 0 && !begin ? undefined : known.login;
  const weather = new Weather(seed);
  const device = await open({ seed, height: seed % 2 ? 568 : 844, isTestBuild, weather });
  try {
    const onSignedIn = () => weather.worsen(0.1);
    const walked = await walk(device, { seed, login, length, onSignedIn, begin });
    const picture = walked.fault && `${FOLDER}/${name}-${seed}.png`;
    if (picture) {
      mkdirSync(FOLDER, { recursive: true });
      await device.takePicture(picture).catch(() => {});
    }
    return { ...walked, seed, login, picture };
  } finally {
    await device.close();
  }
}
