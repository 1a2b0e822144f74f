// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import type { ParamsOf } from '@/navigation/routeParams';
import { getPlan } from '@/store/selectorIndex';
import { becomeCustomer } from '@/testing/becomeCustomer';
import { renderScreen } from '@/testing/renderScreen';
import { watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { press, type } from '@/testing/user';
import { ENumberType } from '@/texts/enums/numberTypes';
import { Congratulations } from './Congratulations';
import { findRegions } from './findRegions';
import { NumbersList } from './NumbersList';
import { SelectNumber } from './SelectNumber';
import { SignUpTariff } from './SignUpTariff';

/**
 * Replaced before each test; the tests take the store from it and set the operator's faults
 * through it.
 */
let app: Awaited<ReturnType<typeof startTestStore>>;
beforeEach(async () => {
  app = await startTestStore();
});

/**
 * The texts of the number rows in sight, in their order. It counts by role, so it fits only
 * screens where nothing else is a radio button.
 */
const getNumbers = () => screen.getAllByRole('radio').map(({ textContent }) => textContent);

const regions = [
  { region_name: 'Москва', did_prefix: '495' },
  { region_name: 'Новосибирск', did_prefix: '383' },
  { region_name: 'Ростов-на-Дону', did_prefix: '863' },
];
// Digits are sought anywhere in a prefix: 3 finds 383 and 863, 38 only 383. 777 and ново match no
// region and get 8800, which is not in the list above. Но gets nothing although a name begins with
// it, and so do mixed and blank inputs. A leading space and those around a hyphen do not matter,
// the case of letters does.
it.each([
  ['38', ['383']],
  ['3', ['383', '863']],
  ['777', ['8800']],
  ['Но', []],
  [' Ново', ['383']],
  ['ново', ['8800']],
  ['Ростов - на', ['863']],
  ['4а5', []],
  ['   ', []],
])('finds the regions for "%s"', (typed, prefixes) => {
  expect(findRegions(regions, typed).map(({ did_prefix }) => did_prefix)).toEqual(prefixes);
});

// Four presses on Далее make two requests: the refused one and the one that succeeds. The double
// press must not send a third, and the last press goes forward without asking the server again.
it('makes one customer, however often the user comes back to his plan', async () => {
  const leadId = await becomeCustomer(app, false);
  const sent = watchRequests(app);
  const { navigated } = renderScreen(SignUpTariff, { store: app.store, params: { leadId } });
  for (const button of screen.getAllByRole('button', { name: 'Добавить' })) fireEvent.click(button);

  // Only the first request is refused, so the same button succeeds afterwards without any change
  // to the form.
  app.operator.faults.set({ on: 'registrationCreateCustomer', result: { status: 3100 }, times: 1 });
  press('Далее');
  await screen.findByText('Ошибка при добавлении карты. Попробуйте еще раз');
  // The button takes presses again a moment after the message, and after the step forward.
  const findFreeButton = () => screen.findByRole('button', { name: 'Далее', busy: false });
  await findFreeButton();
  press('Далее');
  press('Далее');
  await waitFor(() => expect(navigated).toHaveLength(1));
  fireEvent.click(await findFreeButton());
  // Checked without waiting: the customer exists by now, so the step forward has no answer to wait
  // for.
  expect(navigated).toHaveLength(2);
  expect(sent('registrationCreateCustomer')).toHaveLength(2);
});

it('shows a few numbers of a region at a time, and loads them again after a failure', async () => {
  await becomeCustomer(app);
  // The first load fails once, so the screen opens with the offer to try again, and the press on
  // it brings the numbers.
  app.operator.faults.set({ on: 'getDidNumbersFree', result: { status: 3100 }, times: 1 });
  const { navigated } = renderScreen(SelectNumber, { store: app.store });
  fireEvent.click(await screen.findByText('Попробовать снова?'));

  await screen.findByText('Москва (495)');
  expect(screen.getAllByText('Номера не найдены')).toHaveLength(1);
  const [more] = screen.getAllByRole('button', { name: 'Показать больше' });
  const counts = [getNumbers().length];
  // A press adds up to three numbers to one region. Without the single one of the other city the
  // counts are 3, 6, 7 and 7: the second press finds only one more, the third none.
  for (let times = 0; times < 3; times++) {
    fireEvent.click(more);
    counts.push(getNumbers().length);
  }
  // One of them is in Saint Petersburg.
  expect(counts).toEqual([4, 7, 8, 8]);

  const [first] = screen.getAllByRole('radio');
  const isReady = () => screen.getByRole('button', { name: 'Выбрать' }).ariaDisabled !== 'true';
  // Stands in for the NumberType screen by calling the callback from the recorded params. Taking
  // the record out with pop leaves only the step to Congratulations for the last check.
  const chooseType = async (type: ENumberType) => {
    fireEvent.click(screen.getByText('Тип номера'));
    const { params } = navigated.pop() as { params: ParamsOf<'NumberType'> };
    await act(async () => params.callback(type));
  };
  // The choice survives a return with the same type but not a change of type. Going back to the
  // first type does not restore it, so a number is chosen anew below, once the rows have been
  // loaded again.
  fireEvent.click(first);
  await chooseType(ENumberType.general);
  expect(isReady()).toBe(true);
  await chooseType(ENumberType.platinum);
  expect(isReady()).toBe(false);
  await chooseType(ENumberType.general);

  fireEvent.click((await screen.findAllByRole('radio'))[0]);
  press('Выбрать');
  expect(navigated).toEqual([
    expect.objectContaining({
      name: 'Congratulations',
      params: { params: expect.objectContaining({ numberFee: 200, addNumberFee: 500 }) },
    }),
  ]);
});

it('adds a chosen number once and lets nobody go back to choose another', async () => {
  await becomeCustomer(app);
  const list = renderScreen(NumbersList, { store: app.store, params: { region: regions[0] } });
  const [wanted, other] = await screen.findAllByRole('radio');
  fireEvent.click(wanted);
  // The last seven digits of the other number make a search that takes the wanted one out of the
  // list, so the button must do nothing. With the field empty again the old choice counts once
  // more, without a new press on its row.
  type('Поиск по номеру', String(other.textContent).replace(/\D/g, '').slice(-7));
  press('Выбрать');
  expect(list.navigated).toEqual([]);
  type('Поиск по номеру', '');
  press('Выбрать');
  // The params made by the list open the next screen, so the test also covers what the two hand
  // over to each other.
  const { params } = list.navigated[0] as { params: ParamsOf<'Congratulations'> };
  list.unmount();

  const sent = watchRequests(app);
  const { navigated, unmount } = renderScreen(Congratulations, { store: app.store, params });
  expect(screen.getByText('Итого: 1580 руб.')).toBeTruthy();
  const { planInfo, tariffInfo } = getPlan(app.getState()) ?? {};
  expect(screen.getByText(`Виртуальная АТС: «${planInfo?.planName}»`)).toBeTruthy();
  expect(screen.getByText(`Пакет минут: «${tariffInfo?.tariffName}»`)).toBeTruthy();
  // A refusal by status means that nothing was added, so the way back to another choice stays
  // open.
  app.operator.faults.set({ on: 'addDidNumbers', result: { status: 3100 }, times: 1 });
  press('Оплатить позднее');
  await screen.findByText('Не удалось выполнить действие, попробуйте позже.');
  const canGoBack = () => Boolean(screen.queryByRole('button', { name: 'Назад' }));
  expect(canGoBack()).toBe(true);
  // Until the refused request has ended, a further press would be taken for a double tap.
  await new Promise((done) => setTimeout(done));
  // The server has added it, but nobody heard.
  app.operator.faults.set({ on: 'addDidNumbers', answer: 500, acts: true, times: 1 });
  // After an answer of 500 the screen cannot know whether the number was added, so the back button
  // has to go: choosing another could leave the customer with two.
  press('Оплатить');
  await waitFor(() => expect(sent('addDidNumbers')).toHaveLength(2));
  await waitFor(() => expect(screen.getByRole('button', { name: 'Оплатить' })).toBeTruthy());
  expect(canGoBack()).toBe(false);
  // The third request gets through although the second has already had its effect on the server,
  // and only now does the screen go on to the payment.
  press('Оплатить');
  await waitFor(() => expect(navigated).toHaveLength(1));
  const [{ routes }] = navigated as { routes?: { name: string; params: ParamsOf<'Congratulations'> }[] }[];
  // Congratulations stays beneath the payment in the new routes, and the amount travels as text.
  expect(routes).toEqual([
    { name: 'Congratulations', params: expect.anything() },
    { name: 'PayMasterInit', params: { amount: '1580' } },
  ]);
  unmount();

  // Opens the screen with the params from those routes, as a return from the payment would. They
  // have to carry the fact that the number is added: there is no back button, and the count of
  // requests stays at three.
  const again = renderScreen(Congratulations, { store: app.store, params: routes?.[0].params });
  expect(screen.queryByRole('button', { name: 'Назад' })).toBeNull();
  press('Оплатить позднее');
  expect(again.navigated).toEqual([expect.objectContaining({ routes: [{ name: 'Address' }] })]);
  expect(sent('addDidNumbers')).toHaveLength(3);
});
