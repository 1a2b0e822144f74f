import { existsSync } from 'node:fs';
import Module from 'node:module';

// The application's modules are loaded as the browser gets them: import this file first.
type Resolver = (request: string, ...rest: unknown[]) => string;
const loader = Module as unknown as { _resolveFilename: Resolver };
const original = loader._resolveFilename;

Object.assign(globalThis, { __DEV__: false });
process.env.EXPO_OS = 'web';

loader._resolveFilename = (request, ...rest) => {
  const file = original(request === 'react-native' ? 'react-native-web' : request, ...rest);
  const browserFile = file.replace(/(\.(?:tsx?|js))$/, '.web$1');
  return browserFile !== file && existsSync(browserFile) ? browserFile : file;
};
