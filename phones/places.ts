import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';

/** The script's errors name places of the bundle by this. */
export const SCRIPT_NAME = 'application.js';
const PLACE = /[^\s(]*application\.js:(\d+):(\d+)/;

const maps = new Map<string, SourceMap>();
function getMap(script: string) {
  const map = maps.get(script) ?? new SourceMap(JSON.parse(readFileSync(`${script}.map`, 'utf8')));
  maps.set(script, map);
  return map;
}

/** An error's stack with the places in the sources, without those in packages and in this tool. */
export function readable(error: unknown, script: string): string {
  const lines = String((error as Error | undefined)?.stack ?? error).split('\n');
  const sources = lines.flatMap((line) => {
    if (!/^\s+at /.test(line)) return line;
    const [place, row, column] = line.match(PLACE) ?? [];
    const found = place && getMap(script).findEntry(Number(row) - 1, Number(column) - 1);
    if (!found || !('originalSource' in found) || found.originalSource.includes('node_modules')) return [];
    return line.replace(place, `${found.originalSource.replace(/^\//, '')}:${found.originalLine + 1}`);
  });
  // An error that never passed the project's own code keeps the places in the bundle.
  return (sources.some((line) => /^\s+at /.test(line)) ? sources : lines.slice(0, 12)).join('\n');
}
