// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { appAC, productAC } from '@/store/actionCreatorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { startTestStore } from '@/testing/startTestStore';
import { getDurationPrice } from './durationPrice';
import { VoiceMailSettings } from './VoiceMailSettings';

/**
 * Set up anew for each test, so what one test changes at the operator doesn't reach the next.
 */
let app: Awaited<ReturnType<typeof startTestStore>>;
beforeEach(async () => {
  app = await startTestStore();
  await app.signIn();
  choose(0);
});

const open = () => renderScreen(VoiceMailSettings, { store: app.store });
/**
 * Reads the operator's side, not the app's store: what is found here has really been saved there.
 */
const exchange = (place: number) => {
  const account = app.operator.account('demo');
  return account.product(account.profile.products[place].id);
};
const choose = (place: number) =>
  app.dispatch(productAC.setProduct({ id: exchange(place).profile.id } as never));
const type = (value: string) => fireEvent.change(screen.getByRole('textbox'), { target: { value } });
const save = () => fireEvent.click(screen.getByRole('button', { name: 'Сохранить' }));

it('saves no copies that would reach nobody, and leaves only once the server has agreed', async () => {
  const { navigated } = open();
  // The address field exists only while copies are on, so finding it proves both that the settings
  // are loaded and that copies are on.
  await screen.findByRole('textbox');
  // The first is a missing address, the second a malformed one; both get the same message.
  for (const wrong of ['', 'abc']) {
    type(wrong);
    save();
    expect(screen.getByText('Email указан неверно')).toBeTruthy();
  }

  // The form accepts this address but the server doesn't save it, so the error shows and the
  // screen stays open.
  type('r3114@example.ru');
  save();
  await screen.findByText('Настройки не сохранены');
  expect(navigated).toEqual([]);

  type('boss@example.ru');
  save();
  await screen.findByText('Настройки успешно сохранены');
  expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]);
  // Going back isn't proof enough: the new address must be stored at the operator, too.
  expect(exchange(0).voiceMail.email).toBe('boss@example.ru');
});

it('buys the messages as files at once or not at all', async () => {
  open();
  await screen.findByRole('textbox');
  fireEvent.click(screen.getByText('Высылать только уведомления'));
  fireEvent.click(await screen.findByText('Высылать сообщение как вложение'));
  // From here on each request is lost, so the save fails after the paid action was chosen.
  app.operator.faults.set({ on: '*', answer: 'dropped' });
  save();
  await screen.findByText('Не удалось выполнить действие, попробуйте позже.');
  app.operator.faults.clear();
  // Back online, a purchase kept for later would be sent now. The stored action must still be the
  // unpaid one.
  app.dispatch(appAC.networkErrorsRetryStart());
  await app.until((state) => state.app.internet);
  expect(exchange(0).voiceMail.action).toBe('SEND_ONLY_EMAIL');
});

it("shows another exchange's settings only once they are loaded", async () => {
  open();
  await screen.findByRole('textbox');
  // Set before the switch to the second product, so that its settings fail to load while those of
  // the first are already in the store.
  app.operator.faults.set({ on: 'voiceMailSettings', answer: 404 });
  act(() => choose(1));

  await screen.findByText('Попробовать снова?');
  // Without the button, the first product's form can't be saved over the second's settings.
  expect(screen.queryByRole('button', { name: 'Сохранить' })).toBeNull();
  app.operator.faults.clear();
  fireEvent.click(screen.getByText('Попробовать снова?'));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Сохранить' })).toBeTruthy());
});

// Prices stay strings, so 90.5 comes back as '90.5'. Spaces in the pricing don't matter; an empty
// price and absent pricing both read as '0'.
it.each([
  ['{"1":"0","5":"50"}', 5, '50'],
  ['{"1": "0", "10": "90.5"}', 10, '90.5'],
  ['{"1":"0","5":""}', 5, '0'],
  [null, 5, '0'],
])('reads %s for %i minutes as %s', (pricing, minutes, price) => {
  expect(getDurationPrice(pricing, minutes)).toBe(price);
});

it('names a greeting that was made elsewhere since the melodies were read', async () => {
  const { melodies, voiceMail } = exchange(0);
  // The melodies must be read before the new one is added, or the first reading would already
  // contain it and the test would prove nothing.
  await app.until((state) => state.graphAPI.data.melodies[exchange(0).id]);
  melodies.push({ id: '777', name: 'Новогоднее', is_system: false });
  voiceMail.greeting_id = '777';
  open();
  await screen.findByText('Новогоднее');
});
