import { readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fail, ROOT } from './run.mjs';

const MARK = 'addHandlersOnce';

/**
 * The package gives a headset's button one more handler at each "play" and removes none: after the second they undo
 * each other. Handlers that are set once serve whichever sound plays. `package.json` has the package built from source.
 */
const HEADSET = {
  file: 'node_modules/expo-audio/ios/MediaController.swift',
  changes: [
    [
      '  private func enableRemoteCommands(options: LockScreenOptions?) {\n',
      `  private lazy var ${MARK}: Void = self.addHandlers()\n\n  private func addHandlers() {\n`,
    ],
    [
      '\n    remoteCommandCenter.playCommand.isEnabled = true\n',
      `  }\n\n  private func enableRemoteCommands(options: LockScreenOptions?) {\n    _ = ${MARK}\n$&`,
    ],
    [/\n *\/\/ Remove event targets\n(.*\.removeTarget\(self\)\n)+/, ''],
  ],
};

/** Mends what an installed package gets wrong, since every installation brings it back. */
export function patchPackages() {
  const path = join(ROOT, HEADSET.file);
  const source = readFileSync(path, 'utf8');
  if (source.includes(MARK)) return;
  const patched = HEADSET.changes.reduce((text, [place, change]) => {
    const next = text.replace(place, change);
    if (next === text)
      fail(`${HEADSET.file} has changed: see whether scripts/lib/patches.mjs is still needed.`);
    return next;
  }, source);
  // The file itself may be shared with other projects, and another command may be doing the same.
  const next = `${path}.${process.pid}`;
  writeFileSync(next, patched);
  renameSync(next, path);
}
