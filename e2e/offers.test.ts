/*
 * Follows an offer from its banner to the connected option, then checks both sides: the page,
 * where the banner must be gone, and the operator's data, where the chosen group must have
 * auto_dial switched on.
 */
import { expect, test } from 'vitest';
import { application } from './support/application';
import { signIn } from './support/signIn';

const app = application();

test('the banner leads to its offer, which connects the option for the chosen group and is shown no more', async () => {
  const page = await app.open();
  await signIn(page, 'calls');
  const banner = page.getByText('Перезвоним за вас');
  await banner.waitFor();
  await page.getByRole('button', { name: 'Подробнее' }).first().click();

  await page.getByText('Группа', { exact: true }).click();
  await page.getByText('Продажи').last().click();
  await page.getByText(/руб\.\/.?день/).waitFor();
  await page.getByRole('button', { name: 'Подключить' }).click();
  await page.getByText('Услуга подключена').waitFor();

  // Polled, because the banner may leave a moment after the success message.
  await expect.poll(() => banner.count()).toBe(0);
  const { groups } = app.operator.operator.account('calls').product('416000001');
  expect(groups.find(({ name }) => name === 'Продажи')).toMatchObject({ auto_dial: true });
});
