/*
 * Plays recordings and voice messages through the page and judges by what a user could notice: the
 * buttons for pause and play, the position of the slider, the focus and the saved file. The tests
 * sign in, open a list by openFromMenu and start one of its rows. The time played is polled
 * through played, since sound moves on by itself.
 */
import type { Locator, Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { application } from './support/application';
import { openMore } from './support/openMore';
import { signIn } from './support/signIn';

const app = application();

beforeEach(() => app.operator.operator.faults.clear());

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function openFromMenu(page: Page, entry: string) {
  await openMore(page);
  await button(page, entry).click();
}

/** Seconds that the player has got to. */
const played = async (page: Page) => Number(await page.getByRole('slider').getAttribute('aria-valuenow'));

test('a recording sounds, goes on after an expired sign-in, is sought, read and saved', async () => {
  const page = await app.open();
  await signIn(page);
  await openFromMenu(page, 'Записи разговоров');
  const share = button(page, 'Поделиться записью');
  await share.first().waitFor();

  // The list is loaded by now, so the sign-in runs out just before the sound is asked for.
  app.operator.operator.expireTokens();
  await page.getByRole('listitem').nth(2).getByRole('button').first().click();
  await button(page, 'Пауза').waitFor();
  await button(page, 'Расшифровка').click();
  await expect.poll(() => played(page)).toBeGreaterThan(0);
  // A value above 0 could also stand still; only a second, higher one shows that the sound goes
  // on.
  const before = await played(page);
  await expect.poll(() => played(page)).toBeGreaterThan(before);

  const { width = 0 } = (await page.getByRole('slider').boundingBox()) ?? {};
  // Half the width stands for half the length, with two seconds of tolerance: in a recording of 60
  // seconds the position must come to more than 28.
  await page.getByRole('slider').click({ position: { x: width / 2, y: 22 } });
  const length = Number(await page.getByRole('slider').getAttribute('aria-valuemax'));
  await expect.poll(() => played(page)).toBeGreaterThan(length / 2 - 2);
  await button(page, 'Пауза').click();
  await button(page, 'Слушать').waitFor();

  // The wait begins before the click, or a quick download could be missed.
  const download = page.waitForEvent('download');
  await share.last().click();
  expect((await download).suggestedFilename()).toMatch(/^Вызов .*\.mp3$/);
});

test('a recording of a list that ends within the window goes on, and Escape closes its player', async () => {
  const page = await app.open();
  await signIn(page, 'calls');
  await openFromMenu(page, 'Записи разговоров');
  await page.getByRole('listitem').nth(1).getByRole('button').first().click();
  await button(page, 'Расшифровка').click();
  await expect.poll(() => played(page)).toBeGreaterThan(0);
  await page.keyboard.press('Escape');
  await page.getByRole('slider').waitFor({ state: 'detached' });
  // Only the slider has gone with Escape. The pause button that remains shows that the sound still
  // plays.
  await button(page, 'Пауза').waitFor();
});

test('for the keyboard the player comes right after the row that started it', async () => {
  const page = await app.open();
  await signIn(page);
  await openFromMenu(page, 'Записи разговоров');
  const row = page.getByRole('listitem').nth(2).getByRole('button').first();
  await row.press('Enter');
  await button(page, 'Пауза').waitFor();
  const isFocused = (element: Locator) =>
    expect.poll(() => element.evaluate((one) => one === document.activeElement)).toBe(true);
  // Three Tabs from the row reach the pause button, and Enter turns it into 'Слушать'. One more
  // Tab must land on the last button of the same row, which puts the player between the two.
  for (const key of ['Tab', 'Tab', 'Tab', 'Enter']) await page.keyboard.press(key);
  await button(page, 'Слушать').waitFor();
  await page.keyboard.press('Tab');
  await isFocused(page.getByRole('listitem').nth(2).getByRole('button').last());
});

test('a voice message falls silent when its list closes', async () => {
  const page = await app.open({ width: 320, height: 568 });
  await signIn(page);
  await openFromMenu(page, 'Голосовая почта');
  await page.getByRole('listitem').nth(1).getByRole('button').first().click();
  await button(page, 'Пауза').waitFor();
  await page.goBack();
  await button(page, 'Выйти').waitFor();
  // The session's metadata becoming null is taken as the sign of silence, as no player is left on
  // the page to ask.
  await expect.poll(() => page.evaluate('navigator.mediaSession.metadata')).toBeNull();
});
