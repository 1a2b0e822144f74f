// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { TImage } from '@/components/images';
import { productAC } from '@/store/actionCreatorIndex';
import { getIncomingLines } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { ConnectedNumbers } from './ConnectedNumbers';
import { IncomingLines } from './IncomingLines';
import { NumberEdit } from './NumberEdit';

let app: Awaited<ReturnType<typeof startTestStore>>;
// Each test starts signed in and with an exchange chosen, because the screens load their numbers
// for the chosen one.
beforeEach(async () => {
  app = await startTestStore();
  await app.signIn('calls');
  // The id comes from the account's profile, and this first exchange is the one the last test
  // later switches away from.
  const [{ id }] = app.operator.account('calls').profile.products;
  app.dispatch(productAC.setProduct({ id } as never));
});

/**
 * Replaces the whole value instead of adding to it, so each call is a new query. It throws unless
 * exactly one text field is on screen.
 */
const type = (value: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value } });

it('finds a number by its comment, whatever the letter case, and opens it; a widget leads nowhere', async () => {
  const { navigated } = renderScreen(ConnectedNumbers, { store: app.store });
  await screen.findByText('+7 495 111-22-01');
  // The comment reads «Реклама на радио», so this upper-case query matches only if the letter case
  // is ignored.
  type('РАДИО');
  // Polls, since the list may be filtered some time after the typing.
  await waitFor(() => expect(screen.queryByText('74951112202')).toBeNull());
  fireEvent.click(screen.getByText('+7 495 111-22-01'));
  expect(navigated).toEqual([expect.objectContaining({ name: 'NumberEdit' })]);

  type('сайт компании');
  fireEvent.click(await screen.findByText('Сайт компании'));
  // Still the one entry from the number above: pressing the widget added none.
  expect(navigated).toHaveLength(1);

  // An unclosed bracket is an invalid regular expression, so this fails if the query is used as a
  // pattern without escaping.
  type('(нет');
  await screen.findByText('Результатов по поиску «(нет» не найдено.');
  type('');
  expect(await screen.findByText('74951112202')).toBeTruthy();
});

it('shows no numbers without their schemes, but what failed', async () => {
  // Without `times` the fault persists, so the first retry fails too and the retry text has to
  // come back.
  app.operator.faults.set({ on: 'fwdSchemas', answer: 404 });
  renderScreen(IncomingLines, { store: app.store });
  fireEvent.click(await screen.findByText('Попробовать снова?'));
  await screen.findByText('Попробовать снова?');
  expect(screen.queryByText('+7 495 111-22-01')).toBeNull();

  app.operator.faults.clear();
  fireEvent.click(screen.getByText('Попробовать снова?'));
  expect(await screen.findByText('+7 495 111-22-01')).toBeTruthy();
  // The pattern is anchored at the start only, as the button's name goes on after the number.
  expect(screen.getByRole('button', { name: /^8 800 111-22-04/ }).textContent).toContain('Не выбрано');
});

it('keeps a comment that could not be saved in its field, and leaves with one that was', async () => {
  // Rendered to bring the numbers into the store. It is unmounted before the edit screen opens,
  // which leaves one text field for `type` to find.
  const list = renderScreen(ConnectedNumbers, { store: app.store });
  await screen.findByText('Реклама на радио');
  list.unmount();
  const item = getIncomingLines(app.getState()).flatMap(({ data }) => data)[0];
  const { navigated } = renderScreen(NumberEdit, { store: app.store, params: { item, icon: TImage.call } });
  const save = () => fireEvent.click(screen.getByRole('button', { name: 'Сохранить' }));

  type('Наружная реклама');
  // Two kinds of failure: an error answer, and an answer whose status refuses the change. Each is
  // used up by one save.
  for (const fault of [{ answer: 404 }, { result: { status: 3100, details: [] } }]) {
    app.operator.faults.set({ on: 'numberDescUpdate', times: 1, ...fault });
    save();
    await screen.findByText('Ошибка при изменении данных');
    // The toast has to go before the next round, or that round would find the old one and pass
    // without a failure of its own. The timeout exceeds the default of one second to outlast it.
    await waitFor(() => expect(screen.queryByText('Ошибка при изменении данных')).toBeNull(), {
      timeout: 3000,
    });
  }
  const back = expect.objectContaining({ type: 'back' });
  expect(navigated).not.toContainEqual(back);
  expect(screen.getByDisplayValue('Наружная реклама')).toBeTruthy();

  // It still is a number of the first exchange, also when only a reading tells that the comment was saved.
  app.operator.faults.set({ on: 'numberDescUpdate', answer: 504, acts: true, times: 1 });
  const account = app.operator.account('calls');
  const [first, { id }] = account.profile.products;
  // Another exchange is chosen before the save, so finding the comment among the first one's lines
  // shows that the screen kept to its own exchange.
  app.dispatch(productAC.setProduct({ id } as never));
  save();
  await waitFor(() => expect(navigated).toContainEqual(back));
  const line = account.product(first.id).lines.find(({ abonent_id }) => abonent_id === item.abonent_id);
  expect(line?.number_desc).toBe('Наружная реклама');
});
