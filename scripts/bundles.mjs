import { bundle } from './lib/build.mjs';

let isBroken = false;
for (const platform of ['android', 'ios']) {
  const { code, output } = await bundle(platform, `dist/${platform}`);
  console.log(`${code === 0 ? 'ok    ' : 'FAILED'} bundle: ${platform}`);
  if (code !== 0) {
    isBroken = true;
    console.log(output);
  }
}
process.exit(isBroken ? 1 : 0);
