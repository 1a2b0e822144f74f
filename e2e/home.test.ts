/*
 * Follows a user across the home screen: its cards, a change of exchange, links and pushes that
 * lead elsewhere, first settings, a closed account and an update. Tests choose the state they need
 * by login, such as demo, busy, new or canceled, and by faults set on the shared operator. Those
 * faults are cleared before each test. The pushes run against a second application, a test build
 * with an operator of its own.
 */
import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { application } from './support/application';
import { openForm, sendPassword, signIn } from './support/signIn';

const app = application();
const tested = application({ isTestBuild: true });

beforeEach(() => app.operator.operator.faults.clear());

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/**
 * Gives the titles in the order of the document, so one comparison covers both which cards are
 * there and how they are arranged.
 */
const titles = (page: Page) =>
  page
    .getByText(/^(Остаток на счете|Отчеты|Вызовы|Группы|Записи|Голосовая почта|Схемы IVR)$/)
    .allInnerTexts();

test('the cards stand as the user arranged and folded them, also after a restart', async () => {
  const page = await app.open();
  await signIn(page);
  await button(page, 'Настроить экран').click();
  const handle = page.getByRole('slider', { name: 'Переместить: Вызовы' });
  const { x = 0, y = 0 } = (await handle.boundingBox()) ?? {};
  // 22 pixels in from the corner lies on the handle. The way up goes in eight steps, so that the
  // page sees a drag and not one jump, and ends 200 pixels above the handle's top.
  await page.mouse.move(x + 22, y + 22);
  await page.mouse.down();
  await page.mouse.move(x + 22, y - 200, { steps: 8 });
  await page.mouse.up();
  // Switches the balance card off, which is why its title is missing from the six expected below.
  await page.getByRole('switch', { name: 'Баланс' }).click();
  await button(page, 'Назад').click();
  await button(page, 'Группы').click();
  // Waits until the group is folded, so that the reload doesn't overtake the press.
  await expect.poll(() => page.getByText('Продажи', { exact: true }).isVisible()).toBe(false);

  await page.reload();
  await page.getByText('Отчеты').waitFor();
  expect(await titles(page)).toEqual([
    'Вызовы',
    'Отчеты',
    'Группы',
    'Записи',
    'Голосовая почта',
    'Схемы IVR',
  ]);
  expect(await button(page, 'Группы').getAttribute('aria-expanded')).toBe('false');
  // Rows that arrive don't unfold it.
  await page.waitForTimeout(2500);
  expect(await page.getByText('Продажи', { exact: true }).isVisible()).toBe(false);
});

test.each([
  [320, 'demo'],
  [320, 'busy'],
  [360, 'demo'],
])('the figures of a month leave their words whole on a phone %i wide: %s', async (width, login) => {
  const page = await app.open({ width, height: 640 });
  await signIn(page, login);
  await button(page, 'Сегодня').click();
  await page.getByText('Месяц', { exact: true }).click();
  // Three or four digits are asked for, so the check waits for a figure wide enough to press on
  // the word beside it.
  const missed = page.getByRole('button', { name: /^Пропущенные\s*\d{3,4}$/ });
  const title = missed.getByText('Пропущенные');
  // A text that is cut off is wider inside than its box; a difference of 0 means the word is
  // whole.
  expect(await title.evaluate((text) => text.scrollWidth - text.clientWidth)).toBe(0);
});

test('a double tap on the way back ends at home, not on what its second half hits there', async () => {
  const page = await app.open();
  await signIn(page);
  await button(page, 'Настройки').click();
  await button(page, 'Назад').dblclick();
  // Gives a wrongly hit button time to open its page. Without the pause the check could pass
  // before that page appears.
  await page.waitForTimeout(500);
  expect(await button(page, 'Пополнить').isVisible()).toBe(true);
});

test('a card that fails is tried again by itself, while the others go on', async () => {
  const page = await app.open();
  await signIn(page);
  // Set after the sign-in and followed by a reload, so the schemes fail from the first request of
  // the new start while the other cards load as usual.
  app.operator.operator.faults.set({ on: 'fwdSchemas', answer: 503 });
  await page.reload();
  const retry = button(page, 'Ошибка при получении данных. Попробовать снова?');
  await retry.waitFor();
  await page.getByText('Принятые').first().waitFor();
  // The failure also raises an alert, which has to be closed before the card's own button can be
  // pressed.
  await button(page, 'Ок').click();
  app.operator.operator.faults.clear();
  await retry.click();
  await page.getByText('Основная схема').waitFor();
});

test('another exchange shows none of the former one’s figures', async () => {
  const { faults } = app.operator.operator;
  const page = await app.open();
  await signIn(page);
  await page.getByText('Основная схема').waitFor();
  await page.getByText('Продажи', { exact: true }).waitFor();
  // The new exchange gets no figures for its reports, and its groups come five seconds late.
  // Whatever of the two is still on screen in the meantime could only be left over from the former
  // exchange.
  faults.set({ on: 'callMonitoringRequest', answer: 503 });
  faults.set({ on: 'groupsPaginate', delay: 5000 });
  await button(page, 'ЛС 100001 Главный офис').click();
  await page.getByRole('dialog').getByRole('radio').nth(1).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  const reports = button(page, 'Принятые');
  await reports.waitFor();
  // The whole text of the button must be its title; a figure left beside it would make the text
  // longer.
  expect(await reports.innerText()).toBe('Принятые');
  expect(await page.getByText('Продажи', { exact: true }).count()).toBe(0);
});

test('a payment link opens the top-up once the user is in', async () => {
  const page = await app.open();
  // Opened before anybody has signed in, so the destination has to outlast the form, the password
  // and the offer of a code.
  await page.goto(`${app.operator.url}/vzerede/payment`);
  await openForm(page);
  await sendPassword(page, 'demo');
  await page.getByText('Пропустить').click();
  await page.getByRole('heading', { name: 'Пополнение счета' }).waitFor();
});

test('the owner of an empty exchange is led through its first settings, also after a restart', async () => {
  const page = await app.open();
  await openForm(page);
  await sendPassword(page, 'new');
  await page.getByText('Пропустить').click();
  await page.getByText('Поздравляем! Вы в личном кабинете').waitFor();
  // Each round skips one step and waits for the title of the next: from step 1 to 2, then 3, then
  // 4. Waiting keeps the next press from landing on the step before.
  for (const next of ['2 шаг из 4', '3 шаг из 4', '4 шаг из 4']) {
    await button(page, 'Пропустить').click();
    await button(page, 'Продолжить').click();
    await page.getByText(next).waitFor();
  }
  // The reload comes in the middle of the steps and must lead back to the fourth, not to the
  // first.
  await page.reload();
  await page.getByText('4 шаг из 4').waitFor();
  await button(page, 'Пропустить').click();
  await page.getByText('в разделе «Еще»').waitFor();
  await button(page, 'Продолжить').click();
  await button(page, 'Начать использовать').click();
  await page.getByText('Остаток на счете').waitFor();
  // Once finished, the steps must not come back at the next start.
  await page.reload();
  await page.getByText('Остаток на счете').waitFor();
});

test('a closed account says so in place of its home screen, and still shows its people', async () => {
  const page = await app.open();
  await openForm(page);
  await sendPassword(page, 'canceled');
  await page.getByText('Пропустить').click();
  await page.getByRole('heading', { name: 'архивированы' }).waitFor();
  // The tabs take no presses at first.
  const openPeople = async () => {
    await page.getByRole('tab', { name: 'Сотрудники' }).click();
    return page.getByText('Анна Соколова').isVisible();
  };
  // Presses the tab again at each poll until a press counts and the name shows.
  await expect.poll(openPeople).toBe(true);
});

test('who has an old page open is offered the newer version', async () => {
  const page = await app.open();
  const newer = { contentType: 'text/html', body: '<script src="/newer.js"></script>' };
  // Only a fetch of the start page gets the newer document, with its other script. The browser's
  // own loading of the page goes through untouched, so the application keeps running while its
  // check finds a difference.
  await page.route(`${app.operator.url}/`, (route) =>
    route.request().resourceType() === 'fetch' ? route.fulfill(newer) : route.continue(),
  );
  await signIn(page);
  await page.getByRole('alertdialog', { name: 'Доступна новая версия' }).waitFor();
  await button(page, 'Установить').click();
  await page.getByRole('alertdialog', { name: 'Обновление прошло успешно' }).waitFor();
  // Taken away before the restart, or the page would find a newer version once more.
  await page.unroute(`${app.operator.url}/`);
  // Listens before the click, since the load could otherwise be over before anyone waits for it.
  const restarted = page.waitForEvent('load');
  await button(page, 'Ок').click();
  await restarted;
  await page.getByText('Остаток на счете').waitFor();
});

test('pushes of a test build lead to what they are about', async () => {
  const page = await tested.open();
  await page.context().grantPermissions(['notifications']);
  // The browser without a window has no tray.
  await page.addInitScript(() => {
    const shown: { title: string; onclick?: () => void }[] = [];
    // Replaces the browser's class by one that keeps its notes in window.shown, where the test can
    // find them by title. Permission counts as granted from the start.
    Object.assign(window, {
      shown,
      Notification: class {
        static permission = 'granted';
        static requestPermission = async () => 'granted';
        onclick?: () => void;
        constructor(readonly title: string) {
          shown.push(this);
        }
        close() {}
      },
    });
  });
  // The script above runs only when a document loads, so it takes a reload to put the class in
  // place before the application starts.
  await page.reload();
  await signIn(page);
  const post = (title: string, additionalData: object) =>
    fetch(`${tested.operator.url}/operator/pushes`, {
      method: 'POST',
      body: JSON.stringify({ title, additionalData }),
    });
  // Waits inside the page until a note with this title exists, then calls its handler as a tap
  // would. If several share the title, the first is taken.
  const tap = (title: string) =>
    page.waitForFunction((wanted) => {
      const notes = (window as unknown as { shown: { title: string; onclick?: () => void }[] }).shown;
      const note = notes.find((one) => one.title === wanted);
      note?.onclick?.();
      return Boolean(note);
    }, title);

  await expect
    .poll(async () => {
      // Posted anew at each poll, as the page may not be ready for pushes right after the sign-in.
      // More than one note can result, which does no harm to the tap.
      await post('Баланс', { type: 'critical_balance' });
      return page.evaluate(() => (window as unknown as { shown: unknown[] }).shown.length);
    })
    .toBeGreaterThan(0);
  await tap('Баланс');
  await page.getByRole('heading', { name: 'Пополнение счета' }).waitFor();
  await post('Оплата', { type: 'payment_accepted' });
  await tap('Оплата');
  await page.getByText('Остаток на счете').waitFor();

  const company = tested.operator.operator.account('demo');
  const [{ id: product_id }] = company.profile.products;
  const now = new Date();
  // Looks through the last three days, 3 * 86,400,000 ms, for an incoming call that nobody
  // answered and that has a number. Its id goes into the push, so the sheet opens on a call the
  // operator knows.
  const missed = company
    .calls(product_id)
    .list(new Date(now.getTime() - 3 * 86_400_000), now)
    .find(({ direction, answered, number }) => direction === 'INCOMING' && !answered && number);
  await post('Вызов', { type: 'missed_call', product_id, context_id: missed?.id });
  await tap('Вызов');
  const sheet = page.getByRole('dialog');
  await sheet.getByText('Автоматический перезвон').waitFor();
  await sheet.getByRole('button', { name: /Подробнее/ }).click();
  await page.getByRole('heading', { name: 'Автоматический перезвон' }).waitFor();
  // Following the details must also close the sheet, or it would lie over the new page.
  await sheet.waitFor({ state: 'detached' });
});
