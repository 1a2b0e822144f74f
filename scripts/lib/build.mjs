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
];
const SETTINGS = ['.env', '.env.local'];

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
export const bundle = (platform, folder, options = []) =>
  tool('expo/bin/cli', ['export', '--platform', platform, '--output-dir', folder, ...options], quietly);

/** Builds a page into its folder unless what is there already matches the sources and settings. */
async function ensureBuild(name, folder, wanted, build) {
  const stamp = `${folder}/.built`;
  if (isFresh(stamp, wanted)) return;
  console.log(`Building ${name}…`);
  await makePictures();
  const { code, output } = await build();
  if (code !== 0) fail(`Could not build ${name}.\n${output}`);
  writeStamp(stamp, wanted);
}

export function ensureWebBuild() {
  const files = process.env.EXPO_NO_DOTENV ? SOURCES : [...SOURCES, ...SETTINGS];
  return ensureBuild('the browser application', WEB_FOLDER, fingerprint(files, settings()), () =>
    bundle('web', WEB_FOLDER),
  );
}

export const ensureKitBuild = () =>
  ensureBuild('the page of the UI kit', 'dist/kit', fingerprint([...SOURCES, 'kit']), () =>
    tool('vite/bin/vite.js', ['build', '--config', 'kit/vite.config.ts'], quietly),
  );
