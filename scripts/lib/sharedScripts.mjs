import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from './run.mjs';

const SCRIPTS = '_expo/static/js/web';
/** The bundler gives each module a line: its code, its number and the numbers of those that it needs. */
const MODULE = /^__d\(.*,(\d+),(\[[\d,]*\]|\{.*\})\);?$/;

const modulesOf = (script) =>
  script.split('\n').flatMap((line) => {
    const [, id, needed] = MODULE.exec(line) ?? [];
    return id ? [{ id, needed: needed.match(/\d+(?=[,\]}])/g) ?? [], line }] : [];
  });

/** What most screens need stands in one file, and what many do in another. */
const PARTS = [0.4, 0.08];
/** As much code as this, needed by the same few screens, gets a file of its own: the tables of phone numbers. */
const LARGE = 20_000;

function groupBy(items, getKey) {
  const groups = new Map();
  for (const item of items) {
    const key = getKey(item);
    groups.set(key, [...(groups.get(key) ?? []), item]);
  }
  return groups;
}

/** The shared modules that each screen needs, directly or through others. */
function findWanted(files, shared, read) {
  const wantedBy = new Map();
  for (const file of files) {
    const wanted = new Set();
    const want = ({ needed }) => {
      for (const id of needed) {
        if (!shared.has(id) || wanted.has(id)) continue;
        wanted.add(id);
        want(shared.get(id));
      }
    };
    modulesOf(read(file)).forEach(want);
    wantedBy.set(file, wanted);
  }
  return wantedBy;
}

/** The modules of each shared file. What few screens need is in none. */
function groupShared(shared, wantedBy) {
  const screensOf = (id) => [...wantedBy.keys()].filter((file) => wantedBy.get(file).has(id));
  const together = groupBy(shared.keys(), (id) => screensOf(id).join());
  const files = groupBy(together.entries(), ([screens, ids]) => {
    const part = PARTS.findIndex((least) => screens.split(',').length >= least * wantedBy.size);
    const size = ids.reduce((sum, id) => sum + shared.get(id).line.length, 0);
    return part !== 0 && size > LARGE ? screens : part;
  });
  files.delete(-1);
  return [...files.values()].map((sets) => sets.flatMap(([, ids]) => ids));
}

/** Runs in the page before the bundler's loader is there. A screen's address ends with the numbers of its shared files. */
function loadSharedFirst(sharedFiles) {
  let load;
  Object.defineProperty(globalThis, '__loadBundleAsync', {
    get: () => load,
    set: (loadScript) => {
      load = async (path) => {
        const [address, numbers] = path.split('#');
        if (numbers) {
          // The screen comes at the same time, but must not run without what it needs.
          const hint = { rel: 'preload', as: 'script', href: address };
          document.head.append(Object.assign(document.createElement('link'), hint));
          await Promise.all(numbers.split(',').map((number) => loadScript(sharedFiles[number])));
        }
        return loadScript(address);
      };
    },
  });
}

/**
 * What two screens share would be loaded with every start. Here it comes with the first screen that needs it: what many
 * need in a few files of its own, anything else in each screen's file, and the page takes the first copy that comes.
 * The files get new names, because browsers keep them by name for good.
 */
export function spreadSharedScripts(folder) {
  const scripts = join(ROOT, folder, SCRIPTS);
  const pageFile = join(ROOT, folder, 'index.html');
  const page = readFileSync(pageFile, 'utf8');
  const tag = new RegExp(`<script src="/${SCRIPTS}/(__common-[^"]+)"[^>]*></script>`).exec(page);
  if (!tag) return;
  const [sharedTag, sharedFile] = tag;
  const read = (file) => readFileSync(join(scripts, file), 'utf8');
  const shared = new Map(modulesOf(read(sharedFile)).map((module) => [module.id, module]));
  const toText = (ids) => ids.map((id) => `${shared.get(id).line}\n`).join('');

  const files = readdirSync(scripts).filter((file) => file.endsWith('.js') && file !== sharedFile);
  const release = createHash('sha256')
    .update([sharedFile, ...files].join())
    .update(read(sharedFile))
    .digest();
  const stamp = (name) => createHash('sha256').update(name).update(release).digest('hex').slice(0, 32);
  const names = new Map(files.map((file) => [file, file.replace(/[0-9a-f]{32}(?=\.js$)/, stamp(file))]));

  const isAtStart = (file) => page.includes(`/${file}"`);
  const firstScript = files.find(isAtStart);
  const wantedBy = findWanted(
    files.filter((file) => !isAtStart(file)),
    shared,
    read,
  );
  const groups = groupShared(shared, wantedBy);
  const grouped = new Set(groups.flat());
  const sharedNames = groups.map((_, number) => `shared-${stamp(String(number))}.js`);
  const loader = `(${loadSharedFirst})(${JSON.stringify(sharedNames.map((name) => `/${SCRIPTS}/${name}`))});`;
  const addressOf = (file) => {
    const wanted = wantedBy.get(file) ?? new Set();
    const numbers = [...groups.keys()].filter((number) => groups[number].some((id) => wanted.has(id)));
    return [names.get(file) ?? file, numbers.join()].filter(Boolean).join('#');
  };
  const rename = (text) => text.replace(/[\w.-]+-[0-9a-f]{32}\.js/g, addressOf);

  for (const [file, name] of names) {
    const wanted = [...(wantedBy.get(file) ?? [])].filter((id) => !grouped.has(id));
    const added = file === firstScript ? loader : toText(wanted);
    writeFileSync(join(scripts, file), added + rename(read(file)));
    renameSync(join(scripts, file), join(scripts, name));
    const map = join(scripts, `${file}.map`);
    if (existsSync(map)) renameSync(map, join(scripts, `${name}.map`));
  }
  for (const [number, ids] of groups.entries())
    writeFileSync(join(scripts, sharedNames[number]), toText(ids));
  writeFileSync(pageFile, rename(page.replace(sharedTag, '')));
  rmSync(join(scripts, sharedFile));
}
