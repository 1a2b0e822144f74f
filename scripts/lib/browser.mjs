import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { quietly, run, tool } from './run.mjs';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

function onPath() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  return NAMES.flatMap((name) => folders.map((folder) => join(folder, name)));
}

async function ofPlaywright() {
  const { chromium } = await import('playwright-core');
  return [chromium.executablePath()];
}

/** Some systems have a file of that name that only tells how to get a browser. */
async function firstThatRuns(paths) {
  for (const path of paths) {
    if (existsSync(path) && (await run(path, ['--version'], quietly)).code === 0) return path;
  }
}

async function installWithSystem() {
  if (!existsSync('/usr/bin/apt-get') || process.getuid?.() !== 0) return;
  const options = { ...quietly, env: { DEBIAN_FRONTEND: 'noninteractive' } };
  await run('apt-get', ['update'], options);
  await run('apt-get', ['install', '--yes', 'chromium'], options);
  return firstThatRuns(onPath());
}

async function installWithPlaywright() {
  await tool('playwright-core/cli.js', ['install', 'chromium'], quietly);
  return firstThatRuns(await ofPlaywright());
}

/** Finds a browser for the tests or installs one. Gives nothing when there is none to be had. */
export async function ensureBrowser() {
  const { BROWSER_PATH } = process.env;
  if (BROWSER_PATH) return firstThatRuns([BROWSER_PATH]);
  const found = await firstThatRuns([...onPath(), ...(await ofPlaywright())]);
  if (found) return found;
  console.log('Installing a browser for the tests…');
  return (await installWithSystem()) ?? installWithPlaywright();
}
