/*
 * Tops up accounts by each way of paying and compares the balance kept by the operator with the
 * sum paid. A test fills in the form through a common helper, chooses a way and, where the gateway
 * is involved, goes on inside its frame. The cases between are covered too: a refusal, a double
 * press, a lost connection and a reload halfway.
 */
import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { application } from './support/application';
import { signIn } from './support/signIn';

const app = application();
// Payments change the balances, and some tests share an account. Sums such as 2500 hold only if
// each test starts from the same data.
beforeEach(() => app.operator.operator.reset());

const account = (login: string) => app.operator.operator.account(login);
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
/**
 * The page of the gateway is a document of its own, so locators of the outer page don't reach into
 * it.
 */
const gateway = (page: Page) => page.frameLocator('iframe');

/**
 * Leaves the form filled with 1500 but not sent: the tests press "Пополнить" themselves.
 */
async function openTopUp(login: string) {
  const page = await app.open();
  await signIn(page, login);
  await button(page, 'Пополнить').click();
  await page.getByLabel('Сумма платежа').fill('1500');
  return page;
}

test('money paid on the page of the gateway is in the balance, and a refused payment can be repeated', async () => {
  const page = await openTopUp('small');
  await button(page, 'Пополнить').click();
  await page.getByRole('radio', { name: 'СБП' }).click();
  await button(page, /^Оплатить/).click();
  await gateway(page).getByText('Отказаться').click();
  await page.getByText('Не удалось совершить оплату').waitFor();

  await button(page, 'Повторить платёж').click();
  await button(page, /^Оплатить/).click();
  await gateway(page).getByText('Оплатить', { exact: true }).click();
  await page.getByText('Ваш счет успешно пополнен').waitFor();
  await button(page, 'Закрыть').click();
  // The space between the thousands may be a non-breaking one, which `\s` matches too.
  await page.getByText(/^2\s500,00/).waitFor();
  // The account started with 1000, so the refused attempt has added nothing and the repeated one
  // 1500.
  expect(account('small').balance).toBe(2500);
});

test('a card bound on the way to a payment is there to pay with', async () => {
  const page = await openTopUp('other');
  await button(page, 'Пополнить').click();
  await button(page, 'Настройки').click();
  await button(page, 'Добавить карту').click();
  await page.getByLabel('Лимит списаний').fill('9000');
  await button(page, 'Продолжить').click();
  await gateway(page).getByText('Привязать Мир').click();

  await page.getByLabel('Сумма платежа').waitFor();
  await button(page, 'Пополнить').click();
  await page.getByRole('radio', { name: 'Карта •• 5678' }).click();
  // A double press must pay once: a second payment would make the balance 5500 instead of 4000.
  await button(page, /^Оплатить/).dblclick();
  await page.getByText('Ваш счет успешно пополнен').waitFor();
  expect(account('other').balance).toBe(4000);
});

test('a payment is told as paid although the connection fetches no further script', async () => {
  const page = await openTopUp('demo');
  await button(page, 'Пополнить').click();
  await page.getByRole('radio', { name: 'Карта •• 1111' }).click();
  // From here on no script can be fetched, so the screen that tells of the payment has to be
  // loaded already.
  await page.route('**/*.js', (route) => route.abort());
  await button(page, /^Оплатить/).click();
  await page.getByText('Ваш счет успешно пополнен').waitFor();
});

test('whoever reloads the page while he pays from the bound card hears that it may have gone through, once', async () => {
  const page = await openTopUp('demo');
  await button(page, 'Пополнить').click();
  await page.getByRole('radio', { name: 'Карта •• 1111' }).click();
  const sum = account('demo').balance + 1500;
  // The answer is held back for ten seconds. The poll below waits until the money has arrived, so
  // the reload falls between the payment and its answer.
  app.operator.operator.faults.set({ on: 'autoPaymentFastpay', delay: 10_000 });
  await button(page, /^Оплатить/).click();
  await expect.poll(() => account('demo').balance).toBe(sum);

  const advice = page.getByText('Проверьте баланс, прежде чем платить снова.');
  await page.reload();
  await advice.waitFor();
  await page.reload();
  // A count doesn't wait, so the home screen has to be there before the absence of the advice
  // means anything.
  await page.getByText('Остаток на счете').waitFor();
  expect(await advice.count()).toBe(0);
});

test('a page in the frame gets nothing run in the application', async () => {
  const page = await openTopUp('small');
  await button(page, 'Пополнить').click();
  await button(page, /^Оплатить/).click();
  const link = gateway(page).getByText('Открыть приложение банка', { exact: true });
  // Run by the application, this address would set a mark on the outer window, which is looked for
  // below.
  await link.evaluate((element) => element.setAttribute('href', 'javascript:parent.wasRun=true'));
  await link.click();
  await page.waitForTimeout(300);
  expect(await page.evaluate('window.wasRun')).toBeUndefined();
  // The frame must still show the payment: the press has not led it elsewhere.
  expect(await gateway(page).getByText('LMI_PAYMENT_NO').isVisible()).toBe(true);
});
