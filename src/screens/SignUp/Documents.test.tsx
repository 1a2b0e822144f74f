// @vitest-environment jsdom
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { getIsRegistration } from '@/store/selectorIndex';
import { becomeCustomer } from '@/testing/becomeCustomer';
import { renderScreen } from '@/testing/renderScreen';
import { watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { press, type } from '@/testing/user';
import { Address } from './Address';
import { CheckAddress } from './CheckAddress';
import { CheckPassport } from './CheckPassport';
import { Contracts } from './Contracts';

let app: Awaited<ReturnType<typeof startTestStore>>;
// The store has to be ready before the customer is made in it. The screens below read his ids from
// there.
beforeEach(async () => {
  app = await startTestStore();
  await becomeCustomer(app);
});

// Takes away the form data class that the passport test puts in place, so that it doesn't reach
// other tests.
afterEach(() => vi.unstubAllGlobals());

/**
 * Gives the text between the quotes, which may be empty, or undefined when the request names no
 * address id. The first check below can therefore tell an empty id from a missing one.
 */
const addressIdOf = (request: string) => request.match(/addressId: ?"([^"]*)"/)?.[1];

it('changes the address that was saved first, also after an attempt that failed', async () => {
  const sent = watchRequests(app);
  const { navigated } = renderScreen(Address, { store: app.store });
  press('Далее');
  expect(screen.getAllByText('Поле обязательно для заполнения')).toHaveLength(2);
  type('Индекс', '101-000');
  type('Город', 'Москва');
  press('Далее');
  await waitFor(() => expect(navigated).toHaveLength(1));

  // Fails once only, so the attempt after it goes through.
  app.operator.faults.set({ on: 'registrationUpdateAddressData', result: { status: 3100 }, times: 1 });
  press('Далее');
  await screen.findByText('Ошибка при изменении данных');
  // A press counts again only after the failed attempt has ended.
  await waitFor(() => {
    press('Далее');
    expect(navigated).toHaveLength(2);
  });
  // The first request has no id yet and the second carries the one that came back. The third must
  // carry it too: a failed answer in between may not lose it, or a second address would be made.
  const [first, second, third] = sent('registrationUpdateAddressData').map(addressIdOf);
  expect(first).toBe('');
  expect(second).toBeTruthy();
  expect(third).toBe(second);
});

it('takes the registration address over, and leaves its texts to be changed', async () => {
  const sent = watchRequests(app);
  const address = { zipCode: '101000', city: 'Москва', street: 'Тверская' } as never;
  const { navigated } = renderScreen(CheckAddress, { store: app.store, params: { address } });
  const same = screen.getByRole('checkbox');
  // Ticking fills the fields and unticking frees them. Only the street is typed afterwards, so the
  // postcode and the city in the request must come from the address taken over.
  fireEvent.click(same);
  fireEvent.click(same);
  type('Улица', 'Арбат');
  press('Далее');
  await waitFor(() => expect(navigated).toHaveLength(1));
  // The s flag lets the dots run across line breaks. The pattern also fixes the order of type,
  // postcode, city and street in the request.
  expect(sent('registrationUpdateAddressData')[0]).toMatch(/BILL_TO.*101000.*Москва.*Арбат/s);
});

it('tells why a passport is refused, and lets its owner go on who is a customer already', async () => {
  // The pictures get no further here: this environment can't send a form.
  vi.stubGlobal(
    'FormData',
    class {
      append() {}
    },
  );
  const handle = vi.spyOn(app.operator, 'handle');
  // Queues one answer for the next request, so it has to be called before the press that sends it.
  // The HTTP status stays 200, and the refusal is only in the body.
  const refuse = (status: number) => {
    const body = JSON.stringify({ data: { registrationUpdatePassportData: { status } } });
    handle.mockResolvedValueOnce({ status: 200, headers: {}, body });
  };
  const photo = { uri: 'blob:photo', fileName: 'photo.jpg', type: 'image/jpeg', file: new Blob(['1']) };
  const { navigated } = renderScreen(CheckPassport, {
    store: app.store,
    params: { photo, address: photo },
  });
  type('Серия паспорта', '4510');
  type('Номер паспорта', '123456');
  type('Дата выдачи паспорта', '12052015');
  type('Кем выдан', 'ОВД');
  type('Код подразделения', '770001');
  // This status has no text of its own, so the general message is expected.
  refuse(4000);
  press('Далее');
  await screen.findByText('Не удалось выполнить действие, попробуйте позже.');

  refuse(3255);
  press('Далее');
  await screen.findByText(/уже зарегистрирована/);
  // One changed digit is enough to take the "continue" button away, and the passport has to be
  // sent again to bring it back.
  type('Номер паспорта', '123457');
  expect(screen.queryByRole('button', { name: 'Продолжить' })).toBeNull();
  refuse(3255);
  press('Далее');
  // No answer is queued for this press, because the button now leaves the screen without a
  // request.
  fireEvent.click(await screen.findByRole('button', { name: 'Продолжить' }));
  expect(navigated).toEqual([expect.objectContaining({ name: 'Dashboard' })]);
  expect(getIsRegistration(app.getState())).toBe(false);
});

it('opens the account once every contract is accepted, and loads them again after a failure', async () => {
  // The failure is used up by the first load, so the press on the error page gets the list.
  app.operator.faults.set({ on: 'registrationGetAgreements', result: { status: 3100 }, times: 1 });
  const { navigated } = renderScreen(Contracts, { store: app.store });
  await screen.findByText('Что-то пошло не так, договор не загрузился');
  press('Вернуться');

  const boxes = await screen.findAllByRole('checkbox');
  // The first box is left empty on purpose. The press after this meets a disabled button, and only
  // the one after the last tick can send.
  for (const box of boxes.slice(1)) fireEvent.click(box);
  press('Начать пользоваться');
  fireEvent.click(boxes[0]);
  press('Начать пользоваться');
  await waitFor(() => expect(navigated).toEqual([expect.objectContaining({ name: 'Dashboard' })]));
  expect(getIsRegistration(app.getState())).toBe(false);
});
