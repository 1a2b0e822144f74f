import { spawn } from 'node:child_process';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const ROOT = fileURLToPath(new URL('../..', import.meta.url));

/** Build tools must neither ask questions nor call home, nor change the project's files. */
const QUIET = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_TYPESCRIPT_SETUP: '1',
  CI: '1',
  ...(!process.stdout.isTTY && { NO_COLOR: '1' }),
};

export function start(command, args, { env = {}, stdio = 'inherit' } = {}) {
  return spawn(command, args, {
    cwd: ROOT,
    stdio,
    env: { ...process.env, ...QUIET, ...env },
    // On Windows npm is a script, which only a shell starts.
    shell: process.platform === 'win32' && command === 'npm',
  });
}

/** Runs a command to its end and gives its exit code and, when not shown, its output. */
export function run(command, args, options = {}) {
  return new Promise((resolve) => {
    const child = start(command, args, options);
    const output = [];
    child.stdout?.on('data', (chunk) => output.push(chunk));
    child.stderr?.on('data', (chunk) => output.push(chunk));
    child.on('error', (error) => resolve({ code: 1, output: error.message }));
    child.on('close', (code) => resolve({ code: code ?? 1, output: Buffer.concat(output).toString() }));
  });
}

/** Hands the terminal to one last program: it gets our signals, and we end with it. */
export function become(command, args, options) {
  const child = start(command, args, options);
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => child.kill(signal));
  child.on('close', (code) => process.exit(code ?? 0));
}

export const quietly = { stdio: ['ignore', 'pipe', 'pipe'] };

/** Runs a tool of the project's own packages. */
export const tool = (name, args, options) =>
  run(process.execPath, [join(ROOT, 'node_modules', name), ...args], options);

export function fail(message) {
  console.error(`\n${message}`);
  process.exit(1);
}
