/*
 * Checks support requests from the form to the operator's own record, and what a picture opened by
 * itself may run. The tests act through the page, but read the operator's state and plant faults
 * in it directly, as it runs in the same process.
 */
import { beforeEach, expect, test } from 'vitest';
import { application } from './support/application';
import { signIn } from './support/signIn';

const app = application();

// The operator exists only once the server has started, so it is read inside the hook.
beforeEach(() => app.operator.operator.faults.clear());

test('a request is written, found again, and a comment that fails goes back to who wrote it', async () => {
  const page = await app.open();
  await signIn(page);
  const button = (name: string) => page.getByRole('button', { name });
  await button('Чат с поддержкой').click();

  await button('Создать новую заявку').click();
  await page.getByLabel('Введите тему заявки').fill('Эхо в трубке');
  await page.getByText('Выберите категорию').click();
  await page.getByRole('radio', { name: 'Нет связи' }).click();
  await button('Выбрать').click();
  await page.getByText('Минимум 3 примера звонков').waitFor();
  await page.getByLabel('Введите текст заявки').fill('С утра слышно эхо');
  await page.getByLabel('Контактное лицо').fill('Анна');
  // The address begins with an invisible direction mark, which the stored contact must not
  // contain.
  await page.getByLabel('Введите email').fill('\u202aanna@почта.рф');
  await page.getByLabel('Введите номер телефона').fill('+375 29 123-45-67');
  await button('Отправить').click();

  await page.getByLabel('Поиск по заявкам').fill('эхо');
  await page.getByText('Эхо в трубке').click();
  await page.getByText('С утра слышно эхо').waitFor();
  const [request] = app.operator.operator.account('demo').support;
  // The phone's twelve digits, 375291234567, are regrouped as 3, 752, 912, 34, 56, and the last,
  // 7, follows a space.
  expect(request?.contacts).toEqual({
    full_name: 'Анна',
    email: 'anna@почта.рф',
    phone: '+3 (752) 912-34-56 7',
  });

  // The fault lasts for one call: the first send fails, and the second, with the same text, gets
  // through.
  app.operator.operator.faults.set({ on: 'feedbackCreateComment', result: { status: 5000 }, times: 1 });
  const field = page.getByLabel('Введите сообщение');
  await field.fill('И сейчас тоже');
  await button('Отправить').click();
  await page.getByText('Не удалось выполнить действие').waitFor();
  expect(await field.inputValue()).toBe('И сейчас тоже');
  await button('Отправить').click();
  await page.getByText('И сейчас тоже', { exact: true }).waitFor();
  await expect.poll(() => field.inputValue()).toBe('');
});

test('a picture that holds a script can not read the sign-in when it is opened by itself', async () => {
  const page = await app.open();
  const opening = page.waitForEvent('popup');
  await page.evaluate(() => {
    const script = '<script>document.documentElement.id = "stolen"</script>';
    const picture = `<svg xmlns="http://www.w3.org/2000/svg">${script}</svg>`;
    window.open(URL.createObjectURL(new Blob([picture], { type: 'image/svg+xml' })));
  });
  const picture = await opening;
  await picture.waitForLoadState();
  // Had the script run, the root element would carry the id "stolen".
  expect(await picture.locator('svg').getAttribute('id')).toBeNull();
});
