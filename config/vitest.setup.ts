import Module from 'node:module';
import { afterAll, afterEach, vi } from 'vitest';

// Libraries that call require() themselves must get the browser's versions too.
type Resolver = (request: string, ...rest: unknown[]) => string;
const loader = Module as unknown as { _resolveFilename: Resolver };
const original = loader._resolveFilename;
loader._resolveFilename = (request, ...rest) => {
  if (request === 'react-native') return original('react-native-web', ...rest);
  if (request.startsWith('.')) {
    try {
      return original(`${request}.web`, ...rest);
    } catch {}
  }
  return original(request, ...rest);
};

process.env.TZ ??= 'Europe/Moscow';

/** On a busy machine an answer or a drawing may be late by more than the usual second. */
const PATIENCE_MS = 10_000;
const { waitFor } = vi;
vi.waitFor = (isReached, options) =>
  waitFor(isReached, typeof options === 'number' ? options : { timeout: PATIENCE_MS, ...options });

if (typeof window !== 'undefined') {
  // The secrets' database is missing here, so that all kept values live in memory.
  Object.defineProperty(globalThis, 'localStorage', { value: undefined, configurable: true });

  // A browser ends a page's timers with the page. Here they would go on when its document is gone.
  const begin = globalThis.setTimeout;
  const begun = new Set<NodeJS.Timeout>();
  const beginOnPage = (...given: Parameters<typeof begin>) => {
    const timer = begin(...given);
    begun.add(timer);
    return timer;
  };
  globalThis.setTimeout = Object.defineProperties(
    beginOnPage,
    Object.getOwnPropertyDescriptors(begin),
  ) as typeof begin;
  afterAll(() => begun.forEach(clearTimeout));

  window.ResizeObserver ??= class {
    observe() {}
    unobserve() {}
    disconnect() {}
  };

  // Loaded only now, when the browser's version above is in place.
  const { cleanup, configure, getConfig } = await import('@testing-library/react');
  afterEach(cleanup);
  const { asyncWrapper } = getConfig();
  const { setImmediate } = globalThis;
  configure({
    asyncUtilTimeout: PATIENCE_MS,
    // Buttons take their new handlers a moment after they are drawn: a test that waited for them was sooner at times.
    asyncWrapper: (wait) =>
      asyncWrapper(async () => {
        const result = await wait();
        await new Promise((resolve) => setImmediate(resolve));
        return result;
      }),
  });
}
