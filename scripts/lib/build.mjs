import { copyFileSync, mkdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fail, quietly, ROOT, tool } from './run.mjs';
import { spreadSharedScripts } from './sharedScripts.mjs';
import { fingerprint, isFresh, writeStamp } from './stamp.mjs';

export const WEB_FOLDER = 'dist/web';
const PHONES_FOLDER = 'dist/phones';
const NATIVE_FOLDER = 'build/native';
const SOURCES = [
  'src',
  'index.ts',
  'app.config.js',
  'metro.config.js',
  'babel.config.js',
  'public',
  'config',
  'assets',
  'scripts/pictures.ts',
  'scripts/lib/build.mjs',
  'scripts/lib/sharedScripts.mjs',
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

/** Without a key the phones' push service isn't even started. */
const WITH_PUSHES = { EXPO_PUBLIC_ONESIGNAL_API_KEY: 'made-up' };

/**
 * A file that users send each other may hold a script, and opened in a tab of its own it would read the sign-in. The
 * development server, which has scripts in its page, does without this.
 */
const CONTENT_POLICY = `<meta
      http-equiv="Content-Security-Policy"
      content="script-src 'self'; object-src 'none'; base-uri 'none'"
    />`;

function allowOwnScriptsOnly(folder) {
  const pageFile = join(ROOT, folder, 'index.html');
  const page = readFileSync(pageFile, 'utf8');
  writeFileSync(pageFile, page.replace('<head>', `<head>\n    ${CONTENT_POLICY}`));
}

/** Bundles the application for one platform. */
export async function bundle(platform, folder, options = []) {
  const result = await tool(
    'expo/bin/cli',
    ['export', '--platform', platform, '--output-dir', folder, ...options],
    { ...quietly, env: platform === 'web' ? {} : WITH_PUSHES },
  );
  if (platform === 'web' && result.code === 0) {
    spreadSharedScripts(folder);
    allowOwnScriptsOnly(folder);
  }
  return result;
}

/** Makes both native projects in a folder of their own: those of a developer may hold changes. */
function makeNativeProjects() {
  const folder = join(ROOT, NATIVE_FOLDER);
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(join(folder, 'build'), { recursive: true });
  for (const file of ['package.json', 'app.config.js']) copyFileSync(join(ROOT, file), join(folder, file));
  for (const part of ['node_modules', 'config', 'build/pictures']) {
    symlinkSync(join(ROOT, part), join(folder, part), 'junction');
  }
  return tool('expo/bin/cli', ['prebuild', '--no-install', NATIVE_FOLDER], quietly);
}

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

/** Both phones' scripts as they ship, but readable for more than the phones' engine, and the native projects. */
export function ensurePhoneBuild() {
  const wanted = fingerprint([...SOURCES, 'package.json', 'scripts/lib/build.mjs'], settings());
  return ensureBuild('the phone applications', PHONES_FOLDER, wanted, async () => {
    const results = await Promise.all([
      makeNativeProjects(),
      bundle('android', PHONES_FOLDER, ['--platform', 'ios', '--no-bytecode', '--source-maps']),
    ]);
    return results.find(({ code }) => code !== 0) ?? results[0];
  });
}
