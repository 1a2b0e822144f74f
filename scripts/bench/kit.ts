/*
 * Builds the kit into a temporary folder, serves it and measures the longest task of each step in
 * a set of scenes on a slowed page. A scene names a section, opened through the address's hash,
 * and steps that run in order on the same page, so a later step finds what an earlier one has
 * left. The passes repeat the whole scene, and each step keeps its own best time for the printed
 * line.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { build } from 'vite';
import { startServer } from '../../operator/http';
import { launchBrowser, measureLongestTask, openSlowPage, SETTLED, SLOWDOWN } from './browser';

/** The first pass also compiles the code; the best of the others counts, since a busy machine only adds. */
const PASSES = 4;

type Step = [name: string, act: (page: Page) => Promise<unknown>];

/**
 * Forty turns about a frame apart: a step of 300 asks for 12,000 pixels in all, one of 60 for
 * 2400.
 */
const scrollBy = (step: number) => async (page: Page) => {
  await page.mouse.move(200, 600);
  for (let turn = 0; turn < 40; turn++) {
    await page.mouse.wheel(0, step);
    await page.waitForTimeout(16);
  }
};
const scroll = scrollBy(300);
/**
 * The button stays down at the end, so the letting go isn't measured; the pass releases it after
 * its last step.
 */
const drag = async (page: Page) => {
  await page.mouse.move(195, 600);
  await page.mouse.down();
  for (let y = 600; y < 720; y += 5) {
    await page.mouse.move(195, y);
    await page.waitForTimeout(16);
  }
};
/**
 * The whole name must match, or a short one such as "Все" would also find buttons that merely
 * contain it.
 */
const press = (name: string) => (page: Page) => page.getByRole('button', { name, exact: true }).click();

/**
 * The order of steps matters: the list of 1000 rows must be shown before it can be scrolled.
 */
const scenes: Record<string, { section: string; steps: Step[] }> = {
  'A list of 1000 rows': {
    section: 'Choices',
    steps: [
      ['showing', press('Показать')],
      ['scrolling', scroll],
      ['choosing', (page) => page.getByRole('radio').last().click()],
    ],
  },
  'A paged list of 50,000 rows': {
    section: 'LongLists',
    steps: [
      ['reading with pages coming', scrollBy(60)],
      ['showing all', press('Все')],
      ['reading', scrollBy(60)],
      ['flinging', scroll],
    ],
  },
  'A picker of 5000 employees': {
    section: 'ChoicePages',
    steps: [
      ['choosing', (page) => page.getByRole('checkbox').nth(5).click()],
      ['typing', (page) => page.getByRole('textbox').pressSequentially('ирина', { delay: 80 })],
      ['scrolling', scrollBy(60)],
    ],
  },
  'A search over 5000 rows': {
    section: 'Search',
    steps: [
      ['typing', (page) => page.getByPlaceholder('Фамилия').pressSequentially('анна', { delay: 80 })],
      ['scrolling', scroll],
    ],
  },
  'A sheet': {
    section: 'Sheets',
    steps: [
      ['opening', press('Лист с двумя страницами')],
      ['dragging', drag],
    ],
  },
};

/** How long the kit's longest tasks hold up a slow phone's browser; above 50 ms a finger notices. */
export async function benchKit(): Promise<string[]> {
  const folder = mkdtempSync(join(tmpdir(), 'kit-'));
  await build({
    configFile: 'kit/vite.config.ts',
    mode: 'bench',
    logLevel: 'error',
    build: { outDir: folder, emptyOutDir: true },
  });
  const server = await startServer({ port: 0, staticFolder: folder });
  const browser = await launchBrowser();
  try {
    const { page, session } = await openSlowPage(browser);
    const lines: string[] = [];
    for (const [title, { section, steps }] of Object.entries(scenes)) {
      // One place for each step, at infinity so that the first counted time replaces it.
      const best = steps.map(() => Number.POSITIVE_INFINITY);
      await page.goto(`${server.url}#${section}`);
      for (let pass = 0; pass < PASSES; pass++) {
        // Another section in between starts this one anew, with its code still compiled.
        await page.goto(`${server.url}#Theme`);
        // Only once this heading is there has the section really been left; a change of the hash
        // alone doesn't reload the page.
        await page.getByRole('heading', { name: 'Theme' }).waitFor();
        await page.goto(`${server.url}#${section}`);
        await page.waitForTimeout(SETTLED);
        for (const [index, [, act]] of steps.entries()) {
          const time = await measureLongestTask(session, () => act(page));
          // Times of 90, 40, 55 and 42 ms give 40: pass 0 is run but not counted.
          if (pass > 0) best[index] = Math.min(best[index] ?? time, time);
        }
        // Lets go of a drag and sends Escape, so that the next pass doesn't begin with a pressed
        // button.
        await page.mouse.up();
        await page.keyboard.press('Escape');
      }
      const times = steps.map(([name], index) => `${name} ${best[index]?.toFixed(0)} ms`);
      lines.push(`${title}, longest task at a ${SLOWDOWN} times slower processor: ${times.join(', ')}`);
    }
    return lines;
  } finally {
    await browser.close();
    await server.close();
    // The folder goes last, once the server that reads from it is closed.
    rmSync(folder, { recursive: true });
  }
}
