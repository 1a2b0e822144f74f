/*
 * Goes through the call statistics from the home screen down to single calls, and checks what
 * scrolling, covering and long names do to the screens. Each test signs in to the same account on
 * a page of its own. The screens open one above another, so buttons are looked up from the last
 * one drawn.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { application } from './support/application';
import { signIn } from './support/signIn';

const app = application();

/** Screens below stay drawn: the last one is in front. */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();

test('from the home screen down to a single missed call, over three pages, with the period kept', async () => {
  const page = await app.open();
  await signIn(page, 'analytics');
  await button(page, /^Не перезвонили по пропущенным/).click();
  await button(page, 'Месяц').click();
  await page.getByRole('radio', { name: 'Неделя' }).click();
  await button(page, 'Назад').click();
  await button(page, /^Не перезвонили по пропущенным/).click();
  // The button is named after the chosen period. Finding "Неделя" on the reopened screen proves
  // that the choice was kept; then the month is restored for the steps below.
  await button(page, 'Неделя').click();
  await page.getByRole('radio', { name: 'Месяц' }).click();

  await button(page, /^Причины пропущенных/).click();
  await button(page, /^Дозвон на номер/).click();
  await button(page, /^Номер занят/).click();
  // "Всего " takes six characters, so "Всего 214" gives 214. The pattern admits only totals from
  // 200 to 299.
  const total = Number((await page.getByText(/^Всего 2\d\d$/).textContent())?.slice(6));
  // The wheel turns whatever is under the pointer, so the pointer has to be over the list first.
  await page.getByRole('listitem').last().hover();
  const rowHeight = 102;
  const scrollOn = async () => {
    await page.mouse.wheel(0, 5000);
    return page
      .getByRole('list')
      .last()
      .evaluate((list) => list.scrollHeight);
  };
  // Each poll scrolls further and measures again, until the list is tall enough for all its rows:
  // 214 calls need 214 × 102 = 21,828 pixels.
  await expect.poll(scrollOn).toBeGreaterThanOrEqual(total * rowHeight);
  await page.getByRole('listitem').last().getByRole('button').click();
  await page.getByText('Пропущен группой').waitFor();
});

test('a chart that was covered before it could scroll shows its bars once it is back', async () => {
  const page = await app.open();
  await signIn(page, 'analytics');
  await button(page, /^Не перезвонили по пропущенным/).click();
  const bar = page.getByRole('radio', { name: /^\d\d:00 - .* [1-9]/ }).first();
  // The bar only has to exist here: it may still lie outside the visible part of the chart.
  await bar.waitFor({ state: 'attached' });
  await button(page, /^Качественные звонки/).click();
  // The card scrolls a second after its figures have come.
  await page.waitForTimeout(1500);
  await button(page, 'Назад').click();
  // The bar is in view once its right edge is no further than that of the window. Polling gives
  // the scrolling time to happen.
  await expect
    .poll(() => bar.evaluate((one) => one.getBoundingClientRect().right <= window.innerWidth))
    .toBe(true);
});

test('the figures of an employee stay on the screen beside a name that no line can hold', async () => {
  const name = 'nikolay.konstantinopolsky@vostochny.example.ru';
  const account = app.operator.operator.account('analytics');
  const [employee] = account.product(account.profile.products[0]?.id ?? '').members;
  // Changes the operator's own data before the sign-in. With no employee the name would go to a
  // throwaway object, and the wait for it below would fail.
  Object.assign(employee ?? {}, { name });
  const page = await app.open();
  await signIn(page, 'analytics');
  await button(page, /^Не перезвонили по пропущенным/).click();
  await button(page, /^Качественные звонки/).click();
  const cut = page.getByText(name);
  await cut.waitFor();
  const line = cut.locator('xpath=..');
  // Zero means that nothing in the line, the parent of the name, reaches beyond its width.
  expect(await line.evaluate((one) => one.scrollWidth - one.clientWidth)).toBe(0);
});
