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

/**
 * What two screens share would be loaded with every start. Here each screen gets the shared modules that it needs:
 * the page takes the first copy that comes and leaves out all others. The files get new names, because browsers keep
 * them by name for good.
 */
export function spreadSharedScripts(folder) {
  const scripts = join(ROOT, folder, SCRIPTS);
  const pageFile = join(ROOT, folder, 'index.html');
  const page = readFileSync(pageFile, 'utf8');
  const tag = new RegExp(`<script src="/${SCRIPTS}/(__common-[^"]+)"[^>]*></script>`).exec(page);
  if (!tag) return;
  const [sharedTag, sharedFile] = tag;
  const source = readFileSync(join(scripts, sharedFile), 'utf8');
  const shared = new Map(modulesOf(source).map((module) => [module.id, module]));
  const stamp = (name) => createHash('sha256').update(name).update(source).digest('hex').slice(0, 32);

  const isAtStart = (file) => page.includes(`/${file}"`);
  const files = readdirSync(scripts).filter((file) => file.endsWith('.js') && file !== sharedFile);
  const names = new Map(files.map((file) => [file, file.replace(/[0-9a-f]{32}(?=\.js$)/, stamp(file))]));
  const rename = (text) => text.replace(/[\w.-]+-[0-9a-f]{32}\.js/g, (file) => names.get(file) ?? file);

  for (const [file, name] of names) {
    const text = readFileSync(join(scripts, file), 'utf8');
    const wanted = new Set();
    const want = ({ needed }) => {
      for (const id of needed) {
        if (!shared.has(id) || wanted.has(id)) continue;
        wanted.add(id);
        want(shared.get(id));
      }
    };
    if (!isAtStart(file)) modulesOf(text).forEach(want);
    const added = [...wanted].map((id) => `${shared.get(id).line}\n`).join('');
    writeFileSync(join(scripts, file), rename(added + text));
    renameSync(join(scripts, file), join(scripts, name));
    const map = join(scripts, `${file}.map`);
    if (existsSync(map)) renameSync(map, join(scripts, `${name}.map`));
  }
  writeFileSync(pageFile, rename(page.replace(sharedTag, '')));
  rmSync(join(scripts, sharedFile));
}
