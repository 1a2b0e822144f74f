/*
 * Goes through the ways to sign in, by password, by the code of an SMS and with a second factor,
 * and through what may go wrong on them: refusals, late answers, waits and failing servers. The
 * page is worked by labels and roles, while faults set on the operator delay or break single
 * requests. Waits for a request or response are begun before the action that causes it and awaited
 * after. Where a countdown matters, the page's clock is installed before the form opens and then
 * moved by hand.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { application } from './support/application';
import { enterHome, openForm, send, sendPassword } from './support/signIn';

const app = application();

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

const sendPhone = (page: Page, phone: string) => send(page, 'Мобильный телефон', phone);
const sendCode = (page: Page, code: string) => send(page, 'Код авторизации', code);

test('who wants to know reads the privacy policy first', async () => {
  const page = await app.open();
  await page.getByRole('link', { name: /^Политикой/ }).click();
  // The policy stands in a frame of its own, which a plain page locator does not search.
  await page.frameLocator('iframe').getByRole('heading').waitFor();
  await button(page, 'Закрыть').click();
  // The form is opened only when the policy is gone, so that nothing lies over it.
  await button(page, 'Закрыть').waitFor({ state: 'detached' });
  await openForm(page);
});

test.each(['demo', 'demo@sip.example.ru'])(
  '%s and a password lead home, and nothing betrays them',
  async (login) => {
    const page = await app.open();
    const printed: string[] = [];
    // Listening begins before the form is opened, so what the page prints during the whole sign-in
    // is caught.
    page.on('console', (message) => printed.push(message.text()));
    await openForm(page);
    const answer = page.waitForResponse(/auth\/vpbx/);
    await sendPassword(page, login);
    const { auth_token, refresh_token } = await (await answer).json();
    await enterHome(page);

    // The address, the title and the history state are searched together with the console, as a
    // secret could be left in any of them.
    printed.push(await page.evaluate(() => JSON.stringify([location.href, document.title, history.state])));
    // Both logins contain 'demo', so this one word covers either of them.
    for (const secret of ['demo', auth_token, refresh_token]) expect(printed.join()).not.toContain(secret);
  },
);

test('a mobile number and the code of an SMS lead home', async () => {
  const page = await app.open();
  await openForm(page);
  // Typed with 8 and brackets, the number must come back in the form with +7.
  await sendPhone(page, '8 (900) 000-00-01');
  await page.getByText('+7 900 000-00-01').last().waitFor();

  await sendCode(page, '4321');
  await page.getByText('Вы ввели неверный код').waitFor();
  // The hyphen must not count as part of the code, which is 1234.
  await sendCode(page, '12-34');
  await enterHome(page);
});

test('the caret stands where one types next', async () => {
  const page = await app.open();
  await openForm(page);
  await sendPassword(page, 'demo', 'demon');
  await page.getByText('Неверный лицевой счет или пароль').waitFor();
  // Keys go to whatever has the focus. 'demon' can become 'demo' only if the caret is back in the
  // password field after the refusal.
  await page.keyboard.press('End');
  await page.keyboard.press('Backspace');
  await expect.poll(() => page.getByTestId('PasswordField').inputValue()).toBe('demo');

  await page.getByTestId('PasswordField').fill('');
  await sendPhone(page, '+7 900 000-00-01');
  await page.getByLabel('Код авторизации').waitFor();
  // No field is focused by the test: the text arrives only if the code field took the focus
  // itself, and the line break sends it. After the refusal Backspace must again reach that field,
  // turning 4321 into 432.
  await page.keyboard.type('4321\n');
  await page.getByText('Вы ввели неверный код').waitFor();
  await page.keyboard.press('Backspace');
  await expect.poll(() => page.getByLabel('Код авторизации').inputValue()).toBe('432');
});

test('a code is not called wrong for the one that it corrects', async () => {
  const page = await app.open();
  await openForm(page);
  await sendPhone(page, '+7 900 000-00-01');
  // The refusal of 4321 is held back for 1.5 seconds, and by then the field already holds 1234.
  app.operator.operator.faults.set({ on: '/auth/code/mobile/step2', delay: 1500, times: 1 });
  const refused = page.waitForResponse(/step2$/);
  await sendCode(page, '4321');
  await page.getByLabel('Код авторизации').fill('1234');
  await (await refused).finished();
  // The button comes back once the refusal has been dealt with. Counting the messages before that
  // would find none in any case.
  await expect.poll(() => button(page, 'Войти').last().isEnabled()).toBe(true);
  expect(await page.getByText('Вы ввели неверный код').count()).toBe(0);
  await page.getByLabel('Код авторизации').press('Enter');
  await enterHome(page);
});

test('a code that is sent late goes with its number, though the form was closed meanwhile', async () => {
  const page = await app.open();
  await openForm(page);
  app.operator.operator.faults.set({ on: '/auth/code/mobile/step1', delay: 3000, times: 1 });
  const asked = page.waitForRequest(/step1$/);
  await sendPhone(page, '+7 900 000-00-01');
  // The request must have left before the form is closed; otherwise there would be no late code to
  // speak of.
  await asked;
  await page.goBack();
  // No number is entered a second time: the reopened form has to go on to the code for the one
  // sent before.
  await openForm(page);
  await sendCode(page, '1234');
  await enterHome(page);
});

test('nobody else signs in while the account behind an accepted code still opens', async () => {
  const page = await app.open();
  await openForm(page);
  await sendPhone(page, '+7 900 000-00-01');
  app.operator.operator.faults.set({ on: 'abonent', delay: 3000, times: 1 });
  const checked = page.waitForResponse(/check$/);
  await sendCode(page, '1234');
  // The code has been accepted here, while the account behind it still waits for the delayed
  // answer. Going back at this point must show a login field that can not be edited.
  await (await checked).finished();
  await page.goBack();
  await page.getByTestId('LoginField').waitFor();
  expect(await page.getByTestId('LoginField').isEditable()).toBe(false);
  await enterHome(page);
});

test('a second factor is asked for, can be sent again and leads home', async () => {
  const page = await app.open();
  await page.clock.install();
  await openForm(page);
  await sendPassword(page, '2fa');
  await page.getByLabel('Код авторизации').waitFor();
  // 62 seconds, enough for the button that sends the code again to be freed.
  await page.clock.fastForward('01:02');
  // Breaks the first attempt to send again, so that the failure is told and a later attempt can
  // still succeed.
  app.operator.operator.faults.set({ on: '/auth/vpbx', answer: 503, times: 1 });
  await button(page, 'Выслать повторно').click();
  await page.getByText('Не удалось выполнить действие, попробуйте позже.').last().waitFor();
  await page.clock.fastForward('01:02');
  const resent = page.waitForRequest(/auth\/vpbx$/);
  await button(page, 'Выслать повторно').click();
  // Sending again repeats the whole sign-in, so the login and password of the first attempt must
  // have been kept.
  expect((await resent).postDataJSON()).toMatchObject({ username: '2fa', password: 'demo' });

  await sendCode(page, '54321');
  await page.getByText('Вы ввели неверный код').waitFor();
  // The wait is over before the right code goes out, so the button found disabled below is held by
  // the opening account and not by the countdown.
  await page.clock.fastForward('01:02');
  app.operator.operator.faults.set({ on: 'abonent', delay: 3000, times: 1 });
  await sendCode(page, '12345');
  // Another code would begin the sign-in anew while the account already opens.
  await expect.poll(() => button(page, 'Выслать повторно').isDisabled()).toBe(true);
  await enterHome(page);
});

test('each refusal of a password is told in its own form', async () => {
  const page = await app.open();
  await openForm(page);
  // The role tells where the message appears, and the optional last entry whether it offers the
  // link to the personal account; left out, it counts as false.
  const refusals: [login: string, form: 'alert' | 'dialog', text: string, link?: boolean][] = [
    ['demo1', 'alert', 'Неверный лицевой счет или пароль'],
    ['r1101', 'alert', 'Отсутствует обязательный параметр'],
    ['r1108', 'alert', 'Неверный номер лицевого счета или email'],
    ['r1116', 'dialog', 'Вход возможен только для владельца лицевого счета'],
    ['foreign', 'dialog', 'доступно только для пользователей, у которых есть ZEDI'],
    ['r1121', 'dialog', 'Учетная запись заблокирована'],
    ['r1122', 'dialog', 'Для учетной записи сброшен пароль', true],
    ['r1123', 'dialog', 'Проверьте, что у вас указан Email', true],
    ['r1124', 'dialog', 'Доступ с запрещенного IP-адреса'],
    ['r1125', 'dialog', 'Включена двухфакторная авторизация', true],
    ['r1139', 'dialog', 'Авторизация через SIP недоступна'],
  ];
  for (const [login, form, text, hasLink = false] of refusals) {
    await sendPassword(page, login);
    const message = page.getByRole(form).filter({ hasText: text });
    await message.waitFor();
    // An alert stands within the form and leaves it usable. A dialog has to be closed first, or it
    // would cover the form for the next login.
    if (form === 'alert') continue;
    // true becomes 1 and false 0, the number of links expected. The login is passed along so that
    // a failure names its row.
    expect(await message.getByRole('link', { name: 'Личный кабинет' }).count(), login).toBe(Number(hasLink));
    await message.getByRole('button').click();
    await message.waitFor({ state: 'detached' });
  }
});

test('each refusal of a number stands below it until the user types on', async () => {
  const page = await app.open();
  await openForm(page);
  const refusals = [
    ['+7 916 123', 'Мобильный телефон указан неверно'],
    ['+7 900 000-11-05', 'Превышена частота запросов'],
    ['+7 900 000-11-08', 'Мобильный телефон не привязан к аккаунту'],
    ['+7 900 000-11-09', 'Мобильный телефон привязан к двум аккаунтам'],
    ['+7 900 000-11-18', 'Превышение длины device_id'],
    ['+7 900 000-11-17', 'Не удалось выполнить действие, попробуйте позже.'],
  ];
  for (const [phone = '', text = ''] of refusals) {
    await sendPhone(page, phone);
    // The alert is sought by its text, so one left from the number before can not pass for the new
    // one.
    await page.getByRole('alert').filter({ hasText: text }).waitFor();
  }
  const phone = page.getByLabel('Мобильный телефон');
  await phone.fill('+7 916 123-45-67');
  await page.getByRole('alert').waitFor({ state: 'detached' });

  // A digit corrected in the middle stays in the middle.
  await phone.press('Home');
  // Eight steps from the start put the caret behind '+7 916 1'. Backspace takes the 1 and 9
  // replaces it; a caret that jumped to the end after the deletion would put the 9 there instead.
  for (const key of [...Array(8).fill('ArrowRight'), 'Backspace', '9']) await page.keyboard.press(key);
  expect(await phone.inputValue()).toBe('+7 916 923-45-67');
});

test('a wait counts down on the button and is not to be cut short', async () => {
  const page = await app.open();
  await page.clock.install();
  await openForm(page);
  await sendPassword(page, 'r1102d30');
  await button(page, 'Попробуйте войти через 00:30').waitFor();
  await page.clock.fastForward(10_000);
  // Ten of the 30 seconds are gone. The clock also runs on by itself, so 19 is accepted beside 20.
  await button(page, /Попробуйте войти через 00:(20|19)/).waitFor();

  const requests: string[] = [];
  page.on('request', (request) => requests.push(request.url()));
  // Enter could get round a disabled button, so it is tried during the wait and must send nothing.
  await page.getByTestId('PasswordField').press('Enter');
  // Together with the first 10 seconds this makes 31, just past the wait of 30.
  await page.clock.fastForward(21_000);
  await button(page, 'Войти').waitFor();
  expect(await button(page, 'Войти').isEnabled()).toBe(true);
  // Empty even after the wait has ended: the page must not repeat the sign-in on its own either.
  expect(requests).toEqual([]);

  await page.getByTestId('LoginField').fill('');
  await sendPhone(page, '+7 900 000-00-01');
  // This code is answered with a wait of its own, now shown on the button of the code step.
  await sendCode(page, '3247');
  await button(page, /Попробуйте войти через/).waitFor();
  await page.clock.fastForward('01:02');
  // The failure of a code sent again must be told after such a wait too.
  app.operator.operator.faults.set({ on: '/auth/code/mobile/step1', answer: 500, times: 1 });
  await button(page, 'Выслать повторно').click();
  await page.getByText('Не удалось выполнить действие, попробуйте позже.').last().waitFor();
});
