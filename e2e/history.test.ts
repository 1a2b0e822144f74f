/*
 * Drives the call history through a real page, from its paging and filters to the calendar. Each
 * test signs in on a page of its own through openHistory, while the application and its operator
 * are shared; a fault set by one test would reach the next, so they are cleared before each. The
 * figures expected, such as 130 calls for today, come from the demo data and change with it.
 */
import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { application } from './support/application';
import { openHistoryTab } from './support/openHistoryTab';
import { signIn } from './support/signIn';

const app = application();
const faults = () => app.operator.operator.faults;

beforeEach(() => faults().clear());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const period = (page: Page, name: string) => page.getByRole('tab', { name, exact: true });
const list = (page: Page) => page.getByRole('list').last();

async function openHistory() {
  const page = await app.open();
  await signIn(page);
  await openHistoryTab(page);
  return page;
}

test('a page that fails is asked for again, no call is lost, and another period begins at its top', async () => {
  const page = await openHistory();
  await page.getByText('130', { exact: true }).waitFor();
  // Set only once the first calls are on screen, so that it is a later page of the list that
  // fails.
  faults().set({ on: 'callsHistoryRequest', answer: 503 });
  const scrollDown = () =>
    list(page).evaluate((element) => {
      element.scrollTop = element.scrollHeight;
    });
  await scrollDown();
  const retry = button(page, 'Попробовать снова?');
  // Scrolls again at each poll, because the list can grow under the first scroll and its end then
  // lies lower.
  await expect.poll(() => scrollDown().then(() => retry.isVisible())).toBe(true);
  faults().clear();
  await retry.click();

  // 130 rows of 64 pixels and 40 more make 8360. The content has exactly this height only if the
  // page that failed was loaded too, and no call came twice.
  const rows = 130 * 64 + 40;
  await expect
    .poll(() => list(page).evaluate((element) => element.firstElementChild?.scrollHeight))
    .toBe(rows);

  // Without this scroll the list could stand at 0 anyway, and the check below would prove nothing.
  await scrollDown();
  await period(page, 'Вчера').click();
  await page.getByText('100', { exact: true }).waitFor();
  expect(await list(page).evaluate((element) => element.scrollTop)).toBe(0);
});

test('employees, kinds of calls and a period narrow the list, and each is taken back by its chip', async () => {
  const page = await openHistory();
  // Reads the element right after the visible heading of today. It gives text, hence the
  // comparisons with '130' and not with a number.
  const count = () =>
    page
      .getByText(/^СЕГОДНЯ$/i)
      .and(page.locator(':visible'))
      .locator('xpath=following-sibling::*[1]')
      .textContent();
  await expect.poll(count).toBe('130');

  await button(page, 'Фильтр').click();
  await button(page, /Сотрудники/).click();
  await page.getByRole('checkbox', { name: 'Петр Ким' }).click();
  await button(page, 'Выбрать (1)').click();
  await button(page, /Вызовы/).click();
  // Takes the whole choice away, so that the next click leaves one kind and the button counts (1).
  await page.getByRole('checkbox', { name: 'Все' }).click();
  await page.getByRole('checkbox', { name: 'Входящие' }).click();
  await button(page, 'Выбрать (1)').click();
  await button(page, 'Применить').click();
  // 130 is still the unfiltered figure; reading the count before it changes would put the wrong
  // number into byBoth.
  await expect.poll(count).not.toBe('130');
  const byBoth = Number(await count());

  await period(page, 'Период').click();
  await button(page, 'Применить').click();
  const chips = button(page, /^Удалить: /);
  // One chip each for the employee, the kind of call and the period. The period applied as it was
  // offered leaves the count as it was.
  await expect.poll(() => chips.count()).toBe(3);
  expect(await count()).toBe(String(byBoth));

  await button(page, /Удалить: с /).click();
  await expect.poll(() => period(page, 'Сегодня').getAttribute('aria-selected')).toBe('true');
  await button(page, 'Удалить: Петр Ким').click();
  // With one filter fewer more calls must match; the last chip then brings back the full 130.
  await expect.poll(async () => Number(await count())).toBeGreaterThan(byBoth);
  await button(page, 'Удалить: Входящие').click();
  await expect.poll(count).toBe('130');
  expect(await chips.count()).toBe(0);
});

test('the calendar keeps a period within what the exchange remembers, and today at its end', async () => {
  const page = await openHistory();
  await period(page, 'Период').click();
  await button(page, /^Начало/).click();
  expect(await button(page, 'Следующий месяц').isDisabled()).toBe(true);
  // Even on the first of a month, the 15th seven months back is more than 190 days away, so the
  // choice has to be cut to 180.
  for (let month = 0; month < 7; month++) await button(page, 'Предыдущий месяц').click();
  await button(page, /^15 /).click();
  await page.getByText('Выбрано 180 из 180').waitFor();

  // Closed without applying, the choice is dropped: today is selected again, and the next opening
  // shows the hint in place of a count.
  await button(page, 'Закрыть').click();
  await expect.poll(() => period(page, 'Сегодня').getAttribute('aria-selected')).toBe('true');
  await period(page, 'Период').click();
  await page.getByText('Максимальный период: 180 дней').waitFor();
});
