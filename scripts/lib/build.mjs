import { fail, quietly, tool } from './run.mjs';
import { fingerprint, isFresh, writeStamp } from './stamp.mjs';

export const WEB_FOLDER = 'dist/web';
const SOURCES = [
  'src',
  'index.ts',
  'app.config.js',
  'metro.config.js',
  'public',
  'config',
  'assets',
  'scripts/pictures.ts',
  'package-lock.json',
  '.env',
  '.env.local',
];

const settings = () =>
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .sort()
    .join('\n');

export async function makePictures() {
  const { code, output } = await tool('tsx/dist/cli.mjs', ['scripts/pictures.ts'], quietly);
  if (code !== 0) fail(`The pictures could not be made.\n${output}`);
}

/** Bundles the application for one platform. */
export const bundle = (platform, folder) =>
  tool('expo/bin/cli', ['export', '--platform', platform, '--output-dir', folder], quietly);

/** Builds the browser application unless it already matches the sources and settings. */
export async function ensureWebBuild() {
  const wanted = fingerprint(SOURCES, settings());
  const stamp = `${WEB_FOLDER}/.built`;
  if (isFresh(stamp, wanted)) return;
  console.log('Building the browser application…');
  await makePictures();
  const { code, output } = await bundle('web', WEB_FOLDER);
  if (code !== 0) fail(`The browser application could not be built.\n${output}`);
  writeStamp(stamp, wanted);
}
