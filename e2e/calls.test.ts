/*
 * Opens single calls from the history and follows two of their actions to the end: blocking the
 * caller and ordering a call back. Each test checks the result where a user would see it, in the
 * menu of the call or in the list, after leaving the form that caused it.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { application } from './support/application';
import { openHistoryTab } from './support/openHistoryTab';
import { signIn } from './support/signIn';

const app = application();

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/**
 * Returns a page that already shows the details of the call, so a test can go straight to its
 * actions.
 */
async function openCall(name: string) {
  const page = await app.open();
  await signIn(page, 'calls');
  await openHistoryTab(page);
  await page.getByRole('list').last().getByText(name, { exact: true }).click();
  await page.getByText('Детали вызова').waitFor();
  return page;
}

test('a caller is black-listed from the call and is known as such from then on', async () => {
  const page = await openCall('Пропущен сотрудником');
  await button(page, 'Действия').last().click();
  await page.getByText('Заблокировать').click();
  const number = page.getByLabel('Телефон').last();
  // Polled, as the field may be drawn before the number of the caller is put into it.
  await expect.poll(() => number.inputValue()).toBe('79161234567');
  await button(page, 'Добавить').click();

  await page.getByText('Номер в черном списке').waitFor();
  await button(page, 'Действия').last().click();
  await page.getByText('Скопировать номер').waitFor();
  // A count doesn't wait. The entry awaited above shows that the menu is open; in a closed one the
  // count would be zero for nothing.
  expect(await page.getByText('Заблокировать').count()).toBe(0);
});

test('a call back is ordered once its numbers are right, and appears in the history', async () => {
  const page = await openCall('Звонок с SIP-адреса');
  await button(page, 'Действия').last().click();
  await page.getByText('Заказать обратный звонок').click();
  // The button of the form bears the same words as the entry just pressed, so the menu has to be
  // gone before the button is looked up.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  const own = page.getByLabel('Принять звонок на номер или SIP-адрес');
  const order = button(page, 'Заказать обратный звонок');
  await own.fill('501');
  await order.click();
  // A short number of a group, 501, is refused with a message, and the form stays open for the
  // full number that follows.
  await page.getByText(/^Указан короткий номер группы/).waitFor();
  await own.fill('+79035551000');
  await order.click();
  await page.getByText('Запрос успешно отправлен').waitFor();

  await button(page, 'Назад').last().click();
  // Only at the top of the list there is a button for it.
  await page.getByRole('list').last().getByText('Звонок с SIP-адреса', { exact: true }).hover();
  await page.mouse.wheel(0, -2000);
  await button(page, 'Обновить').last().click();
  // Hidden matches are left out, and the first is taken because several calls may bear this
  // address.
  const ordered = page.getByRole('button', { name: /a&b#c@sip/ }).and(page.locator(':visible'));
  await ordered.first().waitFor();
});
