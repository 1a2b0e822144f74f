import type { Page } from 'playwright-core';
import { signIn } from '../../e2e/support/signIn';
import { startServer } from '../../operator/http';
import { launchBrowser, measureLongestTask, SETTLED } from './browser';

const HELD = 50_000;
const PAGE = 100;
const PASSES = 3;
const HALF_A_YEAR = 179 * 24 * 3600 * 1000;
/** Points of a wheel turn: the whole list in some hundred steps, much faster than a finger. */
const TURN = 20_000;

/** Lets the first page bring all that the list is to hold, and further ones go on from there. */
const holdAtOnce = (page: Page) =>
  page.route(/graphql/, (route) => {
    const body = route.request().postData() ?? '';
    if (!body.includes('callsHistoryRequest')) return route.continue();
    const start = new Date(Date.now() - HALF_A_YEAR).toISOString().slice(0, 10);
    const postData = body
      .replace(/(start_date: *\\")[\d-]+/, `$1${start}`)
      .replace(/limit: *\d+/, /offset: *0\b/.test(body) ? `limit: ${HELD}` : '$&')
      .replace(/offset: *([1-9]\d*)/, (_, offset) => `offset: ${Number(offset) + HELD - PAGE}`);
    return route.continue({ postData });
  });

/** How long a call centre's whole history holds up the page, at the machine's normal speed. */
export async function benchHistory(): Promise<string[]> {
  const server = await startServer({ port: 0, staticFolder: 'dist/web' });
  const browser = await launchBrowser();
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    const session = await page.context().newCDPSession(page);
    await page.goto(server.url);
    await signIn(page, 'busy');
    await holdAtOnce(page);
    const hint = page.getByText('Перейти к истории вызовов');
    while (!(await hint.isVisible())) {
      await page
        .getByRole('tab', { name: 'История' })
        .click({ timeout: 500 })
        .catch(() => undefined);
    }
    await hint.click();
    const list = page.getByRole('list').last();
    const height = () => list.evaluate((element) => element.scrollHeight);
    await page.getByRole('listitem').nth(5).waitFor({ timeout: 120_000 });
    await page.waitForTimeout(SETTLED);

    // The best of some passes counts: a busy machine only adds.
    let scrolling = Number.POSITIVE_INFINITY;
    let further = Number.POSITIVE_INFINITY;
    const before = await height();
    for (let pass = 0; pass < PASSES; pass++) {
      await list.evaluate((element) => {
        element.scrollTop = 0;
      });
      await page.waitForTimeout(SETTLED);
      const down = await measureLongestTask(session, async () => {
        await page.mouse.move(200, 600);
        // The last stretch would ask for a further page.
        for (let left = (await height()) - TURN; left > TURN; left -= TURN) {
          await page.mouse.wheel(0, TURN);
          await page.waitForTimeout(16);
        }
      });
      const held = await height();
      const more = await measureLongestTask(session, async () => {
        while ((await height()) <= held + PAGE) {
          await page.mouse.wheel(0, TURN);
          await page.waitForTimeout(200);
        }
      });
      scrolling = Math.min(scrolling, down);
      further = Math.min(further, more);
    }
    const calls = Math.round(before / 64 / 1000) * 1000;
    return [
      `The history of ${calls} calls, longest task: scrolling from top to bottom ${scrolling.toFixed(0)} ms, a further page ${further.toFixed(0)} ms`,
    ];
  } finally {
    await browser.close();
    await server.close();
  }
}
