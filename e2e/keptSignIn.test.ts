/*
 * Checks what becomes of a sign-in when the application starts again, loses its connection or is
 * too old for the servers. Faults on the shared operator make single requests fail: /check tests
 * the sign-in, /refresh renews it. A test then looks at where the user ends up, at home, at the
 * welcome screen or below the button that connects again. Faults are cleared before each test.
 */
import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { application } from './support/application';
import { openForm, send, sendPassword, signIn } from './support/signIn';

const app = application();

beforeEach(() => app.operator.operator.faults.clear());

const home = (page: Page) => page.getByText('Остаток на счете').waitFor();
const welcome = (page: Page) => page.getByTestId('GoToLogin').waitFor();
const connectAgain = (page: Page) => page.getByRole('button', { name: 'Подключиться снова' });

test('a sign-in is found again at the next start and renewed when it has run out', async () => {
  const { faults } = app.operator.operator;
  const page = await app.open();
  await signIn(page);
  await page.reload();
  await home(page);
  // Refused once only: the renewal that follows gets a working answer, and the page reaches home
  // without a password.
  faults.set({ on: '/check', answer: 401, times: 1 });
  await page.reload();
  await home(page);
  faults.set({ on: '/check', answer: 401, times: 1 });
  // Now the renewal is turned down as well, which ends the sign-in for good.
  faults.set({ on: '/refresh', result: { result: 1103 }, times: 1 });
  await page.reload();
  await welcome(page);
  // Both faults are used up by now. That the welcome screen comes again shows the sign-in is
  // forgotten, not just refused for one start.
  await page.reload();
  await welcome(page);
});

test('a renewal that loses the connection is made up for, and opens the account', async () => {
  const { faults } = app.operator.operator;
  const page = await app.open();
  await signIn(page);
  faults.set({ on: '/check', answer: 401, times: 1 });
  // Has no count, so it drops every renewal until the faults are cleared; the button can't
  // disappear by a lucky second try.
  faults.set({ on: '/refresh', answer: 'dropped' });
  await page.reload();
  await connectAgain(page).waitFor();
  faults.clear();
  await connectAgain(page).click();
  await home(page);
});

test('a version that the servers no longer speak is stopped at its start', async () => {
  app.operator.operator.faults.set({ on: 'appVersionCheck', result: false });
  const page = await app.open();
  // On a slow phone the answer comes before the first screen.
  const processor = await page.context().newCDPSession(page);
  // Slows the processor six times, so that the answer about the version arrives before the first
  // screen is drawn.
  await processor.send('Emulation.setCPUThrottlingRate', { rate: 6 });
  await page.reload();
  await page.getByText('Ваша версия устарела').waitFor();
  // Cleared before the press, so the start that follows finds its version accepted.
  app.operator.operator.faults.clear();
  await page.getByRole('button', { name: 'Обновить' }).click();
  await welcome(page);
});

test('without a connection everything waits below one button', async () => {
  const { faults } = app.operator.operator;
  const page = await app.open();
  await openForm(page);
  faults.set({ on: '*', answer: 'dropped' });
  await sendPassword(page, 'demo');
  // Pressed while the connection is still gone: this try has to fail and leave the button usable.
  await connectAgain(page).click();
  // It takes the focus once the try has failed.
  await expect.poll(() => connectAgain(page).isEnabled()).toBe(true);
  // Tab must not lead into the form that lies below; the button is still the one with the focus.
  await page.keyboard.press('Tab');
  expect(await page.evaluate(() => document.activeElement?.textContent)).toBe('Подключиться снова');
  // Nor does a screen reader find the form below.
  expect(await page.getByRole('textbox').count()).toBe(0);

  faults.clear();
  await connectAgain(page).click();
  await connectAgain(page).waitFor({ state: 'detached' });
  // The password isn't typed again: the sign-in that was interrupted goes on as soon as the
  // connection is back.
  await page.getByTestId('LoginSuccessBtn').click();
  await page.getByText('Пропустить').click();
  await home(page);

  faults.set({ on: '/check', answer: 'dropped' });
  await page.reload();
  await connectAgain(page).waitFor();
  faults.clear();
  await connectAgain(page).click();
  await home(page);
});

test('a connection lost while the account opens leads back to the welcome screen', async () => {
  const page = await app.open();
  await openForm(page);
  await send(page, 'Мобильный телефон', '79000000001');
  await page.getByLabel('Код авторизации').waitFor();
  app.operator.operator.faults.set({ on: '/check', answer: 'dropped' });
  // Fails 300 ms late, so the two failures come one after the other and the second meets a page
  // that already deals with the first.
  app.operator.operator.faults.set({ on: 'account', answer: 'dropped', delay: 300 });
  // Both waits begin before the code is sent, as a failure that comes earlier would be missed. The
  // faults may be cleared only after both have happened.
  const failures = [/check$/, /graphql/].map((url) =>
    page.waitForEvent('requestfailed', (request) => url.test(request.url())),
  );
  await send(page, 'Код авторизации', '1234');
  await Promise.all(failures);
  app.operator.operator.faults.clear();
  await connectAgain(page).click();
  await welcome(page);
});
