/*
 * Drives the recovery of a password in a browser: account number and e-mail, a code, a new
 * password typed twice, and the sign-in that follows by itself. forgetPassword and savePassword
 * serve the first and last step, and the imported helpers carry the fields between. Faults go to
 * the operator shared by these tests, set just ahead of the step they are to hit. No hook clears
 * them here, so each carries times: 1 and has to be used up by its own test.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { application } from './support/application';
import { enterHome, openForm, send, sendPassword } from './support/signIn';

const app = application();

/** From the sign-in form to the recovery of an account, whose e-mail is still to be entered. */
async function forgetPassword(page: Page, login: string) {
  await page.getByText('Забыли пароль?').click();
  await page.getByLabel('Лицевой счет', { exact: true }).fill(login);
}

/**
 * With two arguments both fields get the same text; a third makes them differ on purpose. last()
 * takes the field latest in the document, should the sign-in form beneath carry the same label.
 */
async function savePassword(page: Page, password: string, repetition = password) {
  await page.getByLabel('Повторите новый пароль').fill(repetition);
  await page.getByLabel('Пароль', { exact: true }).last().fill(password);
  await page.getByRole('button', { name: 'Сохранить' }).click();
}

test('a forgotten password is replaced in three steps, each with its refusals', async () => {
  const page = await app.open();
  // The e-mail step and the code step name their button alike, so the last match is the one to
  // press.
  const press = (name: string) => page.getByRole('button', { name }).last().click();
  const refusal = (text: string) => page.getByText(text, { exact: true }).waitFor();

  await openForm(page);
  await page.getByText('Забыли пароль?').click();
  // Both the question and the link are worked by Enter, which covers the way by keyboard. The
  // dialog has to be gone before the account field is filled.
  await page.getByText('Забыли email?').press('Enter');
  await page.getByRole('link', { name: 'support@example.com' }).press('Enter');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // The blanks around the number must do no harm: the right e-mail further down is accepted with
  // them.
  await page.getByLabel('Лицевой счет', { exact: true }).fill(' demo ');
  const email = page.getByLabel('Email');
  // The first address fails by its form, the second is well formed but does not belong to the
  // account, and the two get different messages.
  await email.fill('demo@');
  await press('Восстановить пароль');
  await refusal('Введен невалидный email');
  await email.fill('other@example.ru');
  await press('Восстановить пароль');
  await refusal('Неверный номер лицевого счета или email');
  await email.fill('demo@example.ru');
  await press('Восстановить пароль');

  const code = page.getByLabel('Код подтверждения');
  // A wrong code must leave the step usable, since the right one goes into the same field.
  await code.fill('4321');
  await press('Восстановить пароль');
  await refusal('Введен неверный проверочный код');
  await code.fill('1234');
  await press('Восстановить пароль');

  // Another tab opens the account, and leaves the recovery in this one alone.
  const other = await page.context().newPage();
  await other.goto(app.operator.url);
  await other.getByText('Остаток на счете').waitFor();
  await other.close();

  // Password, repetition, message. The first row is too short as well, yet the mismatch is what is
  // told. 'short1' has letters and a digit but only 6 characters, 'пароль_пароль' has 13 but no
  // digit, and '1234567890_' has 11 but no letter.
  const refused = [
    ['short', 'shirt', 'Пароли не совпадают'],
    ['short1', 'short1', 'Пароль должен быть не менее 10 символов'],
    ['пароль_пароль', 'пароль_пароль', 'Пароль должен содержать цифры'],
    ['1234567890_', '1234567890_', 'Пароль должен содержать буквы'],
  ];
  for (const [password = '', repetition, text = ''] of refused) {
    await savePassword(page, password, repetition);
    await refusal(text);
  }

  await page.getByLabel('Повторите новый пароль').fill('1234567890');
  await refusal('Пароль должен содержать буквы');
  // Nothing is pressed here, so the message has to come from filling the repetition alone: this
  // text has 24 characters, four over the limit of 20.
  await page.getByLabel('Повторите новый пароль').fill('пароль12345_от_менеджера');
  await refusal('Пароль должен быть не более 20 символов');

  const { faults } = app.operator.operator;
  // 'пароль12345' has 11 characters with letters and digits and so passes the rules above; the
  // refusal comes from the operator's answer. It is given once, and the next password is saved.
  faults.set({ on: 'accountPasswordUpdate', result: { status: 3133, details: [] }, times: 1 });
  await savePassword(page, 'пароль12345');
  await refusal('Ваш пароль совпадает с предыдущими. Придумайте новый пароль');
  await savePassword(page, 'пароль123456');
  await enterHome(page);

  // A page opened anew shows that the change holds: the call without a password, which opens other
  // accounts, is refused, and the new password leads home.
  const another = await app.open();
  await openForm(another);
  await sendPassword(another, 'demo');
  await another.getByText('Неверный лицевой счет или пароль').waitFor();
  await sendPassword(another, 'demo', 'пароль123456');
  await enterHome(another);
});

// Both rows break what comes after the password is saved, the automatic sign-in. The message of
// success must show all the same, and a sign-in by hand with the new password must work.
test.each([
  ['/auth/vpbx', 503],
  ['account', 502],
])('what a broken server does to a step is told, and a saved password outlives %s', async (on, answer) => {
  const { faults } = app.operator.operator;
  const page = await app.open();
  const failure = () => page.getByText('Не удалось выполнить действие, попробуйте позже.').last().waitFor();

  await openForm(page);
  await forgetPassword(page, 'small');
  // The fault hits one request, so sending the same value again gets through. The code step below
  // goes the same way.
  faults.set({ on: '/auth/code/account/step1', answer: 503, times: 1 });
  await send(page, 'Email', 'small@example.ru');
  await failure();
  await send(page, 'Email', 'small@example.ru');
  faults.set({ on: '/auth/code/account/step2', answer: 503, times: 1 });
  await send(page, 'Код подтверждения', '1234');
  await failure();
  await send(page, 'Код подтверждения', '1234');
  faults.set({ on, answer, times: 1 });
  await savePassword(page, 'пароль12345');
  await page.getByText('Новый пароль сохранен').waitFor();
  // Only in this row does something stay open that has to be closed before the form can be used.
  if (on === 'account') await page.getByRole('button', { name: 'Закрыть' }).click();
  await sendPassword(page, 'small', 'пароль12345');
  await enterHome(page);
});

test('behind a new password that needs a second code, the way back leads to the sign-in form', async () => {
  const page = await app.open();
  await openForm(page);
  await forgetPassword(page, '2fa');
  await send(page, 'Email', '2fa@example.ru');
  await send(page, 'Код подтверждения', '1234');
  await savePassword(page, 'пароль12345');
  await page.getByText('Новый пароль сохранен').waitFor();
  await page.getByLabel('Код авторизации').waitFor();
  // Going back must reach the sign-in form and not the steps of the recovery, because the next
  // line fills that form at once.
  await page.getByRole('button', { name: 'Назад' }).last().click();
  await sendPassword(page, '2fa', 'пароль12345');
  await send(page, 'Код авторизации', '12345');
  await enterHome(page);
});

test('a refusal that comes late is not told of the account entered since', async () => {
  const page = await app.open();
  await openForm(page);
  // Holds back the answer for the first account for two seconds, long enough to go back and enter
  // the second.
  app.operator.operator.faults.set({ on: '/auth/code/account/step1', delay: 2000, times: 1 });
  await forgetPassword(page, 'r1102');
  // Waited for before the step is sent, so that the response can not slip by.
  const refusal = page.waitForResponse(/account\/step1$/);
  await send(page, 'Email', 'r1102@example.ru');
  await page.goBack();
  await forgetPassword(page, 'other');
  await (await refusal).finished();
  // An alert would need a moment to be drawn after the response; without this pause a count of 0
  // would prove nothing.
  await page.waitForTimeout(300);
  expect(await page.getByRole('alert').count()).toBe(0);
  await send(page, 'Email', 'other@example.ru');
  await page.getByLabel('Код подтверждения').waitFor();
});

test('a wait after a refused step blocks its button', async () => {
  const page = await app.open();
  // Installed before the countdown begins, so that the page counts by a clock that the test can
  // move. 21 seconds then outlast the 20 shown on the button.
  await page.clock.install();
  await openForm(page);
  await forgetPassword(page, 'r1105d20');
  await send(page, 'Email', 'demo@example.ru');
  const blocked = page.getByRole('button', { name: 'Попробуйте через 00:20' });
  await blocked.waitFor();
  expect(await blocked.isDisabled()).toBe(true);
  await page.clock.fastForward(21_000);
  await page.getByRole('button', { name: 'Восстановить пароль' }).waitFor();
});

test('a recovery does not begin while a sign-in is under way, which would end it midway', async () => {
  const page = await app.open();
  const { faults } = app.operator.operator;
  const tryRecovery = async () => {
    // force skips Playwright's own checks, so the click is tried although the element is disabled.
    // The locator itself demands aria-disabled, which makes it fail if the recovery is open to a
    // press.
    await page.locator('[aria-disabled=true]', { hasText: 'Забыли пароль?' }).click({ force: true });
    expect(await page.getByLabel('Email').count()).toBe(0);
  };
  await openForm(page);
  // The delay keeps the request for a code under way while the recovery is tried. The second half
  // does the same with the opening of an account after a password.
  faults.set({ on: '/auth/code/mobile/step1', delay: 1500, times: 1 });
  await page.getByLabel('Мобильный телефон').fill('89000000005');
  await page.getByTestId('LoginSuccessBtn').click();
  await tryRecovery();
  await page.getByLabel('Код авторизации').waitFor();
  await page.getByRole('button', { name: 'Назад' }).last().click();

  faults.set({ on: 'account', delay: 1500, times: 1 });
  await sendPassword(page, 'other');
  await tryRecovery();
  await enterHome(page);
});

test('a recovery is not begun while the account behind an SMS code given up before still opens', async () => {
  const page = await app.open();
  const { faults } = app.operator.operator;
  await openForm(page);
  await send(page, 'Мобильный телефон', '89000000005');
  faults.set({ on: '/auth/code/mobile/step2', delay: 1500, times: 1 });
  // The code is accepted after 1.5 seconds and the account then takes 3 more. The e-mail is sent
  // about 0.3 seconds into that time, while the account is still opening.
  faults.set({ on: 'account', delay: 3000, times: 1 });
  const accepted = page.waitForResponse(/mobile\/step2$/);
  await send(page, 'Код авторизации', '1234');
  await page.goBack();
  await forgetPassword(page, 'small');
  await (await accepted).finished();
  await page.waitForTimeout(300);
  const asked: string[] = [];
  // Listens only from here on, so the list holds just what the e-mail step sets off. It must stay
  // free of recovery requests, and the page must still end at the home of the account first asked
  // for.
  page.on('request', (request) => asked.push(request.url()));
  await send(page, 'Email', 'small@example.ru');
  await enterHome(page);
  expect(asked.filter((url) => url.includes('/code/account/'))).toEqual([]);
});
