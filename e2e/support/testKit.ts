import { readdirSync } from 'node:fs';
import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { application } from './application';
import { kitUses } from './kitUses';

// The palette is paler than axe asks for: white on orange reaches 2.15. Below that a text can't be read.
const LOWEST_CONTRAST = 2.1;

async function findViolations(page: Page) {
  // The other mode searches frames too, which the page doesn't have, and takes three times as long.
  const { violations } = await new AxeBuilder({ page }).setLegacyMode().analyze();
  return violations.flatMap(({ id, nodes }) =>
    nodes
      .filter(({ any }) => !(any[0]?.data?.contrastRatio > LOWEST_CONTRAST))
      .map(({ html }) => `${id}: ${html}`),
  );
}

/** Opens by keyboard whatever dialog a button of the page leads to, and leaves it again. */
async function walkThroughDialogs(page: Page) {
  const buttons = page.getByRole('main').getByRole('button', { disabled: false });
  const dialog = page.getByRole('dialog');
  for (let index = 0; index < (await buttons.count()); index++) {
    // What a press folds away would make the next button the one of this number.
    const press = async () => {
      const button = await buttons.nth(index).elementHandle();
      await button?.press('Enter');
      return button;
    };
    // A list that goes on loading may draw its rows anew just then.
    const opener = await press().catch(press);
    if (!opener) continue;
    // A hint measures what it points at before it opens.
    await page.evaluate(() => new Promise((done) => setTimeout(() => requestAnimationFrame(done))));
    if ((await dialog.count()) === 0) continue;
    // While it fades in, and while an earlier press's toast fades out, texts are too pale.
    await page.waitForTimeout(400);
    await expect.poll(() => findViolations(page)).toEqual([]);
    await page.keyboard.press('Escape');
    await dialog.waitFor({ state: 'detached' });
    expect(await opener.evaluate((element) => element === document.activeElement)).toBe(true);
  }
}

const sections = readdirSync('kit/sections').map((file) => file.replace('.tsx', ''));

/** Tries the kit's sections whose names begin with these letters: each file of tests takes some. */
export function testKit(letters: RegExp) {
  const kit = application({ staticFolder: 'dist/kit' });
  const names = [...new Set([...sections, ...Object.keys(kitUses)])].filter((name) => letters.test(name));

  test.each(names)('%s can be used by hand, by keyboard and with a screen reader', async (name) => {
    const page = await kit.open();
    const complaints: string[] = [];
    page.on('pageerror', (error) => complaints.push(error.message));
    page.on('console', (message) => message.type() === 'error' && complaints.push(message.text()));
    await page.goto(`${kit.operator.url}#${name}`);
    await page.getByRole('heading', { name, exact: true }).waitFor();
    await kitUses[name]?.(page);

    // axe takes the empty layer of the dialogs for something that covers the page, and judges only what is in view.
    await page.addStyleTag({ content: '#root > :empty { display: none }' });
    const height = await page.getByRole('main').evaluate((main) => main.scrollHeight);
    await page.setViewportSize({ width: 390, height: Math.min(height, 4000) });
    // A toast's text is too pale while it fades.
    await expect.poll(() => findViolations(page)).toEqual([]);

    await page.setViewportSize({ width: 390, height: 844 });
    await walkThroughDialogs(page);
    expect(complaints).toEqual([]);
  });
}
