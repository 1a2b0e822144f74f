/*
 * Uses the application with the keyboard, partly on a page as small as a strong enlargement leaves
 * it. The tests press keys on elements or on the page itself and then ask which element has the
 * focus, mostly through hasFocus. They cover new pages and the way back, radio buttons, a refused
 * form, and a sheet with pages of its own.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { application } from './support/application';
import { openHistoryTab } from './support/openHistoryTab';
import { openMore } from './support/openMore';
import { signIn } from './support/signIn';

const app = application();

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/**
 * Takes the label of the focused element, or its text if it has no label. It polls, because the
 * focus moves only after a page or sheet has come up.
 */
const hasFocus = (page: Page, name: string) =>
  expect
    .poll(() =>
      page.evaluate(
        () => document.activeElement?.getAttribute('aria-label') ?? document.activeElement?.textContent,
      ),
    )
    .toContain(name);

test('the keyboard begins at the top of a new page, and goes on where it left the one below', async () => {
  const page = await app.open();
  await signIn(page);
  // The heading there is the account's number, and the browser's history outlives a log-off.
  expect(await page.title()).toBe('Velto RUV');
  await openMore(page);
  await button(page, 'Настройка АТС').press('Enter');
  await expect.poll(() => page.title()).toBe('Настройки – Velto RUV');
  // The first Tab on a new page must reach its first control, the way back.
  await page.keyboard.press('Tab');
  await hasFocus(page, 'Назад');

  await button(page, 'Черный список').press('Enter');
  await expect.poll(() => page.title()).toBe('Черный список – Velto RUV');
  await page.goBack();
  // Going back returns the focus to the button that opened the page, so the user needn't start
  // from the top.
  await hasFocus(page, 'Черный список');
});

test('Space chooses the way to pay', async () => {
  const page = await app.open();
  await signIn(page);
  await button(page, 'Пополнить').press('Enter');
  await page.getByRole('textbox').fill('500');
  await button(page, 'Пополнить').last().press('Enter');
  const ways = page.getByRole('radio');
  // The arrow moves on to the second way and Space chooses it; the check looks at index 1
  // accordingly.
  await ways.first().press('ArrowDown');
  await page.keyboard.press('Space');
  expect(await ways.nth(1).isChecked()).toBe(true);
});

test('at 400 % the employees still have room, and a refused form leads to its first wrong field', async () => {
  // A window of 1280 by 1024 pixels enlarged four times leaves 320 by 256.
  const page = await app.open({ width: 320, height: 256 });
  await signIn(page);
  await openMore(page);
  await page.getByRole('tab', { name: 'Сотрудники' }).click();
  await page.keyboard.press('Escape');
  const list = page.getByRole('main').getByRole('list');
  // More than 150 of the 256 pixels must be left to the list. A list without a box counts as 0 and
  // fails.
  await expect.poll(async () => (await list.boundingBox())?.height ?? 0).toBeGreaterThan(150);
  // No keyboard comes up on this screen that the tabs would have to make room for.
  await page.getByRole('textbox').click();
  await page.getByRole('tab', { name: 'Еще' }).waitFor();

  await button(page, 'Добавить').click();
  await page.getByRole('textbox', { name: 'Фамилия и имя' }).fill('Анна');
  // Only the name is filled in. The number is the first field found wrong and takes the focus,
  // while the role further down is marked as wrong too.
  await button(page, 'Готово').press('Enter');
  await hasFocus(page, 'Внутренний номер');
  expect(await button(page, /^Роль/).getAttribute('aria-invalid')).toBe('true');
});

test('at 400 % a sheet comes into sight, its pages keep the focus, and what opened it gets it back', async () => {
  const page = await app.open({ width: 320, height: 256 });
  await signIn(page);
  await openHistoryTab(page);
  const isInSight = (element: Locator) =>
    expect
      .poll(async () => {
        // An element without a box gets y = -1 and so counts as out of sight. One at y = 200 with
        // a height of 40 ends at 240 and fits into 256.
        const { y = -1, height = 0 } = (await element.boundingBox()) ?? {};
        return y >= 0 && y + height <= 256;
      })
      .toBe(true);
  await button(page, 'Фильтр').press('Enter');
  await isInSight(page.getByRole('heading', { name: 'Фильтрация' }));

  await button(page, /^Вызовы/).press('Enter');
  await page.getByRole('checkbox', { name: 'Входящие' }).waitFor();
  // When the sheet changes its page, the button just pressed is gone; the dialog itself must hold
  // the focus, or the keys would go to the page below.
  const dialogHasFocus = () => page.evaluate(() => document.activeElement?.getAttribute('role') === 'dialog');
  await expect.poll(dialogHasFocus).toBe(true);
  await isInSight(page.getByRole('heading', { name: 'Вызовы' }));
  // The first Escape leads from the kinds of calls back to the filter, the second closes the
  // sheet.
  await page.keyboard.press('Escape');
  await page.getByRole('heading', { name: 'Фильтрация' }).waitFor();
  // One press may close but one step, however long a hand rests on the key.
  await page.waitForTimeout(500);
  await page.keyboard.press('Escape');
  await hasFocus(page, 'Фильтр');
  await isInSight(button(page, 'Фильтр'));
});
