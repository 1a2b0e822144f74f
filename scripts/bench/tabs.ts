import type { Page } from 'playwright-core';
import { signIn } from '../../e2e/support/signIn';
import { startServer } from '../../operator/http';
import { launchBrowser, openSlowPage, SLOWDOWN } from './browser';

/** The best of these counts, since a busy machine only adds. */
const PASSES = 3;
/** The home screen has all its cards, and the other tabs' scripts have come. */
const RESTED = 10_000;

/** Each tab with something that stands on it once it can be used. */
const tabs = {
  // A call's time.
  История: /^\d\d:\d\d$/,
  Сотрудники: 'Олег Белов',
  Финансы: 'Весь месяц',
  Еще: 'Выйти',
};

/** From the press until the tab shows what it is there for. */
async function measureOpening(page: Page, name: string, content: string | RegExp) {
  const tab = page.getByRole('tab', { name });
  const start = performance.now();
  await tab.click();
  await page.getByText(content, { exact: true }).filter({ visible: true }).first().waitFor();
  return performance.now() - start;
}

/** The tabs take no presses in the first three seconds. */
const LOCKED = 3500;

/** On its first opening a hint covers the history, and its calls come after that. */
async function closeHint(page: Page) {
  await page.waitForTimeout(LOCKED);
  await page.getByRole('tab', { name: 'История' }).click();
  await page.getByRole('button', { name: /^Перейти / }).click();
}

/** What opening a tab for the first time costs beside returning to it. */
export async function benchTabs(): Promise<string[]> {
  const server = await startServer({ port: 0, staticFolder: 'dist/web' });
  const browser = await launchBrowser();
  const first: Record<string, number> = {};
  const again: Record<string, number> = {};
  const note = (times: Record<string, number>, name: string, time: number) => {
    times[name] = Math.min(times[name] ?? time, time);
  };
  try {
    for (let pass = 0; pass < PASSES; pass++) {
      const { page } = await openSlowPage(browser);
      await page.goto(server.url);
      await signIn(page);
      await closeHint(page);
      await page.reload();
      await page.waitForTimeout(RESTED);
      for (const [name, content] of Object.entries(tabs)) {
        note(first, name, await measureOpening(page, name, content));
      }
      for (const [name, content] of Object.entries(tabs)) {
        note(again, name, await measureOpening(page, name, content));
      }
      await page.close();
    }
  } finally {
    await browser.close();
    await server.close();
  }
  return Object.keys(tabs).map((name) => {
    const ratio = (first[name] / again[name]).toFixed(1);
    return `The tab ${name} for the first time, at a ${SLOWDOWN} times slower processor: ${first[name].toFixed(0)} ms, ${ratio} × a return to it`;
  });
}
