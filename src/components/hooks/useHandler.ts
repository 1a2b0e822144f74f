import { useCallback, useLayoutEffect, useRef } from 'react';

/**
 * A handler that never changes its identity and always runs the newest function: memoised rows and gestures
 * keep it without going stale. Not to be called while drawing. It also stands in for useEffectEvent, which
 * inside memo() keeps running its first function in this React version.
 */
export const useHandler = <Args extends unknown[], Result>(handler: (...args: Args) => Result) => {
  const newest = useRef(handler);
  useLayoutEffect(() => {
    newest.current = handler;
  });
  return useCallback((...args: Args) => newest.current(...args), []);
};
