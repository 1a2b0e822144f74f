/*
 * Changes the rules of call recording through the page and checks what the operator holds
 * afterwards. openSettings signs in, picks an exchange and walks to its recording settings, where
 * the tests take over; recordingOf reads the outcome by product id. Faults are cleared before each
 * test, because the delay set below has no limit of times and would last into the next one.
 */
import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { application } from './support/application';
import { openMore } from './support/openMore';
import { signIn } from './support/signIn';

const app = application();
const faults = () => app.operator.operator.faults;
const recordingOf = (id: string) => app.operator.operator.account('recording').product(id).recording;

beforeEach(() => faults().clear());

/**
 * Taking the last match lets one name serve twice: 'Удалить' first presses the button of the rule,
 * then that of the question.
 */
const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last().click();

async function openSettings(exchange: string) {
  const page = await app.open();
  await signIn(page, 'recording');
  // This exchange is the one on show after the sign-in, so only another has to be picked.
  if (exchange !== 'Все, кроме некоторых') {
    await page.getByText('Все, кроме некоторых').click();
    await page.getByText(exchange).last().click();
  }
  await openMore(page);
  await press(page, 'Настройка АТС');
  await press(page, 'Запись разговоров');
  await page.getByText('Тарификация').waitFor();
  return page;
}

test('one more employee is left out, and whoever was left out before stays so', async () => {
  const page = await openSettings('Все, кроме некоторых');
  await press(page, /^Исключения/);
  await page.getByText('Олег Белов').click();
  await press(page, 'Выбрать');
  await page.getByText('(3)').waitFor();

  faults().set({ on: 'callRecModeAll', delay: 500 });
  await press(page, 'Сохранить');
  await page.getByText('Настройки успешно сохранены').waitFor();
  await page.getByText('Версия продукта').waitFor();
  // The page counted three before saving, yet four must be held: saving may not cut the list down
  // to those it counts.
  expect(recordingOf('423000001').all.exclude_members).toHaveLength(4);
});

test('a rule is made, refused as a double, changed and deleted', async () => {
  const page = await openSettings('По правилам');
  // Run twice with the same choices, so that the second run meets the rule made by the first.
  const addRule = async () => {
    await press(page, 'Добавить правило');
    await press(page, 'Запись сотрудника');
    await press(page, /^Сотрудник/);
    await page.getByText('Мария Лисицына').last().click();
    await press(page, 'Добавить');
  };
  await addRule();
  await press(page, 'Мария Лисицына');
  await addRule();
  await page.getByText('Такое правило уже существует').waitFor();
  await press(page, 'Назад');
  await press(page, 'Выйти');

  await press(page, 'Править');
  await press(page, /^Направление звонков/);
  // This direction was on and is switched off by the press, which leaves the two awaited below.
  await press(page, 'Внутренние');
  await press(page, 'Готово');
  await press(page, 'Сохранить');
  await page.getByText('Входящие, Исходящие').waitFor();

  await press(page, 'Удалить');
  await page.getByText('Вы действительно хотите удалить правило').waitFor();
  await press(page, 'Удалить');
  // The question still names her while it closes.
  await page.getByRole('button', { name: 'Мария Лисицына' }).waitFor({ state: 'detached' });
  expect(recordingOf('423000002').rules).toHaveLength(6);
});

test('a field that is touched while its page comes in does not pull everything aside', async () => {
  const page = await openSettings('По правилам');
  await press(page, 'Добавить правило');
  await press(page, 'Запись номера');
  await page.getByRole('tab', { name: 'SIP-адрес' }).click();
  // Focus makes a browser scroll a field into view, which could shift the whole screen while the
  // page still slides in. After the pause the first tab must stand at the left edge, at x = 0.
  await page.getByPlaceholder('SIP-адрес').focus();
  await page.waitForTimeout(600);
  expect((await page.getByRole('tab', { name: 'Номер' }).boundingBox())?.x).toBe(0);
});
