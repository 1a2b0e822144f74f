import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export type Platform = 'android' | 'ios';

const ROOT = fileURLToPath(new URL('..', import.meta.url));

/** Where `scripts/lib/build.mjs` puts the scripts as they ship, and the native projects that start them. */
const SCRIPTS = join(ROOT, 'dist/phones/_expo/static/js');
const PROJECTS = join(ROOT, 'build/native');

const ROOT_NAMES = {
  android: { file: /\/MainActivity\.kt$/, name: /getMainComponentName\(\): String = "([^"]*)"/ },
  ios: { file: /\/AppDelegate\.swift$/, name: /withModuleName: "([^"]*)"/ },
};

export interface Build {
  platform: Platform;
  script: string;
  /** The root component that the native project asks for. */
  rootName: string;
}

const findFile = (folder: string, wanted: RegExp) => {
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  const found = files
    .map((file) => join(folder, file))
    .find((file) => wanted.test(file.replaceAll('\\', '/')));
  if (!found) throw new Error(`${folder} holds nothing like ${wanted}`);
  return found;
};

export function getBuild(platform: Platform): Build {
  const { file, name } = ROOT_NAMES[platform];
  const starter = readFileSync(findFile(join(PROJECTS, platform), file), 'utf8');
  const rootName = starter.match(name)?.[1];
  if (!rootName) throw new Error(`The native project for ${platform} names no root component`);
  return { platform, script: findFile(join(SCRIPTS, platform), /\.js$/), rootName };
}
