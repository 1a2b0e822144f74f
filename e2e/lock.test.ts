/*
 * Tests the four-digit code that locks the application: how it is made, asked for, changed and
 * switched off, and what happens after wrong tries. The helpers build on each other:
 * signInWithCode signs in and makes a code, type waits for an empty keypad that listens, and leave
 * pretends that time has passed in the background. Pages are loaded again where a test needs the
 * lock of a new start.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { application } from './support/application';
import { openMore } from './support/openMore';
import { openForm, sendPassword, signIn } from './support/signIn';

const app = application();

const home = (page: Page) => page.getByText('Остаток на счете').waitFor();
const lock = (page: Page) => page.getByRole('dialog', { name: 'Введите код' });

/** Types once the keypad listens again. */
async function type(page: Page, code: string) {
  await page.locator('[aria-busy=false]').getByLabel('Введено 0 из 4').waitFor();
  await page.keyboard.type(code);
}

/**
 * The keypad asks for the code twice; waiting for each title keeps the second entry from running
 * into the first.
 */
async function createCode(page: Page, code: string) {
  await page.getByText('Придумайте 4-х значный код').waitFor();
  await type(page, code);
  await page.getByText('Повторите ранее введенный код').waitFor();
  await type(page, code);
}

async function signInWithCode(page: Page, code: string) {
  await openForm(page);
  await sendPassword(page, 'demo');
  await createCode(page, code);
  await home(page);
}

const showPage = (page: Page, state: 'hidden' | 'visible') =>
  page.evaluate((value) => {
    // Puts a property on the document itself, over the browser's read-only one. It must be
    // configurable, or the next call could not change it again.
    Object.defineProperty(document, 'visibilityState', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, state);

/** Another application in front of this one for so many seconds. */
async function leave(page: Page, seconds: number) {
  await showPage(page, 'hidden');
  await page.evaluate((ms) => {
    // Moves the clock ahead instead of waiting. It builds on the clock it finds, so several
    // absences add up until the page is loaded again.
    const { now } = Date;
    Date.now = () => now() + ms;
  }, seconds * 1000);
  await showPage(page, 'visible');
}

test('a code made on the keypad locks the application at every start and after six minutes away', async () => {
  const page = await app.open();
  await openForm(page);
  await sendPassword(page, 'demo');
  // A digit typed and erased must leave the keypad at 0 of 4, which type waits for. With 25 from
  // the keyboard and 8 and 0 by click the code becomes 2580.
  for (const name of ['1', 'Стереть']) await page.getByRole('button', { name, exact: true }).click();
  await type(page, '25');
  for (const digit of '80') await page.getByRole('button', { name: digit, exact: true }).click();
  await page.getByText('Повторите ранее введенный код').waitFor();
  // Differs from 2580 in its last digit and is refused. Only the repetition is asked for again;
  // the first entry stands.
  await type(page, '2581');
  await page.getByText('Введенные значения не совпадают').waitFor();
  // 259 with its last digit erased is 25, then 8 makes three digits and 0 completes 2580.
  await type(page, '259');
  await page.getByRole('button', { name: 'Стереть' }).click();
  await page.keyboard.type('8');
  await page.getByLabel('Введено 3 из 4').waitFor();
  // The digits typed so far must not stand anywhere in the page's markup.
  expect(await page.content()).not.toContain('258');
  await page.keyboard.type('0');
  await home(page);

  // One second short of the six minutes, 6 * 60 = 360. The short wait afterwards gives a lock that
  // comes wrongly the time to show.
  await leave(page, 359);
  await page.waitForTimeout(300);
  expect(await lock(page).isVisible()).toBe(false);
  await leave(page, 360);
  await type(page, '2580');
  await lock(page).waitFor({ state: 'detached' });

  await page.reload();
  await lock(page).waitFor();
  // The home screen is already there below the lock, but it may be neither seen nor found: no tab
  // has a role to find, and selecting everything yields none of its text.
  await page.getByText('Остаток на счете').waitFor({ state: 'attached' });
  expect(await page.getByRole('tab').count()).toBe(0);
  await page.keyboard.press('Control+A');
  expect(await page.evaluate(() => String(getSelection()))).not.toContain('Остаток');
});

test('who wants no code sees the way past it also on a short phone', async () => {
  const height = 568;
  const page = await app.open({ width: 360, height });
  await openForm(page);
  await sendPassword(page, 'demo');
  const skip = page.getByText('Пропустить');
  await skip.waitFor();
  const { y = height, height: own = 0 } = (await skip.boundingBox()) ?? {};
  // The lower edge of the way past must lie within the 568 pixels, so nobody has to scroll to find
  // it.
  expect(y + own).toBeLessThanOrEqual(height);
});

test('a code can be typed after a click beside the application, and after an alert over the lock', async () => {
  const page = await app.open({ width: 1200, height: 844 });
  await signInWithCode(page, '1234');
  await page.reload();
  await lock(page).waitFor();
  // On a page 1200 pixels wide this point lies outside the application. The click must not take
  // the keys away from the keypad.
  await page.mouse.click(20, 400);
  await type(page, '1234');
  await lock(page).waitFor({ state: 'detached' });

  // Fails once to bring up an alert. The lock then comes while the alert is open, and the keypad
  // has to listen after the alert is closed.
  app.operator.operator.faults.set({ on: 'feedbackRequests', answer: 500, times: 1 });
  await page.getByRole('button', { name: 'Чат с поддержкой' }).click();
  const understood = page.getByRole('button', { name: 'Ок' });
  await understood.waitFor();
  await leave(page, 360);
  await understood.click();
  await type(page, '1234');
  await lock(page).waitFor({ state: 'detached' });
});

test('a right code gives all three tries back, the third wrong one in a row logs off', async () => {
  const page = await app.open();
  await signInWithCode(page, '1234');
  const triesLeft = (text: string) => page.getByText(`У вас ${text}`).waitFor();
  // The first round enters two wrong codes and then the right one. The second must again begin
  // with two tries left after its first mistake, and its third wrong code ends the sign-in.
  for (const isLast of [false, true]) {
    await page.reload();
    await type(page, '1111');
    await triesLeft('осталось 2 попытки');
    await type(page, '1112');
    await triesLeft('осталась 1 попытка');
    await type(page, isLast ? '1113' : '1234');
    // The lock goes away in both rounds, once because it is opened and once because the user is
    // logged off.
    await lock(page).waitFor({ state: 'detached' });
  }
  await page.getByTestId('GoToLogin').waitFor();
  // Loaded again to show that the sign-in is really gone, and the lock with it.
  await page.reload();
  await page.getByTestId('GoToLogin').waitFor();
  expect(await lock(page).isVisible()).toBe(false);
});

test('a page whose browser has ended its storage loads anew: by itself where it is locked, else when asked', async () => {
  const page = await app.open();
  await page.addInitScript(() => {
    const { open } = IDBFactory.prototype;
    // Wraps the opening of a database so that the test can end it later by an event of its own.
    IDBFactory.prototype.open = function (...about) {
      const request = open.apply(this, about);
      request.addEventListener('success', () => {
        const database = request.result;
        document.addEventListener('storage-ended', () => {
          database.close();
          // Closing a database from a script fires no close event, so it is sent by hand, as the
          // browser would when it ends the storage itself.
          database.dispatchEvent(new Event('close'));
        });
      });
      return request;
    };
  });
  await page.reload();
  await signInWithCode(page, '1234');
  const loseStorage = async () => {
    // The storage is lost while the page is hidden, so the application deals with it when the user
    // comes back.
    await showPage(page, 'hidden');
    await page.evaluate(() => document.dispatchEvent(new Event('storage-ended')));
  };

  await loseStorage();
  // Six minutes away bring the lock, and there the page loads anew unasked. The wait for the load
  // starts first, so that it isn't missed.
  await Promise.all([page.waitForEvent('load'), leave(page, 360)]);
  await type(page, '1234');
  await lock(page).waitFor({ state: 'detached' });

  await loseStorage();
  // Ten seconds are too short for the lock. The user may be in the middle of something, so an
  // alert asks before the page is loaded.
  await leave(page, 10);
  const update = page.getByRole('alertdialog').getByRole('button', { name: 'Обновить' });
  await Promise.all([page.waitForEvent('load'), update.click()]);
  await lock(page).waitFor();
});

test('in the settings a code can be made, and changed or switched off by who knows it', async () => {
  const page = await app.open();
  await signIn(page);
  const codeSwitch = page.getByRole('switch', { name: 'Вход с помощью короткого кода' });
  const showsCode = (isOn: boolean) => expect.poll(() => codeSwitch.isChecked()).toBe(isOn);
  await openMore(page);
  await page.getByText('Вход и авторизация').click();
  await codeSwitch.click();
  await createCode(page, '1234');
  await showsCode(true);

  await page.getByText('Сменить короткий код').click();
  await page.getByText('Введите старый код').waitFor();
  await type(page, '1234');
  await createCode(page, '5678');
  await codeSwitch.click();
  await page.getByText('Введите старый код').waitFor();
  // Going back without the old code must leave the lock switched on.
  await page.getByRole('button', { name: 'Назад' }).last().click();
  await showsCode(true);

  await codeSwitch.click();
  // Accepted only if the change took hold, since the code was 1234 at first.
  await type(page, '5678');
  await showsCode(false);
  await page.reload();
  await home(page);
  expect(await lock(page).isVisible()).toBe(false);
});

test('every digit of the keypad can be read on a page enlarged to twice its size', async () => {
  // A phone of 360 by 780 pixels, enlarged twice, leaves 180 by 390.
  const page = await app.open({ width: 180, height: 390 });
  await openForm(page);
  await sendPassword(page, 'demo');
  const getCentre = async (digit: string) => {
    // A digit without a box gives NaN, and a comparison with NaN fails, so a missing digit can't
    // pass.
    const { x, width } = (await page.getByText(digit, { exact: true }).boundingBox()) ?? { x: NaN, width: 0 };
    return x + width / 2;
  };
  // The outer columns keep their centres at least 20 pixels from the edges: beyond 20 on the left,
  // and below 180 - 20 = 160 on the right.
  expect(await getCentre('1')).toBeGreaterThan(20);
  expect(await getCentre('3')).toBeLessThan(160);
});
