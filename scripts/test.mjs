import { readFileSync, rmSync } from 'node:fs';
import { ensureBrowser } from './lib/browser.mjs';
import { makePictures } from './lib/build.mjs';
import { ensurePackages } from './lib/install.mjs';
import { fail, quietly, run, tool } from './lib/run.mjs';

// The tests sign in to the local operator, also where the settings name real servers.
process.env.EXPO_NO_DOTENV = '1';
for (const name of Object.keys(process.env)) {
  if (name.startsWith('EXPO_PUBLIC_')) delete process.env[name];
}

const tally = { passed: 0, failed: 0 };
let isThrough = false;

// The tally is the last line also of a run that a failed installation or build has stopped.
process.on('exit', () => {
  if (!isThrough) tally.failed++;
  console.log(`\n${tally.passed} passed, ${tally.failed} failed`);
});

async function check(name, file, args) {
  const { code, output } = await tool(file, args, quietly);
  const isGood = code === 0;
  tally[isGood ? 'passed' : 'failed']++;
  console.log(`${isGood ? 'ok    ' : 'FAILED'} ${name}`);
  if (!isGood) console.log(output);
}

/** Runs one set of tests and adds what its report counts. A run that leaves no report has failed. */
async function tests(name, config, options = {}) {
  const report = `build/${name}.json`;
  rmSync(report, { force: true });
  if (!options.stdio) console.log(`\n${name}`);
  const { code, output } = await tool(
    'vitest/vitest.mjs',
    ['run', '--config', config, '--reporter=dot', '--reporter=json', `--outputFile.json=${report}`],
    options,
  );
  if (options.stdio) console.log(`\n${name}\n${output}`);
  let counted = { numPassedTests: 0, numFailedTests: 0 };
  try {
    counted = JSON.parse(readFileSync(report, 'utf8'));
  } catch {
    console.log('The run ended without a report.');
  }
  tally.passed += counted.numPassedTests;
  tally.failed += counted.numFailedTests || (code === 0 ? 0 : 1);
}

/** Builds what a set of tests needs, beside whatever else runs. */
async function build(set) {
  const { code, output } = await run(process.execPath, ['scripts/testBuilds.mjs', set], quietly);
  if (code !== 0) fail(output);
}

await ensurePackages();
await makePictures();
const buildingPhones = build('phones');
const buildingPage = build('browser');
const findingBrowser = ensureBrowser();
await Promise.all([
  check('types: browser', 'typescript/bin/tsc', ['-p', '.']),
  check('types: Android', 'typescript/bin/tsc', ['-p', 'config/tsconfig.android.json']),
  check('types: iOS', 'typescript/bin/tsc', ['-p', 'config/tsconfig.ios.json']),
  check('lint and format', '@biomejs/biome/bin/biome', ['check', '--error-on-warnings', '.']),
]);
await tests('unit tests', 'vitest.config.ts');

const testingPhones = buildingPhones.then(() => tests('phone tests', 'phones/tests.config.ts', quietly));
await buildingPage;
const browser = await findingBrowser;
if (browser) {
  await tests('browser tests', 'e2e/vitest.config.ts', { env: { BROWSER_PATH: browser } });
} else {
  tally.failed++;
  console.log(
    process.env.BROWSER_PATH
      ? `FAILED browser tests: BROWSER_PATH names no browser that runs: ${process.env.BROWSER_PATH}`
      : 'FAILED browser tests: no browser was found and none could be installed. Name one in BROWSER_PATH.',
  );
}
await testingPhones;

isThrough = true;
process.exit(tally.failed ? 1 : 0);
