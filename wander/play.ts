import { mkdirSync } from 'node:fs';
import { type Browser, chromium } from 'playwright-core';
import { signIns } from '../operator/signIns';
import { openBrowserDevice } from './browserDevice';
import { type Walk, walk } from './walk';
import { Weather } from './weather';

const FOLDER = 'build/wander';

export interface Played extends Walk {
  seed: number;
  login: string;
  /** Of the moment when something was wrong. */
  picture?: string;
}

/** Nothing outside of this machine can be reached. */
const ALONE = '--host-resolver-rules=MAP * ~NOTFOUND, EXCLUDE 127.0.0.1';

export const openBrowser = () =>
  chromium.launch({
    executablePath: process.env.BROWSER_PATH ?? '/usr/bin/chromium',
    args: [ALONE, '--disable-frame-rate-limit', '--disable-gpu-vsync'],
  });

/** Walks through a fresh installation in the browser. The same seed walks the same way. */
export async function play(browser: Browser, seed: number, length = 200): Promise<Played> {
  const { login } = signIns[seed % signIns.length];
  const weather = new Weather(seed);
  const device = await openBrowserDevice(browser, {
    height: seed % 2 ? 568 : 844,
    isTestBuild: seed % 4 === 0,
    weather,
  });
  try {
    const walked = await walk(device, { seed, login, length, onSignedIn: () => weather.worsen(0.1) });
    const picture = walked.fault && `${FOLDER}/seed-${seed}.png`;
    if (picture) {
      mkdirSync(FOLDER, { recursive: true });
      await device.takePicture(picture).catch(() => {});
    }
    return { ...walked, seed, login, picture };
  } finally {
    await device.close();
  }
}
