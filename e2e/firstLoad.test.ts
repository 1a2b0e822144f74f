/*
 * Guards the first load in two ways: by the weight of the scripts fetched before the home screen
 * can be used, and by a start in a browser that lacks newer features. The weight is measured on
 * the wire through the browser's debugging protocol, and the lack is imitated by removing
 * functions before the application's scripts run.
 */
import { execFileSync } from 'node:child_process';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { application } from './support/application';
import { signIn } from './support/signIn';

/** The other tabs' scripts come next: a busy machine has them, too, before it shows the text. */
const MOST_KB = 700;
/**
 * In milliseconds. It is long because a start that is too heavy also runs the listing of the parts
 * within the test.
 */
const LISTING_TIME = 240_000;

const app = application();

/** The size on the wire of all scripts that the page fetches until it shows the text. */
async function weighScripts(page: Page, text: string) {
  const session = await page.context().newCDPSession(page);
  await session.send('Network.enable');
  // The sign-in has already fetched these scripts. From the cache they would weigh next to
  // nothing.
  await session.send('Network.setCacheDisabled', { cacheDisabled: true });
  // The event that gives the size doesn't tell the type, so scripts are remembered by their
  // request when the answer begins.
  const scripts = new Set<string>();
  let bytes = 0;
  session.on(
    'Network.responseReceived',
    ({ requestId, type }) => type === 'Script' && scripts.add(requestId),
  );
  session.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) bytes += encodedDataLength;
  });
  await page.goto(app.operator.url);
  await page.getByText(text).waitFor();
  return Math.round(bytes / 1000);
}

test(
  'a start loads little enough for a phone on a slow connection',
  async () => {
    const page = await app.open();
    await signIn(page);
    const size = await weighScripts(page, 'Остаток на счете');
    // A measurement that caught no script would otherwise pass as a very light start.
    expect(size).toBeGreaterThan(0);
    const largest =
      size > MOST_KB ? execFileSync(process.execPath, ['scripts/parts.mjs'], { encoding: 'utf8' }) : '';
    expect(
      size,
      `${size} kB of scripts until the home screen can be used. The largest parts:\n${largest}`,
    ).toBeLessThan(MOST_KB);
  },
  LISTING_TIME,
);

test('older browsers, such as those of iPhones before iOS 15.4, open the application', async () => {
  const page = await app.open();
  // Takes effect only on the next navigation, hence the reload before the sign-in.
  await page.addInitScript(() => {
    for (const name of ['toReversed', 'toSorted', 'toSpliced', 'with', 'at', 'findLast', 'findLastIndex']) {
      Reflect.deleteProperty(Array.prototype, name);
    }
    Reflect.deleteProperty(String.prototype, 'at');
    Reflect.deleteProperty(Object, 'hasOwn');
    // Refuses lookbehind as those browsers do: `(?<=a)b` throws, while the named group
    // `(?<year>a)` passes. Only expressions built by the constructor come through here, not
    // literals.
    globalThis.RegExp = new Proxy(RegExp, {
      construct: (target, given, created) => {
        if (/\(\?<[!=]/.test(String(given[0]))) throw new SyntaxError('Invalid regular expression');
        return Reflect.construct(target, given, created);
      },
    });
  });
  await page.reload();
  await signIn(page);
});
