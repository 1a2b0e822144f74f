// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { ToastService } from '@/components';
import { pressBackButton } from '@/platform/presses/backButton.web';
import { RequestState } from '@/server/loaders';
import { LocalStore } from '@/services/LocalStore';
import { accountAC, accountCostsAC } from '@/store/actionCreatorIndex';
import { getAccount } from '@/store/selectorIndex';
import { becomeCustomer } from '@/testing/becomeCustomer';
import { renderScreen } from '@/testing/renderScreen';
import { watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { press } from '@/testing/user';
import texts from '@/texts/catalogue';
import { AutoPaymentSuccessType, EPaymentType } from '@/texts/enums/payments';
import { getCurrencyFormatted } from '@/texts/format';
import { AutoPaymentSuccess } from './AutoPaymentSuccess';
import { getReplaceAmount, roundDown, toLocale } from './amount';
import { toPaymentLink } from './gateway';
import { getInstanceAmounts } from './getInstanceAmounts';
import { PayMaster } from './PayMaster';
import { PayMasterInit } from './PayMasterInit';
import { PayMasterResult } from './PayMasterResult';
import { PayMasterType } from './PayMasterType';

// At most seven digits are kept, a single leading zero goes, and what follows a comma is cut:
// '00123' still leaves '0123', and a text without digits means '0'. The no-break space in the
// fourth row is where the field had grouped 5 200 before the 1 was typed.
it.each([
  ['12345678', '1234567'],
  ['0123', '123'],
  ['00123', '0123'],
  ['5\u00a02001', '52001'],
  ['руб.', '0'],
  // A sum that was passed with kopecks, after one of its digits has been deleted.
  ['990,5', '990'],
])('takes "%s" for %s roubles', (typed, amount) => {
  expect(getReplaceAmount(typed)).toBe(amount);
});

// The sum 1234 goes down to the hundred and 56 to the ten, while 7 stays, as rounding it would
// leave nothing to pay.
it.each([
  ['1\u00a0234', '1200'],
  ['56', '50'],
  ['7', '7'],
  ['0', '0'],
])('offers %s roubles as %s', (spent, offered) => {
  expect(roundDown(spent)).toBe(offered);
});

// The rows fit three candidates: the week, the month and twice the month. From 30, 30 and 60 the
// repeated 30 goes; a zero, a negative or an unread week drops out. For the call centre twice
// 5100000 has eight digits, more than the field takes, so two sums remain.
it.each([
  ['a company in its first week', '30', '30', ['30', '60']],
  ['one that has spent nothing yet', '0', '0', []],
  ['one whose week could not be read', undefined, '1500', ['1500', '3000']],
  ['one whose calls were paid back', '-500', '1500', ['1500', '3000']],
  ['a call centre', '1234567', '5100000', ['1234500', '5100000']],
])("offers %s neither a sum twice nor what can't be paid", (_, week, month, offered) => {
  const toCosts = (spent?: string) =>
    spent === undefined
      ? { currentState: RequestState.error, data: null }
      : { currentState: RequestState.success, data: { costs: getCurrencyFormatted(spent) } };
  expect(getInstanceAmounts({ week: toCosts(week), month: toCosts(month) })).toEqual(offered);
});

it('takes the zero of an empty sum away also when the caret stands before it', async () => {
  const app = await startTestStore();
  renderScreen(PayMasterInit, { store: app.store, params: {} });
  const field = screen.getByRole<HTMLInputElement>('textbox');
  // The first '50' is a 5 typed before the shown zero and should leave 5; the second is a 0 typed
  // after that 5 and means fifty. The same text has to be read by what the field held before.
  for (const value of ['50', '50', '500']) fireEvent.change(field, { target: { value } });
  expect(field.value).toBe('500');
});

it('takes an offered sum as it stands, also after another one was typed', async () => {
  const app = await startTestStore();
  await app.signIn('small');
  const costs = { costs: getCurrencyFormatted('60') };
  renderScreen(PayMasterInit, { store: app.store, params: {} });
  // The screen's own request must have ended first, or its answer could overwrite the 60 put into
  // the store below.
  await waitFor(() => expect(app.getState().accountCosts.week.currentState).toBe(RequestState.success));
  act(() => {
    app.dispatch(accountCostsAC.receiveWeekAccountCostsSuccess(costs));
  });
  // Taken for typed text after an empty sum, '60' would lose its zero and become 6.
  press('60 ₽');
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('60');
});

it('shows the expenses to nobody who may not see them', async () => {
  const app = await startTestStore();
  await app.signIn('leader');
  const sent = watchRequests(app);
  renderScreen(PayMasterInit, { store: app.store, params: {} });
  await waitFor(() => expect(sent('autoPaymentCardInfo')).toHaveLength(1));
  // Once this text is there, the card's answer has been drawn; before that, missing expenses would
  // prove nothing.
  await screen.findByText('Подключен автоплатеж');
  expect(screen.queryByText('Расходы за 7 дней')).toBeNull();
  expect(sent('expensesReportRequest')).toEqual([]);
});

it('adds no kopecks to the roubles that they are typed after', async () => {
  const app = await startTestStore();
  renderScreen(PayMasterInit, { store: app.store, params: {} });
  const field = screen.getByRole<HTMLInputElement>('textbox');
  const change = (value: string) => fireEvent.change(field, { target: { value } });
  // Each key is put after what the field shows at that moment. The 5 and the 0 behind the comma
  // have to vanish instead of turning 1 500 into 150 050.
  for (const key of '1500,50') change(field.value + key);
  expect(field.value).toBe('1\u00a0500');

  // Without its last digit '1 500' is '1 50', that is 150 roubles. The 7 typed next counts as a
  // rouble digit again and gives 1 507.
  change(field.value.slice(0, -1));
  change(`${field.value}7`);
  expect(field.value).toBe('1\u00a0507');
});

it('shows kopecks only where there are some', () => {
  expect([toLocale('5200'), toLocale('0123'), toLocale('990.55')]).toEqual(['5\u00a0200', '123', '990,55']);
});

// An undefined link means that no app is called. The third row gets it for the web address in its
// query, as the fourth has the same scheme and passes. The intent address is rebuilt from its own
// parts: bankapp takes the place of intent, and of the tail only the scheme is kept.
it.each([
  ['https://qr.example.ru/bank/1', undefined],
  ['http://gateway.example.ru/pay', undefined],
  ['bankapp://pay?back=https://example.ru', undefined],
  ['bankapp://pay?id=7', 'bankapp://pay?id=7'],
  ['intent://pay?id=7#Intent;scheme=bankapp;package=org.example;end', 'bankapp://pay?id=7#scheme=bankapp'],
  ['tel:+79000000000', 'tel:+79000000000'],
])('hands over from the gateway to %s by %s', (address, link) => {
  expect(toPaymentLink(address)).toBe(link);
});

it.each([
  ['success', 'Продолжить', { type: 'reset', routes: [{ name: 'Address' }] }],
  ['failed', 'Оплачу потом', { type: 'navigate', name: 'Address' }],
] as const)('goes on with the sign-up after the payment: %s', async (result, button, step) => {
  const app = await startTestStore();
  await becomeCustomer(app);
  const { navigated } = renderScreen(PayMasterResult, { store: app.store, params: { result } });
  fireEvent.click(screen.getByRole('button', { name: button }));
  expect(navigated).toEqual([expect.objectContaining(step)]);
});

it.each([
  ['success', true, { type: 'reset', routes: [{ name: 'Address' }] }],
  ['success', false, { type: 'popToTop' }],
  ['failed', true, { type: 'back' }],
  ['failed', false, { type: 'popToTop' }],
] as const)('leads nobody back to a paid sum: %s, while signing up %s', async (result, isNew, step) => {
  const app = await startTestStore();
  if (isNew) await becomeCustomer(app);
  const { navigated } = renderScreen(PayMasterResult, { store: app.store, params: { result } });
  press('Назад');
  expect(navigated).toEqual([expect.objectContaining(step)]);
  // A failed payment can be repeated: the phone's key leads back to it.
  expect(pressBackButton()).toBe(result === 'success');
  // After a success the key repeats the arrow's step. After a failure it adds nothing, and the
  // last step is still the arrow's.
  expect(navigated.at(-1)).toMatchObject(step);
});

it('promises no home screen to somebody who sets up the automatic payment while signing up', async () => {
  const app = await startTestStore();
  await becomeCustomer(app);
  const params = { screenType: AutoPaymentSuccessType.onSuccess };
  const { navigated } = renderScreen(AutoPaymentSuccess, { store: app.store, params });
  expect(screen.queryByText('Вернуться на главный экран')).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'Готово' }));
  expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]);
});

describe('the bound card', () => {
  let app: Awaited<ReturnType<typeof startTestStore>>;
  // Each test starts signed in, with the account in the store and the bound card stored as the
  // last way, so the top-up opens with it.
  beforeEach(async () => {
    app = await startTestStore();
    await app.signIn();
    app.dispatch(accountAC.receiveAccountStart());
    await app.until(getAccount);
    await LocalStore.storeData('PAYMENT_TYPE', EPaymentType.auto);
  });
  // Taken from the operator's side, not from the store, so that the store can be checked against
  // it.
  const balance = () => app.operator.account('demo').balance;
  const openTopUp = async (amount: string) => {
    const view = renderScreen(PayMasterInit, { store: app.store, params: { amount } });
    await screen.findAllByText('Карта •• 1111');
    // A press on a busy button could be lost, so a test gets the screen only once the button is
    // ready.
    await waitFor(() => expect(screen.getByRole('button', { name: 'Пополнить' }).ariaBusy).not.toBe('true'));
    return view;
  };
  const pay = () => fireEvent.click(screen.getByRole('button', { name: /Пополнить|Оплатить/ }));

  it('pays once, however often the button is pressed, and tells the result', async () => {
    const { navigated } = await openTopUp('100');
    const before = balance();
    pay();
    pay();
    // Enter goes straight to onPay past the button, so a loading button alone wouldn't stop a
    // third payment.
    fireEvent.keyDown(screen.getByRole('textbox'), { key: 'Enter' });
    await waitFor(() => expect(navigated).toHaveLength(1));
    expect(navigated[0]).toMatchObject({ name: 'PayMasterResult', params: { result: 'success' } });
    expect(balance() - before).toBeCloseTo(100);
    await app.until((state) => getAccount(state)?.balance === balance());
  });

  it('tells a refusal in the words of the server, and can be tried again', async () => {
    const { navigated } = await openTopUp('900000');
    pay();
    await screen.findByText('Превышен лимит списаний: 5000 руб.');
    fireEvent.change(screen.getByRole('textbox'), { target: { value: '300' } });
    // The details hold a code and no sentence, so the general text is shown, unlike the limit
    // above.
    const refusal = { status: 5005, details: ['card_declined'] };
    app.operator.faults.set({ on: 'autoPaymentFastpay', result: refusal, times: 1 });
    pay();
    await screen.findByText('Не удалось выполнить действие, попробуйте позже.');
    pay();
    await waitFor(() => expect(navigated).toHaveLength(1));
  });

  it('tells the outcome also to somebody who has left the screen before it came', async () => {
    const toast = ToastService.getInstance();
    const told = [vi.spyOn(toast, 'showError'), vi.spyOn(toast, 'show')];
    const payAndLeave = async () => {
      const { unmount } = await openTopUp('100');
      pay();
      // The screen goes before the answer comes, so the outcome is left to a toast.
      unmount();
    };
    // With acts the payment goes through although its answer is dropped; times: 1 leaves the
    // second payment its answer.
    app.operator.faults.set({ on: 'autoPaymentFastpay', answer: 'dropped', acts: true, times: 1 });
    await payAndLeave();
    await waitFor(() => expect(told[0]).toHaveBeenCalledWith(texts.payMaster.lostAnswer, 5000));
    await payAndLeave();
    await waitFor(() => expect(told[1]).toHaveBeenCalledWith(texts.payMaster.success, 5000));
  });

  it('warns when the answer is lost, and reads the balance that may have grown', async () => {
    await openTopUp('100');
    app.operator.faults.set({ on: 'autoPaymentFastpay', answer: 'dropped', acts: true, times: 1 });
    pay();
    await screen.findByText('Ответ не получен. Проверьте баланс, прежде чем платить снова.');
    // The operator's balance has grown by the payment, so this passes only after the account was
    // read again.
    await app.until((state) => getAccount(state)?.balance === balance());
  });

  it('keeps the chosen way for the next time, and pays once from there, too', async () => {
    // Replaces the way stored by beforeEach; otherwise the check at the end would hold without any
    // choice made.
    await LocalStore.storeData('PAYMENT_TYPE', EPaymentType.sbp);
    const sent = watchRequests(app);
    const { navigated } = renderScreen(PayMasterType, { store: app.store, params: { amount: '150' } });
    fireEvent.click(await screen.findByRole('radio', { name: 'Карта •• 1111' }));
    pay();
    pay();
    await waitFor(() => expect(navigated).toHaveLength(1));
    expect(sent('autoPaymentFastpay')).toHaveLength(1);
    expect(await LocalStore.retrieveData('PAYMENT_TYPE')).toBe(EPaymentType.auto);
  });

  it('asks the gateway for the payment, and believes only its frame that it has ended', async () => {
    const asked: Record<string, unknown>[] = [];
    // jsdom submits no forms, so the fields are caught at the moment they would be sent.
    vi.spyOn(HTMLFormElement.prototype, 'submit').mockImplementation(function (this: HTMLFormElement) {
      asked.push(Object.fromEntries(new FormData(this)));
    });
    const { navigated, container } = renderScreen(PayMaster, {
      store: app.store,
      params: { amount: '100', paymentType: EPaymentType.sbp },
    });
    expect(asked).toEqual([
      expect.objectContaining({
        LMI_PAYMENT_NO: '100001',
        LMI_PAYMENT_METHOD: 'SBP',
        LMI_PAYMENT_DESC: 'Пополнение лицевого счета #100001',
        LMI_PAYMENT_AMOUNT: '100',
        TXN_ID: expect.stringMatching(/^\d{17}$/),
      }),
    ]);

    const frame = container.querySelector('iframe')?.contentWindow;
    const tell = (source: Window | null | undefined, origin: string, address = `${origin}/payment/success`) =>
      fireEvent(window, new MessageEvent('message', { source, origin, data: { address } }));
    const { origin } = window.location;
    // First comes the right origin from the wrong window, then the right window with a wrong
    // origin: neither alone is enough.
    tell(window, origin);
    tell(frame, 'https://elsewhere.example');
    // The bank's page names the one to which it returns.
    tell(frame, origin, `https://bank.example/code?return=${origin}/payment/success`);
    expect(navigated).toEqual([]);
    tell(frame, origin);
    // A repeated message must not open the result a second time.
    tell(frame, origin);
    expect(navigated).toEqual([
      expect.objectContaining({ name: 'PayMasterResult', params: { result: 'success' } }),
    ]);
  });
});
