import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { quietly, run, tool } from './run.mjs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

function onPath() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return NAMES.flatMap((name) => folders.map((folder) => join(folder, name))).find(existsSync);
}

async function ofPlaywright() {
  const { chromium } = await import('playwright-core');
  const path = chromium.executablePath();
  return path && existsSync(path) ? path : undefined;
}

/** Finds a browser for the tests, or installs one: the system's own first, then the test tool's. */
export async function ensureBrowser() {
  const known = process.env.BROWSER_PATH ?? onPath() ?? (await ofPlaywright());
  if (known) return known;

  console.log('Installing a browser for the tests…');
  if (existsSync('/usr/bin/apt-get') && process.getuid?.() === 0) {
    await run('apt-get', ['update'], quietly);
    await run('apt-get', ['install', '--yes', 'chromium'], quietly);
  } else {
    await tool('playwright-core/cli.js', ['install', 'chromium'], quietly);
  }
  return onPath() ?? (await ofPlaywright());
}
