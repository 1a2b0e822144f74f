import Module from 'node:module';
import { fileURLToPath } from 'node:url';
import '../scripts/bench/browserModules';

// As while it is being built: a change without its line in the table of stale things stops the story.
Object.assign(globalThis, { __DEV__: true });

// There is no page to draw a system dialog on. Whoever plays the user answers it instead.
type Resolver = (request: string, ...rest: unknown[]) => string;
const loader = Module as unknown as { _resolveFilename: Resolver };
const original = loader._resolveFilename;
const dialogs = fileURLToPath(new URL('./dialogs.ts', import.meta.url).href);

loader._resolveFilename = (request, ...rest) => {
  const file = original(request, ...rest);
  return /[\\/]src[\\/]platform[\\/]dialogs[\\/]dialogs\.web\.ts$/.test(file) ? dialogs : file;
};
