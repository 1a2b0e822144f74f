// @vitest-environment jsdom
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { isMutation } from '@/server/operations/document';
import { productAC } from '@/store/actionCreatorIndex';
import {
  getCallsRecTariff,
  getCurrentProductInfo,
  getGroupsList,
  getOutgoingNumbers,
} from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { press } from '@/testing/user';
import { AutoRecall } from './AutoRecall';
import { CallRecord } from './CallRecord';
import { RequestCallback } from './RequestCallback';

/**
 * Started and signed in anew before each test, so purchases, faults and changed records of one
 * test don't reach the next.
 */
let app: Awaited<ReturnType<typeof startTestStore>>;
beforeEach(async () => {
  app = await startTestStore();
  await app.signIn('variety');
});

/**
 * Gives the operator's own record of the exchange, not a copy from the store. Tests change it to
 * play what happens elsewhere, and read it afterwards to see what was really bought.
 */
const exchange = (id: string) => app.operator.account('variety').product(id);
/**
 * Waits until the product, its tariffs and its groups are all in the store. The condition asks
 * whether they are there, not whether they are fresh: when the same exchange is chosen twice,
 * values of the first reading may already satisfy it.
 */
const choose = async (id: string) => {
  act(() => app.dispatch(productAC.setProduct({ id } as never)));
  await app.until(
    (state) => getCurrentProductInfo(state) && getCallsRecTariff(state) && getGroupsList(state),
  );
};
const FAILED = 'Произошла ошибка';

it('buys after a failure only what is still missing', async () => {
  await choose('400200006');
  const { cloud, recording } = exchange('400200006');
  const { navigated } = renderScreen(CallRecord, { store: app.store });
  await screen.findByText(/Безлимитная запись разговоров/);
  const spaceBefore = cloud.available_space;

  // One answer about the mode fails. Whether that hits the reading or the setting of it, this part
  // of the purchase doesn't end as done, while the tariff and the room still go through.
  app.operator.faults.set({ on: 'callRecMode', result: { status: 3100 }, times: 1 });
  press('Подключить');
  // Comes while the first order is under way, when `buy` in useRecordingPurchase returns at once.
  press('Подключить');
  await screen.findByText(FAILED);
  // The screen has to stay: the parts already bought are remembered in a ref of the purchase hook,
  // and a closed screen would lose them.
  expect(navigated).toEqual([]);
  const bought = cloud.available_space - spaceBefore;
  expect(bought).toBeGreaterThan(0);

  press('Подключить');
  await screen.findByText('Услуга подключена');
  // The difference is still taken from the room before the first purchase. Had the third press
  // bought the room again, it would be larger than `bought`.
  expect(cloud.available_space - spaceBefore).toBe(bought);
  expect(recording).toMatchObject({ tariff: 'all', mode: 'all' });
  expect(navigated).toMatchObject([{ type: 'back' }]);
});

it('buys once although the screen is left and opened again before the answer', async () => {
  await choose('400200006');
  const sent = watchRequests(app);
  // The delay keeps the first order unanswered while the screen is closed, opened and pressed
  // again.
  app.operator.faults.set({ on: 'callRecTariff', delay: 300 });
  for (const _visit of [1, 2]) {
    // Does nothing on the first visit. On the second it unmounts the screen, so the new one starts
    // with fresh refs, and only the request state in the store can tell that a purchase is
    // running.
    cleanup();
    renderScreen(CallRecord, { store: app.store });
    await screen.findByText(/Безлимитная запись разговоров/);
    press('Подключить');
  }
  await screen.findByText('Услуга подключена');
  // Reading the tariffs goes by the same operation name, so the mutations are picked out before
  // counting.
  expect(sent('callRecTariff').filter(isMutation)).toHaveLength(1);
});

it('leaves the rules of who is recorded alone, and says when the extra room was refused', async () => {
  await choose('400200003');
  const { cloud, recording } = exchange('400200003');
  Object.assign(recording, { tariff: 'standart', mode: 'rule' });
  // Chosen again so that the store reads the tariff and mode that were just changed at the
  // operator.
  await choose('400200003');
  const { navigated } = renderScreen(CallRecord, { store: app.store });
  await screen.findByText(/Безлимитная запись разговоров/);

  // Without `times` the refusal lasts until `clear`. The tariff is bought and the room isn't,
  // which the hook reports as 'without space' instead of a plain failure.
  app.operator.faults.set({ on: 'cloudStorageUpgrade', result: { status: 3100, details: ['Нет'] } });
  press('Подключить');
  await screen.findByText('Запись подключена, место в облаке не добавлено');
  expect(navigated).toEqual([]);
  // The hook reads the tariffs again after such an end, so the offer of the tariff vanishes a
  // little later than the message appears. The next press then has just the room to buy.
  await waitFor(() => expect(screen.queryByText(/Безлимитная запись разговоров/)).toBeNull());

  app.operator.faults.clear();
  const spaceBefore = cloud.available_space;
  press('Подключить');
  await screen.findByText('Услуга подключена');
  expect(cloud.available_space).toBeGreaterThan(spaceBefore);
  expect(recording).toMatchObject({ tariff: 'all', mode: 'rule' });
});

it('records nobody whom the rules of a colleague leave out who has connected it meanwhile', async () => {
  await choose('400200006');
  const { cloud, recording } = exchange('400200006');
  renderScreen(CallRecord, { store: app.store });
  await screen.findByText(/дополнительного места/);
  const spaceBefore = cloud.available_space;
  // Changed at the operator alone, after the screen has read its data. The store still shows the
  // old tariff, so the order carries outdated `seen` values and ends as changed.
  Object.assign(recording, { tariff: 'all', mode: 'rule' });
  press('Подключить');
  await screen.findByText('Данные изменились, проверьте их');
  expect(screen.queryByText(/Безлимитная запись разговоров/)).toBeNull();

  // By now the screen knows that recording is connected, so this press adds room and leaves the
  // mode at 'rule'.
  press('Подключить');
  await screen.findByText('Услуга подключена');
  expect(cloud.available_space).toBeGreaterThan(spaceBefore);
  expect(recording.mode).toBe('rule');
});

it('records again by the rules of before where recording was off', async () => {
  await choose('400200006');
  const { recording } = exchange('400200006');
  const { rules } = app.operator.account('recording').product('423000002').recording;
  // The rules are borrowed from another account that has some. Both are needed: `isByRules` wants
  // an active 'rule' mode and at least one active rule, otherwise everybody would be recorded. The
  // exchange isn't chosen again, because the hook reads mode and rules itself before it decides.
  Object.assign(recording, { mode: 'rule', rules });
  renderScreen(CallRecord, { store: app.store });
  await screen.findByText(/Безлимитная запись разговоров/);
  press('Подключить');
  await screen.findByText('Услуга подключена');
  expect(recording).toMatchObject({ tariff: 'all', mode: 'rule' });
});

it('sells only more room where the exchange has no other tariff', async () => {
  await choose('400200001');
  const { cloud, recording } = exchange('400200001');
  recording.tariff = 'standart';
  await choose('400200001');
  // The tariffs of the first choice may satisfy `choose`, so this waits until one of them is
  // active, as it is after the change above.
  await app.until((state) => getCallsRecTariff(state)?.some(({ active }) => active));
  renderScreen(CallRecord, { store: app.store });
  await screen.findByText(/дополнительного места/);
  const spaceBefore = cloud.available_space;
  press('Подключить');
  await screen.findByText('Услуга подключена');
  expect(cloud.available_space).toBeGreaterThan(spaceBefore);
  expect(recording.tariff).toBe('standart');
});

it('calls back from the number that was called, for the group that is chosen', async () => {
  await choose('400200003');
  await app.until(getOutgoingNumbers);
  const { groups } = exchange('400200003');
  const numbers = getOutgoingNumbers(app.getState()) ?? [];
  // The second number, so that a screen which simply took the first one would fail. It is passed
  // on with a leading 8 in place of 7, and has to be recognised all the same.
  const called = numbers[1];
  const { navigated } = renderScreen(AutoRecall, {
    store: app.store,
    params: { internalNumber: called.number.replace(/^7/, '8') },
  });
  fireEvent.click(screen.getByText('Группа'));
  // The test plays the list of groups: it takes the callback from the route's params and hands it
  // the third group. `getGroup` returns a function, and it is `act` that calls it.
  const [{ params }] = navigated as unknown as [{ params: { getGroup: (group: object) => () => void } }];
  act(params.getGroup(getGroupsList(app.getState())?.[2] ?? {}));

  press('Подключить');
  await screen.findByText('Услуга подключена');
  expect(groups[2]).toMatchObject({ auto_dial: true });
  // Compared as strings, so an id kept as a number on one side and as text on the other still
  // matches.
  expect(String(groups[2].auto_dial_abonent_id)).toBe(String(called.abonent_id));
  expect(groups[0].auto_dial).toBeFalsy();
});

it('connects the call back for the very group that missed the call', async () => {
  await choose('400200003');
  await app.until(getGroupsList);
  const group = getGroupsList(app.getState())?.[1];
  // Here `internalNumber` is the extension of a group, not an outside number, and the screen has
  // to find the group by it.
  renderScreen(AutoRecall, { store: app.store, params: { internalNumber: group?.extension ?? '' } });
  expect(screen.getByText(group?.name ?? '')).toBeTruthy();
});

it('orders a call to the foreign number that called', async () => {
  await choose('400200003');
  renderScreen(RequestCallback, { store: app.store, params: { callTo: '8613812345678' } });
  // The number starts with 8, yet it must keep its 86 and not be rewritten as a Russian one.
  expect(screen.getAllByRole<HTMLInputElement>('textbox')[0].value).toMatch(/^\+?86/);
});

it('tells what is wrong with each number of an ordered call, and remembers the one that was right', async () => {
  await choose('400200003');
  const { navigated } = renderScreen(RequestCallback, {
    store: app.store,
    params: { callTo: '79000003259' },
  });
  // The order on the screen matters: first the number to be called, then the one to call back to.
  // The second is still empty, which is why the button is disabled below.
  const [callTo, callbackTo] = screen.getAllByRole<HTMLInputElement>('textbox');
  const order = () => press('Заказать обратный звонок');
  const type = (field: HTMLInputElement, value: string) => fireEvent.change(field, { target: { value } });
  expect(callTo.value).toBe('+7 900 000-32-59');
  expect(screen.getByRole('button', { name: 'Заказать обратный звонок' }).getAttribute('aria-disabled')).toBe(
    'true',
  );

  // A leading +8 is turned into +7 while typing, and this formatted text is what the history keeps
  // at the end.
  type(callbackTo, '+8 903 555 10 00');
  expect(callbackTo.value).toBe('+7 903 555-10-00');
  order();
  expect(await screen.findByText('Некорректный российский номер')).toBeTruthy();
  // Changing the field takes its error away at once, before the next order. An address with @ is
  // accepted where the incomplete check for a Russian number would not apply.
  type(callTo, 'client@sip.example.ru');
  expect(screen.queryByText('Некорректный российский номер')).toBeNull();

  order();
  await screen.findByText('Запрос успешно отправлен');
  expect(navigated).toMatchObject([{ type: 'back' }]);
  await waitFor(() => expect(app.getState().history.phoneCallbackTo).toBe('+7 903 555-10-00'));
});
