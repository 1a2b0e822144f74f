/*
 * Plays through the sections of a component showcase as a user would, one routine per section,
 * looked up by the section's name. A routine gets a page that already shows its section, acts on
 * it with mouse, keyboard or touch, and fails by a wait that times out or an expectation that does
 * not hold. Steps within a routine build on each other, so counters and chosen values carry over
 * from one to the next. Fixed coordinates suit a screen of 390 by 844, and the touch helpers speak
 * the DevTools protocol, so they need Chromium.
 */
import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';

/**
 * Names match by part, so a label with a changing number is still found; the first match is taken
 * where several fit.
 */
const button = (page: Page, name: string) => page.getByRole('button', { name }).first();

async function drag(page: Page, from: [number, number], to: [number, number]) {
  await page.mouse.move(...from);
  await page.mouse.down();
  // Eight steps give the page a series of move events, as a hand would, and not a single jump.
  await page.mouse.move(...to, { steps: 8 });
  await page.mouse.up();
}

/** A finger's tap, with the mouse events that browsers send after it. */
async function tap(page: Page, target: Locator, shift: number) {
  // The box is measured from the visible area's corner, so the target has to be in view before its
  // place is read.
  await target.scrollIntoViewIfNeeded();
  const { x = 0, y = 0, height = 0 } = (await target.boundingBox()) ?? {};
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setTouchEmulationEnabled', { enabled: true });
  // The shift counts from the left edge of the box, and a negative one touches beside it; the
  // height is the middle.
  const touchPoints = [{ x: x + shift, y: y + height / 2 }];
  await session.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
  await session.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await session.detach();
}

/** A finger that pulls the content down and lets go. */
async function pull(page: Page, way: number) {
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setTouchEmulationEnabled', { enabled: true });
  // With no places given the list of touch points is empty, which is what touchEnd requires.
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: number[]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: places.map((y) => ({ x: 200, y })) });
  await send('touchStart', 200);
  // A way of 40 sends moves at 200, 210, 220, 230 and 240; the finger stays at the last one until
  // it lifts.
  for (let moved = 0; moved <= way; moved += 10) await send('touchMove', 200 + moved);
  await send('touchEnd');
  await session.detach();
}

/** What a hand and a keyboard do with a section, beyond what every section has to stand. */
export const kitUses: Record<string, (page: Page) => Promise<void>> = {
  Alerts: async (page) => {
    await button(page, 'Вопрос').press('Enter');
    await page.keyboard.press('Tab');
    await page.keyboard.press('Enter');
    await page.getByText('Начато экспортов: 1').waitFor();
    await page.getByRole('dialog').waitFor({ state: 'detached' });

    // An impatient second press meets a dialog that is already fading out.
    await button(page, 'Вопрос').click();
    // Both clicks may land, yet the count must go from 1 to 2 and not to 3.
    await button(page, 'Экспорт').dblclick();
    await page.getByText('Начато экспортов: 2').waitFor();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  },
  Buttons: async (page) => {
    const counter = button(page, 'Нажатий');
    await counter.click();
    await counter.press('Enter');
    await counter.press('Space');
    // Force skips the wait for an enabled button, so the press is tried regardless; it must add
    // nothing to the three counted above.
    await button(page, 'Сохранить').click({ force: true });
    expect(await counter.innerText()).toBe('Нажатий: 3');
  },
  Charts: async (page) => {
    const week = page.getByRole('radio', { name: /^ПТ/ });
    await week.click();
    await page.getByText('Выбрано: ПТ').waitFor();
    // The arrow moves the focus to the next day and Space chooses it.
    await week.press('ArrowRight');
    await page.keyboard.press('Space');
    await page.getByText('Выбрано: СБ').waitFor();

    const bar = page.getByRole('radio', { name: /^Столбец/ });
    const heading = page.getByText(/^Столбец/);
    await bar.nth(1).click();
    await heading.waitFor();
    // A second press on the same bar closes its heading. The count is read without waiting, so it
    // must be gone at once.
    await bar.nth(1).click();
    expect(await heading.count()).toBe(0);
    await bar.nth(2).press('Space');
    await heading.waitFor();
    // Whatever is pressed elsewhere closes it.
    await page.getByRole('heading', { name: 'Charts' }).click();
    expect(await heading.count()).toBe(0);
  },
  ChoicePages: async (page) => {
    await page.getByRole('checkbox', { name: 'Борис Волков', exact: true }).press('ArrowDown');
    await page.keyboard.press('Space');
    await button(page, 'Применить').click();
    // With the choice applied there is nothing left to apply, so the button goes out of use.
    expect(await button(page, 'Применить').isDisabled()).toBe(true);
    await page.getByRole('textbox').fill('ирина лебедева 4999');
    await expect.poll(() => page.getByRole('checkbox').count()).toBe(1);
  },
  Choices: async (page) => {
    // While the sheet slides in, most of its rows are still below the screen.
    await button(page, 'Выбрать телефон').click();
    await page.getByRole('radio', { name: 'Телефон 12' }).click();
    const place = page.getByText('Аппарат в кабинете 12');
    // Equal heights mean that no line of the text is cut off.
    expect(await place.evaluate((line) => line.scrollHeight - line.clientHeight)).toBe(0);
    await page.keyboard.press('Escape');
    await page.getByRole('dialog').waitFor({ state: 'detached' });

    // Other browsers run timers later than this one: more rows have joined when the first are measured.
    await page.evaluate(() => {
      // Every timer set from here on takes at least 20 ms: 0 becomes 20, while 300 stays 300.
      const start = window.setTimeout;
      window.setTimeout = ((run: () => void, time = 0) => start(run, Math.max(time, 20))) as typeof start;
    });
    // The long list stands empty until then.
    await button(page, 'Показать').click();
    const row = page.getByRole('radio', { name: 'Сотрудник 2', exact: true });
    const getHeight = async (target: Locator) => (await target.boundingBox())?.height ?? 0;
    // The element two levels up must be as high as a thousand rows. One decimal allows a
    // difference below 0.05 per row, so rows of 50 pixels need a height within 50 pixels of
    // 50,000.
    await expect
      .poll(async () => (await getHeight(row.locator('xpath=../..'))) / 1000)
      .toBeCloseTo(await getHeight(row), 1);
    await row.click();
    await row.press('ArrowDown');
    await page.keyboard.press('Space');
    expect(await row.isChecked()).toBe(false);
    expect(await page.getByRole('radio', { name: 'Сотрудник 3', exact: true }).isChecked()).toBe(true);
  },
  Dragging: async (page) => {
    const handle = page.getByRole('slider', { name: 'Переместить: Баланс' }).first();
    const { x = 0, y = 0 } = (await handle.boundingBox()) ?? {};
    // The pointer goes down by 104 pixels, two rows of 52, which takes the first entry past two
    // others.
    await drag(page, [x + 20, y + 20], [x + 20, y + 20 + 2 * 52]);
    await page.getByText('Порядок: Отчеты, Вызовы, Баланс').waitFor();
    await handle.press('ArrowUp');
    // This key goes to whatever has the focus, so the handle must keep it while its row moves.
    await page.keyboard.press('ArrowUp');
    await page.getByText('Порядок: Баланс, Отчеты, Вызовы, Группы').waitFor();

    // At the lower edge the page brings what lies below it.
    const colleague = page.getByRole('slider', { name: 'Переместить: Сотрудник 2', exact: true });
    await colleague.scrollIntoViewIfNeeded();
    const place = (await colleague.boundingBox()) ?? { x: 0, y: 0 };
    await page.mouse.move(place.x + 20, place.y + 20);
    await page.mouse.down();
    // The pointer stops 9 pixels above the lower edge of the 844 pixel screen and is held there
    // while the page scrolls.
    await page.mouse.move(place.x + 20, 835, { steps: 4 });
    const last = page.getByText('Сотрудник 30', { exact: true });
    // The last row counts as reached when its top is on the screen; a row without a box gives 999
    // and keeps the wait going.
    await expect.poll(async () => (await last.boundingBox())?.y ?? 999).toBeLessThan(844);
    await page.waitForTimeout(300);
    await page.mouse.up();
    await expect.poll(() => colleague.getAttribute('aria-valuenow')).toBe('30');
  },
  FilePicker: async (page) => {
    // Listening starts before the two presses, as the second one may open the chooser at once.
    const dialog = page.waitForEvent('filechooser');
    await button(page, 'Прикрепить файл').click();
    await button(page, 'Выбрать файл').click();
    const files = ['a', 'b'].map((name) => ({
      name: `${name}.txt`,
      mimeType: 'text/plain',
      buffer: Buffer.from(name),
    }));
    await (await dialog).setFiles(files);
    await page.getByText('Файлов в форме: 2').waitFor();
    // Pressing a file that is already attached takes it out, which leaves one of the two.
    await page.getByRole('button', { name: 'a.txt' }).press('Enter');
    await page.getByText('Файлов в форме: 1').waitFor();
  },
  Form: async (page) => {
    const phone = page.getByRole('textbox', { name: 'Мобильный телефон' });
    await page.getByRole('textbox', { name: 'Имя' }).fill('Анна');
    await page.keyboard.press('Enter');
    // Typed without naming a field: Enter in the name must have moved the focus to the phone. Tab
    // then leaves the short number and brings up its error.
    await page.keyboard.type('900');
    await page.keyboard.press('Tab');
    await page.getByText('Номер неполный').waitFor();
    await phone.fill('9001234567');
    await button(page, 'Отправить').click();
    await page.getByText('"name":"Анна"').waitFor();
  },
  Header: async (page) => {
    await button(page, 'Назад').click();
    await button(page, 'Назад').press('Enter');
    await page.getByText('Нажатий: 2').waitFor();
  },
  LongLists: async (page) => {
    const failure = page.getByText('Попробовать снова?');
    await page.getByText('Звонков: 100').waitFor();
    // The wheel scrolls what lies under the pointer, so it is first put over the list.
    await page.mouse.move(200, 600);
    // Scrolls until a page of calls fails to load; the pause gives each new page time to arrive.
    while ((await failure.count()) === 0) {
      await page.mouse.wheel(0, 600);
      await page.waitForTimeout(50);
    }
    // The failed page can be asked for again, and none after it comes first.
    await page.getByText('Звонков: 200').waitFor();
    await failure.click();
    await page.getByText('Звонков: 300').waitFor();
    await page.mouse.wheel(0, 600);
    await page.getByText('+7 (900) 0000203').click();
    await page.getByRole('button', { name: 'Пусто' }).click();
    await page.getByText('Нет результатов').waitFor();
    await page.getByRole('button', { name: 'Все' }).click();
    await page.getByText('+7 (900) 0000003').waitFor();
  },
  Pages: async (page) => {
    const loaded = page.getByText('Анна Соколова, Вера Крылова');
    await pull(page, 40);
    // A pull of 40 is too short to load anything. The pause gives a wrongly started load time to
    // show before the count is read.
    await page.waitForTimeout(1200);
    expect(await loaded.count()).toBe(0);
    await pull(page, 100);
    await loaded.waitFor();
    // What is there stays while it is loaded again and when that fails.
    await button(page, 'error').click();
    await button(page, 'in_progress').click();
    expect(await loaded.count()).toBe(1);
    await button(page, 'Пусто').click();
  },
  Pickers: async (page) => {
    // The menu of a trigger at the left edge has to stay on the screen.
    await button(page, 'Неделя').click();
    await page.getByRole('radio', { name: 'Вчера' }).click();
    await button(page, 'Вчера').waitFor();

    await button(page, 'Выбрать дату').click();
    // The field takes the date as year, month, day; the button then shows it as 08.06.2026.
    await page.getByLabel('Дата').last().fill('2026-06-08');
    await page.keyboard.press('Enter');
    await button(page, '08.06.2026').waitFor();

    await button(page, 'Номер 1 из 5').press('Enter');
    await page.getByRole('radio', { name: 'Номер 3' }).press('Space');
    await button(page, 'Номер 3 из 5').waitFor();
    await page.getByRole('dialog').waitFor({ state: 'detached' });

    // The first arrow key leads into the sheet, to what is chosen there.
    await button(page, 'Запись разговоров').press('Enter');
    // After opening by keyboard the focus rests on the dialog itself, and the arrow keys start
    // from there.
    await expect.poll(() => page.evaluate(() => document.activeElement?.role)).toBe('dialog');
    for (const key of ['ArrowDown', 'ArrowUp', 'Space']) await page.keyboard.press(key);
    await page.getByRole('button', { name: 'Все', pressed: true }).waitFor();
    await page.keyboard.press('Escape');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  },
  Pictures: async (page) => {
    // An image that has not loaded, or could not, has a natural width of 0.
    await page.waitForFunction(() => [...document.images].every((image) => image.naturalWidth > 0));
  },
  Search: async (page) => {
    const field = page.getByPlaceholder('Фамилия');
    await field.pressSequentially('игорь белов 4994');
    // Reading the texts does not wait for the filter, so a name that must vanish is awaited first.
    await page.getByRole('checkbox', { name: 'Анна' }).first().waitFor({ state: 'detached' });
    expect(await page.getByRole('checkbox').allInnerTexts()).toEqual(['Игорь Белов 4994']);
    await button(page, 'Сбросить').click();
    await page.getByRole('checkbox', { name: 'Анна' }).first().waitFor();
    expect(await field.inputValue()).toBe('');
  },
  Sheets: async (page) => {
    const sheet = page.getByRole('dialog');
    // The second press of a double tap comes while the sheet is still on its way.
    await button(page, 'Лист с двумя страницами').dblclick({ delay: 200 });
    await button(page, 'Вызовы').click();
    // Each text is awaited before its drag of 60 pixels down: the first drag must bring up the
    // page with the second text, and the second closes the sheet.
    for (const text of ['Смахните лист вниз', 'Фильтрация']) {
      await page.getByText(text).waitFor();
      await drag(page, [195, 200], [195, 260]);
    }
    await sheet.waitFor({ state: 'detached' });

    await button(page, 'Лист с двумя страницами').click();
    // Escape has to close the sheet even while a text field inside it has the focus.
    await page.getByRole('textbox', { name: 'Имя' }).press('Escape');
    await sheet.waitFor({ state: 'detached' });

    // The keyboard reaches a long text too, and nothing outside the sheet.
    await button(page, 'Лист, который тянется вверх').click();
    await page.getByText('Коротко').waitFor();
    await page.waitForTimeout(400);
    await drag(page, [195, 600], [195, 100]);
    for (const key of ['Tab', 'Tab', 'Tab', 'End']) await page.keyboard.press(key);
    // A negative position means that the line has scrolled out above the top of the screen.
    await expect.poll(async () => (await page.getByText('Подробнее').boundingBox())?.y).toBeLessThan(0);
    await page.keyboard.press('Escape');
    await sheet.waitFor({ state: 'detached' });
  },
  SmallComponents: async (page) => {
    const period = page.getByRole('switch', { name: 'Период' });
    await period.press('Space');
    expect(await period.isChecked()).toBe(false);
    // Two pixels below the top edge still has to count as a press on the switch, turning it on
    // again.
    await period.click({ position: { x: 20, y: 2 } });
    expect(await period.isChecked()).toBe(true);
  },
  Tabs: async (page) => {
    const tab = page.getByRole('tab', { name: 'Расходы' }).first();
    await tab.press('ArrowRight');
    await page.keyboard.press('Enter');
    await page.getByText('Страница «Платежи»').first().waitFor();
    // Dragging to the right goes back to the tab before.
    await drag(page, [100, 200], [330, 200]);
    await page.getByText('Страница «Расходы»').first().waitFor();

    // The highlight has to stay under its button when that moves.
    const week = page.getByRole('tab', { name: 'Неделя' });
    // The highlight is the first child of the element that holds the tabs.
    const highlight = week.locator('xpath=../*[1]');
    await page.setViewportSize({ width: 470, height: 844 });
    await expect
      .poll(async () => (await highlight.boundingBox())?.x)
      .toBeCloseTo((await week.boundingBox())?.x ?? 0, -1);
  },
  TextInput: async (page) => {
    const phone = page.getByLabel('Мобильный телефон');
    // Another field of the page has the caret at first.
    await phone.scrollIntoViewIfNeeded();
    const { x = 0, y = 0 } = (await phone.boundingBox()) ?? {};
    // The press lands 45 pixels left of the input, on its surroundings, and must still put the
    // caret into it.
    await page.mouse.click(x - 45, y);
    await page.keyboard.type('900');
    expect(await phone.inputValue()).toBe('900');

    // Empty, this field makes room for its suffix as soon as it has the focus.
    const time = page.getByLabel('Время ожидания');
    // Emptying this field also focuses it, so the tap that follows has to bring the focus back to
    // the phone.
    await time.fill('');
    await tap(page, phone, -45);
    await page.keyboard.type('1');
    // The new digit joins the end of 900, so the caret must not land at the start.
    expect(await phone.inputValue()).toBe('9001');
    await tap(page, time, 200);
    await page.getByText('сек', { exact: true }).waitFor();
    // The inner width includes the padding, so what remains after the right one is taken off is
    // the space left for typing.
    const caretRoom = await time.evaluate(
      (field) => field.clientWidth - Number.parseFloat(getComputedStyle(field).paddingRight),
    );
    expect(caretRoom).toBeGreaterThan(0);
    await page.keyboard.type('7');
    expect(await time.inputValue()).toBe('7');

    const hint = page.getByText('Номер лицевого счета указан');
    await button(page, 'Подсказка').click();
    await hint.click();
    // A closed one needs this long to leave.
    await page.waitForTimeout(400);
    // A press on the hint itself must not close it; Escape does.
    expect(await hint.count()).toBe(1);
    await page.keyboard.press('Escape');
    await hint.waitFor({ state: 'detached' });

    const state = page.getByText('Выкл.');
    expect(await state.evaluate((text) => text.scrollWidth - text.clientWidth)).toBe(0);

    const password = page.getByRole('textbox', { name: 'Пароль' });
    expect(await password.getAttribute('type')).toBe('password');
    await button(page, 'Показать пароль').press('Enter');
    expect(await password.getAttribute('type')).not.toBe('password');
  },
  Theme: async (page) => {
    // The route is set on the context because the link opens a new page, which a route on this
    // page would not cover. The empty answer spares the test the network.
    await page.context().route('https://example.com/', (route) => route.fulfill({ body: '' }));
    const tab = page.context().waitForEvent('page');
    await page.getByRole('link', { name: 'https://example.com/' }).press('Enter');
    await (await tab).waitForURL('https://example.com/');
  },
};
