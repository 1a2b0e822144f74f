/*
 * Times a first visit and the home screen's longest task in a slowed browser, each beside the same
 * page with its scripts taken out. Both go through one comparison, which runs the empty page and
 * then the full one, keeps the best time of each and prints the full one with its ratio to the
 * empty one. One server and one browser serve all passes, while each pass has a page of its own.
 */
import type { Browser, Page } from 'playwright-core';
import { signIn } from '../../e2e/support/signIn';
import { startServer } from '../../operator/http';
import { launchBrowser, measureLongestTask, openSlowPage, SLOWDOWN } from './browser';

/** The best of these counts, since a busy machine only adds. */
const PASSES = 3;

/** The page's own frame, with nothing in it that would run. */
const withoutScripts = (page: Page, url: string) =>
  page.route(`${url}/`, async (route) => {
    const response = await route.fetch();
    // The match is greedy but stays within a line: all between a line's first script tag and its
    // last closing one goes too.
    await route.fulfill({ response, body: (await response.text()).replace(/<script.*<\/script>/g, '') });
  });

/**
 * The passes run one after another, as two at once would slow each other down.
 */
const bestOf = async (run: () => Promise<number>) => {
  const times: number[] = [];
  for (let pass = 0; pass < PASSES; pass++) times.push(await run());
  return Math.min(...times);
};

/**
 * A page opened straight from the browser has its own storage and cache, so no pass gains from the
 * one before.
 */
async function onFreshPage<T>(
  browser: Browser,
  run: (opened: Awaited<ReturnType<typeof openSlowPage>>) => Promise<T>,
) {
  const opened = await openSlowPage(browser);
  try {
    return await run(opened);
  } finally {
    await opened.page.close();
  }
}

/** What a first visit costs until the screen takes a press, and what the home screen holds up. */
export async function benchFirstLoad(): Promise<string[]> {
  const server = await startServer({ port: 0, staticFolder: 'dist/web' });
  const browser = await launchBrowser();

  const measureVisit = (isEmpty: boolean) =>
    onFreshPage(browser, async ({ page }) => {
      if (isEmpty) await withoutScripts(page, server.url);
      const start = performance.now();
      await page.goto(server.url);
      // Without scripts nothing replaces the splash, so its appearance ends the empty visit; the
      // full one ends at the login button.
      await (isEmpty ? page.locator('#splash') : page.getByTestId('GoToLogin')).waitFor();
      return performance.now() - start;
    });
  const measureHome = (isEmpty: boolean) =>
    onFreshPage(browser, async ({ page, session }) => {
      await page.goto(server.url);
      // Signing in needs the scripts, so they are taken out only afterwards, and the reload is the
      // first to get the empty frame.
      await signIn(page);
      if (isEmpty) await withoutScripts(page, server.url);
      return measureLongestTask(session, async () => {
        await page.reload();
        await (isEmpty ? page.locator('#splash') : page.getByText('Остаток на счете')).waitFor();
      });
    });
  const compare = async (name: string, run: (isEmpty: boolean) => Promise<number>) => {
    // With 300 ms for the empty page and 1200 ms for the full one, the line says "1200 ms, 4.0 ×".
    const empty = await bestOf(() => run(true));
    const full = await bestOf(() => run(false));
    return `${name}: ${full.toFixed(0)} ms, ${(full / empty).toFixed(1)} × an empty page of the same frame`;
  };

  try {
    const condition = `at a ${SLOWDOWN} times slower processor`;
    return [
      await compare(`A first visit ${condition}`, measureVisit),
      await compare(`The home screen's longest task ${condition}`, measureHome),
    ];
  } finally {
    await browser.close();
    await server.close();
  }
}
