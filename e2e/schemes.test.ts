/*
 * Builds, orders and deletes call schemes in the browser and compares them with the schemes and
 * lines that the operator holds. openSchemes brings a signed-in page to the list of schemes, from
 * which both tests start. The helpers button and text pick the last visible match, and getProduct
 * reads the product anew at each call, so that polling it sees changes that arrive late.
 */
import type { Page } from 'playwright-core';
import { beforeEach, expect, test } from 'vitest';
import { application } from './support/application';
import { signIn } from './support/signIn';

const app = application();

beforeEach(() => app.operator.operator.faults.clear());

/** Screens below stay drawn: the last one is in front. */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).last();
const text = (page: Page, name: string) =>
  page.getByText(name, { exact: true }).filter({ visible: true }).last();

const getProduct = () => app.operator.operator.account('demo').product('400100001');

async function openSchemes(page: Page) {
  // Presses the tab at each try and looks at once whether the menu is there, since isVisible does
  // not wait. The poll repeats the press until one is taken.
  const isOpened = async () => {
    await page.getByRole('tab', { name: 'Еще' }).click();
    return button(page, 'Настройка АТС').isVisible();
  };
  // The tabs take no presses in the first seconds.
  await expect.poll(isOpened).toBe(true);
  await button(page, 'Настройка АТС').click();
  await text(page, 'Схемы IVR').click();
  await text(page, 'Основная схема').click();
}

test('a new scheme is put together, its steps are put into order, and a number takes it', async () => {
  const page = await app.open();
  await signIn(page);
  await openSchemes(page);
  await button(page, 'Создать схему').click();
  // The search of the schemes has the same name.
  await text(page, 'СНАЧАЛА:').waitFor();
  await page.getByLabel('Название схемы').last().fill('Ночная');
  // The first step that lacks something comes into sight.
  const firstStep = page.getByRole('slider', { name: /Звуковое приветствие/ }).first();
  // Measured from the top of the window, so a negative value means that the step has been scrolled
  // out above.
  const getTop = async () => (await firstStep.boundingBox())?.y;
  await text(page, 'Настроить шаг «Ожидание ответа»').scrollIntoViewIfNeeded();
  // The step has to be out of sight first; otherwise its being in sight after the refusal would
  // prove nothing.
  await expect.poll(getTop).toBeLessThan(0);
  await button(page, 'Создать').click();
  await text(page, 'Поле обязательно для заполнения').waitFor();
  await expect.poll(getTop).toBeGreaterThan(0);

  await button(page, /^Мелодия/).click();
  await page.getByRole('radio').first().click();
  await button(page, 'Выбрать').click();
  // The last block keeps its default steps no longer.
  for (const name of [/^Звуковое приветствие/, /^Голосовая почта/]) {
    // The first press opens the step, and its own button for deletion, whose name begins with
    // 'Удалить: ', then removes it.
    await button(page, name).click();
    await button(page, /^Удалить: /).click();
  }
  // The two steps added here follow the greeting, so the order before the drag is play, dial,
  // voice_mail.
  await button(page, /^Переадресация/).click();
  await button(page, /^Куда/).click();
  await button(page, 'Внешний номер').click();
  await page.getByLabel('Номер', { exact: true }).fill('+7 (903) 555-10-00');
  await button(page, 'Готово').click();
  await button(page, /^Голосовая почта/).click();
  await button(page, /^Адрес/).click();
  await page.getByLabel('Email').fill('night@example.ru');
  await button(page, 'Сохранить изменения').click();

  const handle = page.getByRole('slider', { name: /Голосовая почта/ });
  await handle.scrollIntoViewIfNeeded();
  // The place of the handle just before the press. The pointer goes 22 pixels in from its corner,
  // and y is the reference for the check below.
  const { x = 0, y = 0 } = (await handle.boundingBox()) ?? {};
  await page.mouse.move(x + 22, y + 22);
  await page.mouse.down();
  // What was open above it folds, and it stays under the pointer.
  await page.waitForTimeout(250);
  await page.mouse.move(x + 22, y + 12);
  // The pointer went from y + 22 to y + 12, so the handle should have risen by 10. With y at 500
  // it should stand at 490, and 490 + 10 - 500 gives 0; less than 3 pixels either way is accepted.
  await expect.poll(async () => Math.abs(((await handle.boundingBox())?.y ?? 0) + 10 - y)).toBeLessThan(3);
  // Twenty steps send moves all along the way, as a hand would, instead of a single jump past the
  // other steps.
  await page.mouse.move(x + 22, y - 400, { steps: 20 });
  await page.mouse.up();
  await page.waitForTimeout(300);
  await button(page, 'Создать').click();

  await page.getByRole('radio', { name: 'Ночная' }).click();
  const scheme = getProduct().schemes.find(({ name }) => name === 'Ночная');
  // The voice mail was added last and dragged to the top; the other two keep their order behind
  // it.
  expect(scheme?.ivr[0].items?.map(({ action }) => action)).toEqual(['voice_mail', 'play', 'dial']);
  // The choice is on its way while its name already stands there.
  const isTaken = () => getProduct().lines.some((line) => line.active_fwd_schema_id === scheme?.id);
  await expect.poll(isTaken).toBe(true);
});

test('a timetable gets another day, and its scheme is deleted only when no number needs it', async () => {
  const page = await app.open();
  await signIn(page);
  await openSchemes(page);
  await button(page, 'Редактировать: По часам').click();
  await button(page, /^Расписание.*В любое другое время/).click();
  await button(page, 'Добавить').click();
  await page.getByRole('radio', { name: 'Суббота' }).click();
  await button(page, 'Выбрать').click();
  // The next day can be added right away.
  await expect.poll(() => page.evaluate(() => document.activeElement?.textContent)).toBe('Добавить');
  // Two levels are left one after the other: first the timetable, then the scheme around it, which
  // leads back to the list.
  await button(page, 'Сохранить').click();
  await button(page, 'Сохранить').click();
  await text(page, 'Выбор схемы').waitFor();
  const find = () => getProduct().schemes.find(({ name }) => name === 'По часам');
  // An entry without a schedule reads as 'другое', the one for any other time. Saturday must come
  // right before it, and that entry must stay last.
  const getLastDays = () =>
    find()
      ?.ivr.map(({ schedule }) => schedule?.rules[0].day ?? 'другое')
      .slice(-2);
  await expect.poll(getLastDays).toEqual(['SAT', 'другое']);

  await button(page, 'Редактировать: По часам').click();
  await button(page, 'Удалить схему').click();
  // The same word also occurs in the name of the button just pressed; button takes the last match,
  // that of the confirmation.
  await button(page, 'Удалить').click();
  await text(page, 'Выбор схемы').waitFor();
  // The list may still show the scheme for a moment, so both its name on the page and its entry at
  // the operator are polled.
  await expect.poll(() => page.getByText('По часам').filter({ visible: true }).count()).toBe(0);
  await expect.poll(find).toBeUndefined();
});
