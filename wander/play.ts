import { mkdirSync } from 'node:fs';
import { signIns } from '../operator/signIns';
import type { Device } from './sight';
import { type Walk, walk } from './walk';
import { Weather } from './weather';

const FOLDER = 'build/wander';

export interface Played extends Walk {
  seed: number;
  login: string;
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
}

/** Walks through the application. The same seed walks the same way. */
export async function play(seed: number, { open, name, length = 200 }: PlayOptions): Promise<Played> {
  const { login } = signIns[seed % signIns.length];
  const weather = new Weather(seed);
  const device = await open({ seed, height: seed % 2 ? 568 : 844, isTestBuild: seed % 4 === 0, weather });
  try {
    const walked = await walk(device, { seed, login, length, onSignedIn: () => weather.worsen(0.1) });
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
