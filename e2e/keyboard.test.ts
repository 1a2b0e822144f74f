import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { application } from './support/application';
import { openMore } from './support/openMore';
import { signIn } from './support/signIn';

const app = application();

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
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
  await page.keyboard.press('Tab');
  await hasFocus(page, 'Назад');

  await button(page, 'Уведомления').press('Enter');
  await expect.poll(() => page.title()).toBe('Уведомления – Velto RUV');
  await page.goBack();
  await hasFocus(page, 'Уведомления');
});
