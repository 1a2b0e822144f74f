import { makePictures } from './lib/build.mjs';
import { ensurePackages } from './lib/install.mjs';
import { tool } from './lib/run.mjs';

// Builds and starts the application on a phone or simulator; needs that platform's own tool chain.
const [platform, ...rest] = process.argv.slice(2);
await ensurePackages();
await makePictures();
const { code } = await tool('expo/bin/cli', [`run:${platform}`, ...rest], { env: { CI: '' } });
process.exit(code);
