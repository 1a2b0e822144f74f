/*
 * Plays the administrator of a small staff: hires and removes an employee, moves through the
 * numbers with the keyboard and reorders a group by dragging. The tests begin at the home screen
 * and reach the employees through the same helper. What is saved is checked on the screen or, for
 * priorities, in the data of the operator.
 */
import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { application } from './support/application';
import { signIn } from './support/signIn';

const app = application();

beforeEach(() => app.operator.operator.faults.clear());

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();
/** Screens below stay drawn: the last one is in front. */
const text = (page: Page, name: string) =>
  page.getByText(name, { exact: true }).filter({ visible: true }).last();

async function openEmployees(page: Page) {
  // Each poll presses the tab again and then looks for the tab of the groups, so a press that was
  // lost is simply repeated.
  const isOpened = async () => {
    await page.getByRole('tab', { name: 'Сотрудники' }).click();
    return page.getByRole('tab', { name: 'Группы' }).isVisible();
  };
  // The tabs take no presses in the first seconds.
  await expect.poll(isOpened).toBe(true);
}

test('an employee is hired with a role and a group, gets another number, and leaves', async () => {
  const page = await app.open();
  await signIn(page);
  await openEmployees(page);
  await button(page, 'Добавить').click();
  await page.getByLabel('Фамилия и имя').fill('Роман Никитин');
  await page.getByLabel('Внутренний номер').fill('113');
  await page.getByLabel('Мобильный телефон').fill('89035557788');
  await button(page, /^На что принимать/).click();
  await page.getByRole('radio', { name: 'На мобильный телефон' }).click();
  await button(page, /^Роль/).click();
  await page.getByRole('radio', { name: 'Сотрудник', exact: true }).click();
  await button(page, /^Группа/).click();
  await page.getByRole('checkbox', { name: 'Резерв' }).click();
  await button(page, 'Назад').click();
  await button(page, 'Готово').click();
  await button(page, 'Добавить').click();

  // The new employee is opened from the list, so the group seen next comes from the saved entry
  // and not from the form.
  await text(page, 'Роман Никитин').click();
  await text(page, 'Резерв').waitFor();
  await text(page, 'Телефония').click();
  await text(page, 'Добавить номер или SIP').click();
  await text(page, 'Номер телефона').click();
  // The field takes the keyboard as soon as the page has slid in.
  await page.locator('input:focus').waitFor();
  // These keys go to whatever has the focus, not to a named field, hence the wait above. The
  // digits 79035550000 are then shown as +7 903 555-00-00.
  await page.keyboard.type('79035550000');
  await button(page, 'Готово').click();
  await text(page, '+7 903 555-00-00').waitFor();
  await button(page, 'Готово').click();

  await button(page, 'Изменить').click();
  await text(page, 'Удалить сотрудника').click();
  await button(page, 'Удалить').click();
  await page.getByRole('tab', { name: 'Группы' }).waitFor();
  // Polled, because the list may show the old entry for a moment after the return.
  await expect.poll(() => page.getByText('Роман Никитин').count()).toBe(0);
});

test('keys that hurry through the numbers of an employee leave none of the buttons in sight that delete them', async () => {
  const page = await app.open();
  await signIn(page);
  await openEmployees(page);
  await text(page, 'Петр Ким').click();
  await text(page, 'Телефония').click();
  await text(page, 'Добавить номер или SIP').waitFor();
  // The presses follow each other without a wait for the page to settle, as when somebody hurries.
  for (let key = 0; key < 15; key++) await page.keyboard.press('Tab');
  // A button is in sight when the topmost element at its centre is the button itself or lies
  // within it. One at x 300, y 200 and 40 pixels wide and high is probed at 320, 220. Outside the
  // window nothing is found, and the button doesn't count.
  const getInSight = () =>
    page.getByRole('button', { name: /^Удалить:/ }).evaluateAll((buttons) =>
      buttons.filter((one) => {
        const { x, y, width, height } = one.getBoundingClientRect();
        return one.contains(document.elementFromPoint(x + width / 2, y + height / 2));
      }),
    );
  // Makes sure that the three buttons exist: with none on the page, the empty list below would
  // prove nothing.
  expect(await page.getByRole('button', { name: /^Удалить:/ }).count()).toBe(3);
  expect(await getInSight()).toEqual([]);
});

test('a member is dragged to another priority, which the exchange keeps', async () => {
  const page = await app.open();
  await signIn(page);
  await openEmployees(page);
  await page.getByRole('tab', { name: 'Группы' }).click();
  await text(page, 'Поддержка').click();
  const handle = page.getByRole('slider', { name: /Петр Ким/ });
  const { x = 0, y = 0 } = (await handle.boundingBox()) ?? {};
  // Moves the pointer from the corner of the handle to a point inside it.
  await page.mouse.move(x + 22, y + 22);
  await page.mouse.down();
  await page.waitForTimeout(200);
  // The pointer goes 158 pixels down in 15 steps, so that the page sees a series of moves and not
  // one jump.
  await page.mouse.move(x + 22, y + 180, { steps: 15 });
  await page.mouse.up();
  await button(page, 'Назад').click();

  // Read from the operator and not from the screen, so the test passes only when the new order has
  // been saved. A missing group gives undefined, which never equals the expected list.
  const getPriorities = () =>
    app.operator.operator
      .account('demo')
      .product('400100001')
      .groups.find(({ name }) => name === 'Поддержка')
      ?.members.map(({ priority }) => priority);
  await expect.poll(getPriorities).toEqual([1, 3]);
});
