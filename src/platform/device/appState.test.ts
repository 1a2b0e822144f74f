// @vitest-environment jsdom
import { expect, it } from 'vitest';
import { getAppState, onAppStateChange, type TAppState } from './appState.web';

it('tells that a page is left, and that the browser’s own button has brought it back', () => {
  const told: TAppState[] = [];
  const stop = onAppStateChange((state) => told.push(state));
  // The first `pageshow` tells nothing, as the page hasn't been left yet; `pagehide` then tells
  // two states, background before leaving.
  for (const event of ['pageshow', 'pagehide']) window.dispatchEvent(new Event(event));
  // Once the page is left, a change of visibility is no longer told.
  document.dispatchEvent(new Event('visibilitychange'));
  expect(getAppState()).toBe('leaving');
  window.dispatchEvent(new Event('pageshow'));
  stop();
  window.dispatchEvent(new Event('pagehide'));
  expect(told).toEqual(['background', 'leaving', 'active']);
});
