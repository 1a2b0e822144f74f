/*
 * Changes a plan, a tariff, a comment and a balance limit through the settings, and checks each by
 * going back and looking at what the page then shows. openExchange gives the tests a signed-in
 * page on the settings of the exchange. The operator's data are not read here, only its faults are
 * set and cleared.
 */
import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { application } from './support/application';
import { openMore } from './support/openMore';
import { signIn } from './support/signIn';

const app = application();
const faults = () => app.operator.operator.faults;

// The delay set in the first test has no limit of times and would slow later purchases too.
beforeEach(() => faults().clear());

/**
 * Without last(), Playwright refuses to press when several buttons match, so a name given here
 * must be unique on the page. goBack takes the last one instead.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const goBack = (page: Page) => button(page, 'Назад').last().click();

async function openExchange() {
  const page = await app.open();
  await signIn(page);
  await openMore(page);
  await button(page, 'Настройка АТС').click();
  return page;
}

test('a plan is bought once, also by someone who leaves before the answer and comes back', async () => {
  const page = await openExchange();
  faults().set({ on: 'switchPlan', delay: 1500 });
  const openPlan = async () => {
    await button(page, 'Версия продукта').click();
    await button(page, 'Подробнее: Максимальная').click();
  };
  await openPlan();
  await button(page, 'Подключить').click();
  // Left within the 1.5 seconds of the delay, while the purchase is still unanswered.
  await page.goBack();
  await goBack(page);

  await openPlan();
  const connect = button(page, 'Подключить');
  // Opened anew, the plan must still know of the purchase under way, or a second press could buy
  // it again.
  await expect.poll(() => connect.isDisabled()).toBe(true);
  await goBack(page);
  // The first purchase has to arrive before another plan is chosen.
  await page.getByText('Текущая версия продукта: Максимальная').waitFor();

  await button(page, 'Подробнее: Расширенная').click();
  await button(page, 'Подключить').click();
  await page.getByText('Версия продукта изменена').waitFor();
  await goBack(page);
  await button(page, 'Версия продукта').waitFor();
});

test('a changed tariff leads back to the settings, and can not be changed again this month', async () => {
  const page = await openExchange();
  await button(page, /Тариф на связь/).click();
  await page.getByRole('radio', { name: /Пакет 300/ }).click();
  await button(page, 'Подключить').click();
  await button(page, 'Изменить тариф').click();
  await page.getByText('Тариф изменен').waitFor();
  await page.goBack();

  // The pattern finds the row only once it names the new tariff, so this press also checks the
  // change.
  await button(page, /Тариф на связь.*Пакет 300/).click();
  await page.getByText('Вы уже меняли тариф на связь').waitFor();
  await page.goBack();
  await button(page, /Тариф на связь/).waitFor();
});

test('a comment on a number is kept, and the critical balance too', async () => {
  const page = await openExchange();
  await button(page, /Подключенные номера/).click();
  await button(page, /111-22-07/).click();
  await page.getByRole('textbox', { name: 'Комментарий' }).fill('Стойка на выставке');
  await button(page, 'Сохранить').click();
  await button(page, /111-22-07.*Стойка на выставке/).waitFor();
  await goBack(page);
  await goBack(page);

  await button(page, 'Уведомления').click();
  await button(page, /Тип расчета остатка/).click();
  await page.getByRole('radio', { name: 'Вручную' }).click();
  await button(page, 'Выбрать').click();
  const sum = page.getByRole('textbox').last();
  await sum.fill('750');
  await sum.press('Enter');
  // The changes of one go leave together, a moment later.
  await page.waitForTimeout(1500);
  // Leaving and entering again makes the field show the kept value, not merely what was typed into
  // it.
  await goBack(page);
  await button(page, 'Уведомления').click();
  await expect.poll(() => page.getByRole('textbox').last().inputValue()).toBe('750');
});
