/*
 * Walks the built application through sign-up in a real browser: one test goes from the first
 * screen to a paid number and signed contracts, the other sends a company's application. Both
 * start with openApplication, which returns the page with short helpers bound to it. The screens
 * must be passed in order, since each press needs what the step before it brought up. Waits for
 * headings and texts hold the run until a screen is there.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { application } from './support/application';

const app = application({ isTestBuild: true });

const pixel = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);

async function openApplication() {
  const page = await app.open();
  // An exact name keeps "Оплатить" from also matching a longer name that contains it; for a
  // regular expression the flag has no effect.
  const press = (name: string | RegExp) => page.getByRole('button', { name, exact: true }).click();
  const fill = async (fields: Record<string, string>) => {
    // Fields are filled one at a time, in the order they are written.
    for (const [label, value] of Object.entries(fields)) await page.getByLabel(label).fill(value);
  };
  const isOn = (title: string) => page.getByRole('heading', { name: title, exact: true }).waitFor();
  await press('Регистрация');
  await press('Подключить Виртуальную АТС');
  return { page, press, fill, isOn };
}

async function pickPicture(page: Page, place: RegExp) {
  await page.getByRole('button', { name: place }).click();
  // The wait starts before the press that opens the chooser, or the event could pass unheard.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Добавить фото' }).click();
  await (await chooser).setFiles({ name: 'passport.png', mimeType: 'image/png', buffer: pixel });
  await page.getByRole('button', { name: 'Добавить фото' }).waitFor({ state: 'detached' });
}

test('somebody without an account gets a working exchange with a number that is paid for', async () => {
  const { page, press, fill, isOn } = await openApplication();
  await fill({ ФИО: 'Иван Петров', 'Мобильный телефон': '89991234567', Email: 'ivan@example.ru' });
  await press('Далее');
  await fill({ 'Код авторизации': '1234' });
  await press('Войти');

  await isOn('Ваш тариф');
  const part = page.getByRole('button', { name: 'Добавить', exact: true }).first();
  await part.click();
  await part.click();
  await press('Далее');
  await press('Выбрать номер');
  await press('Посмотрите другие города и номера');
  await fill({ 'Поиск по городу или префиксу': '812' });
  await page.getByText('Санкт-Петербург (812)').last().click();
  await page.getByRole('radio').first().click();
  await press('Выбрать');

  await press('Оплатить');
  await press('Пополнить');
  await page.getByRole('radio', { name: 'СБП' }).click();
  // This button's name goes on after the word, so press, which wants the whole name, would not
  // find it.
  await page.getByRole('button', { name: /^Оплатить/ }).click();
  await page.frameLocator('iframe').getByText('Оплатить', { exact: true }).click();
  await press('Продолжить');

  // Another tab, as the next start, goes on with the sign-up, and leaves the one in this tab alone.
  const other = await page.context().newPage();
  // A page of the same context shares localStorage with the first tab, which is how it can know
  // the step reached there.
  await other.goto(app.operator.url);
  await other.getByRole('heading', { name: 'Адрес регистрации' }).waitFor();
  await other.locator('#splash').waitFor({ state: 'detached' });
  await other.close();

  await fill({ Индекс: '190000', Город: 'Санкт-Петербург' });
  await press('Далее');
  await page.getByRole('checkbox').click();
  await press('Далее');

  await pickPicture(page, /разворот паспорта/);
  await pickPicture(page, /адресом регистрации/);
  await press('Далее');
  await fill({ 'Серия паспорта': '3254', 'Номер паспорта': '123456', 'Дата выдачи паспорта': '12052015' });
  await fill({ 'Кем выдан': 'ОВД', 'Код подразделения': '770001' });
  await press('Далее');
  await page.getByText('некорректные паспортные данные').waitFor();
  // Who goes back for a better picture finds the rest as it was typed.
  await page.goBack();
  await press('Далее');
  // Series 3254 was refused; only this field is typed again, so the number, date and issuer have
  // to be still in place for 4510 to pass.
  await fill({ 'Серия паспорта': '4510' });
  await press('Далее');

  await isOn('Договоры:');
  // all() takes the checkboxes present at that moment without waiting, so the heading has to be
  // there first.
  for (const contract of await page.getByRole('checkbox').all()) await contract.click();
  await press('Начать пользоваться');
  await page.getByText(/^1\s580,00/).waitFor();
  // The passport number typed above must not stay in the browser's storage.
  const kept = await page.evaluate(() => JSON.stringify({ ...localStorage }));
  expect(kept).not.toContain('123456');
});

test('a company applies, and a specialist calls back', async () => {
  const { page, press, fill } = await openApplication();
  await page.getByRole('tab', { name: 'Юр. лицо (ООО)' }).click();
  await fill({
    Имя: 'Анна',
    'Название организации': 'Ромашка',
    Телефон: '89991234567',
    Email: 'r3114@example.ru',
  });
  await press('Отправить');
  await page.getByText('Не удалось выполнить действие, попробуйте позже.').waitFor();
  // Only the address changes after the failure; the other fields must have kept their text.
  await fill({ Email: 'anna@example.ru' });
  await press('Отправить');
  await page.getByText(/в ближайшее время с вами свяжутся/).waitFor();
  await press('Завершить');
  await page.getByTestId('GoToLogin').waitFor();
});
