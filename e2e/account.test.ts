/*
 * Drives the application in a browser through the life of a sign-in: a start, a log-off, a refused
 * version and an account that fails to load. One application and one operator serve all the tests,
 * and a test spoils chosen answers by setting faults on that operator. Answers that matter are
 * awaited by listeners set up before the step that causes them.
 */
import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { application } from './support/application';
import { openMore } from './support/openMore';
import { signIn } from './support/signIn';

const app = application();

// Faults outlast the test that set them. Without this, the delayed `/logoff` of one test would
// slow the log-off of the next.
beforeEach(() => app.operator.operator.faults.clear());

const balance = (page: Page) => page.getByText('4 815,16 ₽');
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('the home screen shows the account at every start and asks for nothing twice', async () => {
  const first = await app.open();
  await signIn(first);
  // A page of the same context shares its storage, so it starts signed in. Its listener is
  // attached before the first navigation, so no early request goes uncounted.
  const page = await first.context().newPage();
  await first.close();
  const asked: string[] = [];
  page.on('request', (request) => {
    const question = request.postData() ?? '';
    // A report is asked for until it is ready.
    if (request.method() === 'POST' && !question.includes('Result(')) asked.push(question);
  });
  // Begun before the navigation, since an answer that came earlier than the listener would be
  // missed. It is awaited further down, so that the comparison runs after this request too.
  const lastAnswer = page.waitForResponse((answer) => /aniNumbers/.test(answer.request().postData() ?? ''));
  await page.goto(app.operator.url);
  await balance(page).waitFor();
  await page.getByText('ЛС 100001').waitFor();
  await page.getByText('Главный офис').waitFor();
  await lastAnswer;
  // Keeps every question whose first place in the list isn't its own: A, B, A leaves the second A.
  // Whole request bodies are compared, so the same query with other variables is no repeat.
  expect(asked.filter((question, at) => asked.indexOf(question) !== at)).toEqual([]);
});

test('a company name longer than the screen is cut at its end alone', async () => {
  const page = await app.open({ width: 320, height: 568 });
  const name = 'Общество с ограниченной ответственностью «Северо-Западная мебельная компания»';
  // The real answer is fetched and only its text changed, so the rest of the account stays as the
  // operator gave it.
  await page.route(/graphql/, async (route) => {
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replaceAll('Главный офис', name) });
  });
  await signIn(page);
  // A negative x would mean that the beginning of the name is pushed out on the left. A missing
  // box gives undefined, which fails the check as well.
  expect((await page.getByText(name).boundingBox())?.x).toBeGreaterThanOrEqual(0);
});

test('a log-off is asked for twice and leaves nothing of the account in the browser', async () => {
  const page = await app.open();
  await signIn(page);
  await openMore(page);
  // Two quick presses must open a single dialog: a click on a locator that matches two buttons is
  // an error in Playwright, so a second "Отмена" would fail the next step.
  await button(page, 'Выйти').dblclick();
  await button(page, 'Отмена').click();
  await button(page, 'Отмена').waitFor({ state: 'detached' });
  await button(page, 'Выйти').click();
  // Holds the log-off open for a second, long enough to see the progress bar and count the buttons
  // meanwhile.
  app.operator.operator.faults.set({ on: '/logoff', delay: 1000 });
  await button(page, 'Да').click();
  await page.getByRole('progressbar').waitFor();
  // Nor does the keyboard reach what the account has shown.
  expect(await page.getByRole('button').count()).toBe(0);
  await page.getByTestId('GoToLogin').waitFor();
  await page.getByRole('progressbar').waitFor({ state: 'detached' });

  const [kept] = (await page.context().storageState({ indexedDB: true })).origins;
  expect(kept?.localStorage.map(({ name }) => name).sort()).toEqual([
    'DEVICE_UNIQUE_ID',
    'FIRST_RUN',
    'LOGGED_IN_EARLIER',
    'ONBOARDING_WELCOME_SHOWN',
    'WHATS_NEW_VERSION_SHOWN',
  ]);
  // The store of values must be empty, while that of the keys may hold records. Arrays have to
  // match in length here, so a further database or store would fail the test.
  expect(kept).toMatchObject({
    indexedDB: [{ stores: [{ name: 'keys' }, { name: 'values', records: [] }] }],
  });
  // A new start must not bring the sign-in back from what the browser has kept.
  await page.reload();
  await page.getByTestId('GoToLogin').waitFor();
});

test('a log-off in one tab of the browser ends the sign-in of the others', async () => {
  const page = await app.open();
  await signIn(page);
  const other = await page.context().newPage();
  await other.goto(app.operator.url);
  await balance(other).waitFor();
  await openMore(page);
  await button(page, 'Выйти').click();
  await button(page, 'Да').click();
  // The other tab is neither reloaded nor pressed: it has to leave the account by itself.
  await other.getByTestId('GoToLogin').waitFor();
});

test('a version that the servers refuse stays shut out, whatever else they answer', async () => {
  const { faults } = app.operator.operator;
  const page = await app.open();
  await signIn(page);
  // The refusal comes once the first screen has asked for the sign-in, whose answer comes last.
  faults.set({ on: 'appVersionCheck', result: false, delay: 1000 });
  faults.set({ on: '/check', delay: 3000 });
  const checked = page.waitForResponse(/check$/);
  await page.reload();
  await page.getByText('Ваша версия устарела').waitFor();
  await checked;
  // Leaves time for the late answer to redraw the page. Without it the checks below could pass
  // before anything had a chance to replace the refusal.
  await page.waitForTimeout(500);
  expect(await button(page, 'Обновить').isVisible()).toBe(true);
  expect(await balance(page).count()).toBe(0);

  // The refusal isn't remembered: once the servers accept the version, a reload is enough.
  faults.clear();
  await page.reload();
  await balance(page).waitFor();
});

test('an account that could not be loaded comes with the next try', async () => {
  const { faults } = app.operator.operator;
  const page = await app.open();
  await signIn(page);

  faults.set({ on: 'account', answer: 503 });
  await page.reload();
  await page.getByRole('alertdialog', { name: 'Возникла ошибка при подключении к серверу' }).waitFor();
  await page.getByText('Попробовать снова?').waitFor();
  await button(page, 'Ок').click();
  // Cleared before the second try, which would otherwise meet the same 503.
  faults.clear();
  await page.getByText('Попробовать снова?').click();
  await balance(page).waitFor();

  // The server answers all else: nothing but the account waits.
  faults.set({ on: 'account', answer: 'dropped' });
  await page.reload();
  await page.getByText('Попробовать снова?').waitFor();
  faults.clear();
  await page.getByText('Попробовать снова?').click();
  await balance(page).waitFor();
});
