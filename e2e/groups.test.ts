/*
 * Manages groups in a test build: one is created, renumbered and deleted through its forms, and
 * employees are dragged within and between groups. The tests act on the screen but compare with
 * the groups held by the operator, so a change counts only once it has been saved.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { application } from './support/application';
import { openMore } from './support/openMore';
import { signIn } from './support/signIn';

const app = application({ isTestBuild: true });

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const field = (page: Page, name: string) => page.getByRole('textbox', { name });
/**
 * Looks the groups up anew at each call, so polls see those added or changed since.
 */
const groups = () => {
  const account = app.operator.operator.account('groups');
  return account.product(account.profile.products[0].id).groups;
};

async function open() {
  const page = await app.open();
  await signIn(page, 'groups');
  return page;
}

test('a group is made with its price told, changed, and deleted with the page that showed it', async () => {
  const page = await open();
  const isOpened = async () => {
    await page.getByRole('tab', { name: 'Сотрудники' }).click();
    return page.getByRole('tab', { name: 'Группы' }).isVisible();
  };
  // The tabs take no presses in the first seconds.
  await expect.poll(isOpened).toBe(true);
  await page.getByRole('tab', { name: 'Группы' }).click();
  await button(page, 'Добавить').click();
  await field(page, 'Название').fill('Ночная смена');
  await button(page, /^Алгоритм распределения/).click();
  await page.getByRole('radio', { name: /^Кто меньше ответил/ }).click();
  // The dot in the pattern stands for any character, so the price may be written with a comma or a
  // point.
  await page.getByText(/^Кто меньше ответил: 3.22/).waitFor();
  await button(page, 'Сохранить').click();
  await button(page, /^Ночная смена/).click();

  await button(page, 'Изменить').click();
  // Borrows the number of an existing group to provoke the refusal, then goes on with 597 in the
  // same form.
  await field(page, 'Номер').fill(groups()[0].extension);
  await button(page, 'Сохранить').click();
  await page.getByText('Такой номер уже используется').waitFor();
  await field(page, 'Номер').fill('597');
  await button(page, 'Сохранить').click();
  // The new group is the last in the list of the operator.
  await expect.poll(() => groups().at(-1)?.extension).toBe('597');

  await button(page, 'Изменить').click();
  await button(page, 'Удалить группу').click();
  await page.getByRole('button', { name: 'Удалить', exact: true }).click();
  await page.getByRole('tab', { name: 'Группы' }).waitFor();
  await expect.poll(() => page.getByText('Ночная смена').count()).toBe(0);
});

test('an employee is dragged to another place and into another group', async () => {
  const page = await open();
  await openMore(page);
  await button(page, 'Группы с перетаскиванием').click();
  await button(page, 'Создам позже').click();
  const [first, second] = groups();
  // Reads the members afresh at each poll, in their present order.
  const ids = (group: typeof first) => group.members.map(({ id }) => id);
  const [mover, ...others] = ids(first);
  const head = button(page, new RegExp(`^${first.name}`));
  await head.click();
  // Near the edges the list would scroll along.
  await head.evaluate((element) => element.scrollIntoView());

  // Takes the first handle on the page, whoever it belongs to by then, and moves it by the given
  // number of pixels, downwards if positive. The button is held still for a moment before the
  // first move.
  const drag = async (way: number) => {
    const handle = await page.getByRole('slider').first().boundingBox();
    const [x, y] = [(handle?.x ?? 0) + 22, (handle?.y ?? 0) + 22];
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.waitForTimeout(300);
    await page.mouse.move(x, y + way, { steps: 5 });
    await page.mouse.up();
  };
  await drag(70);
  // The first member has changed places with the second: a, b, c becomes b, a, c.
  await expect.poll(() => ids(first)).toEqual([others[0], mover, ...others.slice(1)]);

  const target = await button(page, new RegExp(`^${second.name}`)).boundingBox();
  const handle = await page.getByRole('slider').first().boundingBox();
  // The drag starts 22 pixels below the top of the handle, so the added 20 end it 42 below the top
  // of the other group's heading. With the handle at 200 and the heading at 500 it goes 320
  // pixels, from 222 to 542.
  await drag((target?.y ?? 0) - (handle?.y ?? 0) + 20);
  await button(page, /^Переместить в группу/).click();
  // After the first drag the former second member is on top, so it is this one that moves over.
  await expect.poll(() => ids(second)).toContain(others[0]);
  await expect.poll(() => ids(first)).not.toContain(others[0]);
});
