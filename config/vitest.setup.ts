import Module from 'node:module';

// Libraries that call require('react-native') themselves must get the browser's version too.
type Resolver = (request: string, ...rest: unknown[]) => string;
const loader = Module as unknown as { _resolveFilename: Resolver };
const original = loader._resolveFilename;
loader._resolveFilename = (request, ...rest) =>
  original(request === 'react-native' ? 'react-native-web' : request, ...rest);

process.env.TZ ??= 'Europe/Moscow';

if (typeof window !== 'undefined') {
  window.ResizeObserver ??= class {
    observe() {}
    unobserve() {}
    disconnect() {}
  };
}
