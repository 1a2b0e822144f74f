// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { RequestState } from '@/server/loaders';
import { EPaymentPeriodsCodes } from '@/server/operations/models';
import { accountAC, paymentsAC } from '@/store/actionCreatorIndex';
import { getAccount, getCardInfo, getCardInfoRequestState } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { press } from '@/testing/user';
import { AddCard } from './AddCard';
import { AddCardPayMaster } from './AddCardPayMaster';
import { canSave, validateAmount, validateBalance } from './autoPaymentSums';
import { getCardPage } from './gateway';
import { MyCards } from './MyCards';
import { PromisedPayment } from './PromisedPayment';

/**
 * Replaced before each test, so helpers must read it when they are called and not keep an earlier
 * one.
 */
let app: Awaited<ReturnType<typeof startTestStore>>;
// The tests start signed in and with the account already in the store, so a screen can be rendered
// at once.
beforeEach(async () => {
  app = await startTestStore();
  await app.signIn();
  app.dispatch(accountAC.receiveAccountStart());
  await app.until(getAccount);
});

const failure = 'Не удалось выполнить действие, попробуйте позже.';
/**
 * Reads the operator's own record, not the store, and does so anew at each call. That lets waitFor
 * notice a change made by a request.
 */
const card = () => app.operator.account('demo').card;

// Both ends of the range for the amount are allowed: 100 and 5000 pass, 99 and 5001 don't. The
// balance must be above 100, so 100 itself is refused.
it('judges the sums of the automatic payment by the limit of the card', () => {
  const limits = { limSum: 5000, period: EPaymentPeriodsCodes.month, autoPay: 1000, critBal: 300 };
  expect(['99', '100', '5000', '5001'].map((amount) => validateAmount(amount, limits))).toEqual([
    'Сумма платежа должна быть не менее 100 руб',
    '',
    '',
    'Превышает лимит 5000 ₽ в месяц',
  ]);
  expect(['', '100', '101'].map(validateBalance)).toEqual([
    '',
    'Сумма критического баланса должна быть более 100 руб',
    '',
  ]);
  // The sums equal those in limits, so there is nothing to save. The next case shows that an empty
  // balance blocks saving even though it gets no message, and 301 instead of 300 is change enough.
  expect(canSave({ amount: '1000', balance: '300' }, limits)).toBe(false);
  expect(canSave({ amount: '1000', balance: '' }, limits)).toBe(false);
  expect(canSave({ amount: '1000', balance: '301' }, limits)).toBe(true);
});

// The first visit leaves the switch alone and must send nothing. The second one ends both by
// leaving and by unmounting, and the two together must still send a single request.
it('sends the switch of the automatic payment only when it was changed, whichever way the user leaves', async () => {
  // Watching starts before the first visit, so the count of one at the end covers both visits.
  const sent = watchRequests(app);
  const first = renderScreen(MyCards, { store: app.store });
  await screen.findByRole('switch');
  first.unmount();

  const second = renderScreen(MyCards, { store: app.store });
  fireEvent.click(await screen.findByRole('switch'));
  second.leave();
  second.unmount();
  await waitFor(() => expect(card()?.active).toBe(false));
  expect(sent('autoPaymentChangeStatus')).toHaveLength(1);
});

it('switches no automatic payment on that would never pay', async () => {
  // Changes the operator's record before the screen reads it: a card whose automatic payment is
  // off and has no sums.
  Object.assign(card() ?? {}, { active: false, autoPay: 0, critBal: 0 });
  const sent = watchRequests(app);
  const { leave } = renderScreen(MyCards, { store: app.store });
  fireEvent.click(await screen.findByRole('switch'));
  // The switch is on but both sums are 0, so leaving must not send it. The second leave below
  // shows that sums typed but not saved don't change this.
  leave();
  fireEvent.change(screen.getByLabelText('Остаток на счете'), { target: { value: '300' } });
  fireEvent.change(screen.getByLabelText('Сумма пополнения'), { target: { value: '1500' } });
  leave();
  expect(sent('autoPaymentChangeStatus')).toEqual([]);

  // Saving is what turns the payment on: the sums and the switch reach the operator together with
  // this press.
  press('Сохранить изменения');
  await waitFor(() => expect(card()).toMatchObject({ active: true, autoPay: 1500, critBal: 300 }));
});

it('keeps typed sums while the card is read again, and loses them only after a question', async () => {
  // With the payment off at first, the click turns it on, which makes the sums editable and later
  // leaves a switch that could be sent by mistake.
  Object.assign(card() ?? {}, { active: false });
  const sent = watchRequests(app);
  const { navigated, dispatch, leave } = renderScreen(MyCards, { store: app.store });
  fireEvent.click(await screen.findByRole('switch'));
  const amount = screen.getByLabelText<HTMLInputElement>('Сумма пополнения');
  amount.focus();
  fireEvent.change(amount, { target: { value: '200' } });
  // Both sums change on the server while just one has been typed over. The untouched balance must
  // follow to 700, and the typed amount must stay 200.
  Object.assign(card() ?? {}, { autoPay: 900, critBal: 700 });
  dispatch(paymentsAC.loadAutoPaymentCardInfoStart());
  await waitFor(() => expect(screen.getByLabelText<HTMLInputElement>('Остаток на счете').value).toBe('700'));
  expect(amount.value).toBe('200');
  // The same element still has the focus, so the new reading didn't mount the field again under
  // the user's fingers.
  expect(document.activeElement).toBe(amount);

  // Going back with unsaved sums asks first; nothing may be navigated until the user confirms.
  press('Назад');
  await screen.findByText('Несохраненные изменения будут удалены.');
  expect(navigated).toEqual([]);
  press('Выйти');
  await waitFor(() => expect(navigated).toHaveLength(1));
  // The changes were given up, so the switch that was turned on must not be sent on the way out
  // either.
  leave();
  expect(sent('autoPaymentChangeStatus')).toEqual([]);
});

it('tells success only when the server has taken over both the sums and the switch', async () => {
  const { navigated } = renderScreen(MyCards, { store: app.store });
  const type = async (value: string) =>
    fireEvent.change(await screen.findByLabelText('Сумма пополнения'), { target: { value } });

  // Refuses the switch one time while the request for the sums is left alone. Half a success must
  // show the failure and keep the user on the screen.
  app.operator.faults.set({ on: 'autoPaymentChangeStatus', result: { status: 5005 }, times: 1 });
  await type('1500');
  press('Сохранить изменения');
  await screen.findByText(failure);
  expect(navigated).toEqual([]);

  // A sum unlike the first lets the last check prove that the second save arrived: 1600 can't be
  // left over from the attempt with 1500.
  await type('1600');
  press('Сохранить изменения');
  await waitFor(() => expect(navigated).toHaveLength(1));
  expect(navigated[0]).toMatchObject({ name: 'AutoPaymentSuccess', params: { screenType: 'editSuccess' } });
  expect(card()?.autoPay).toBe(1600);
});

it('tells no failure of a card that is gone, though the answer got lost', async () => {
  renderScreen(MyCards, { store: app.store });
  fireEvent.click(await screen.findByLabelText('Удалить карту'));
  // The operator detaches the card but answers 504. The screen has to find out from a new reading
  // that the card is gone, and offer to add one instead of showing the failure.
  app.operator.faults.set({ on: 'autoPaymentDetachCard', answer: 504, acts: true });
  fireEvent.click(await screen.findByRole('button', { name: 'Удалить' }));
  await screen.findByRole('button', { name: 'Добавить карту' });
  expect(screen.queryByText(failure)).toBeNull();
});

it('keeps the typed sums when nothing was saved', async () => {
  renderScreen(MyCards, { store: app.store });
  fireEvent.change(await screen.findByLabelText('Сумма пополнения'), { target: { value: '1500' } });
  // Watching starts after the first reading of the card, so a request for it seen below must be
  // the one that follows the refusal.
  const sent = watchRequests(app);
  app.operator.faults.set({ on: 'autoPaymentPay', result: { status: 5005 }, times: 1 });
  press('Сохранить изменения');
  await screen.findByText(failure);
  await waitFor(() => expect(sent('autoPaymentCardInfo')).not.toHaveLength(0));
  // The new reading has to be finished in the store before the field is checked; otherwise the
  // check could pass before the old sums had a chance to overwrite 1500.
  await app.until((state) => getCardInfoRequestState(state) === RequestState.success);
  expect(screen.getByLabelText<HTMLInputElement>('Сумма пополнения').value).toBe('1500');
});

/**
 * Opens the page that binds a card, with a weekly limit of 500, and adds a way to act as the
 * gateway that sends the user back.
 */
const openGateway = () => {
  const sign = { sign: 'a b', iat: 7 };
  const params = {
    chargeLimit: 500,
    selectedPeriod: EPaymentPeriodsCodes.week,
    payMasterAddCardSign: sign,
  };
  const view = renderScreen(AddCardPayMaster, { store: app.store, params });
  // The message must carry the window of the frame as its source. Without a merchant there is no
  // frame, and then returnWith is of no use.
  const source = view.container.querySelector('iframe')?.contentWindow;
  const { origin } = window.location;
  return {
    ...view,
    // Sends the same address twice, so each test that uses it also checks that a repeated return
    // is handled once. The wrapper act applies the state updates before the test goes on.
    returnWith: (query: string) =>
      act(() => {
        const data = { address: `${origin}/cabinet/?${query}` };
        // Pages are told as they begin and as they end to load.
        for (let time = 0; time < 2; time++)
          window.dispatchEvent(new MessageEvent('message', { source, origin, data }));
      }),
  };
};

// The fault has to be set before signing in, so this test starts a store of its own in place of
// the one from beforeEach. The missing merchant must not stop the sign-in, and the retry must
// bring the frame once the fault is cleared.
it('lets a company without a merchant in, and asks for him again where a card is bound', async () => {
  app = await startTestStore();
  app.operator.faults.set({ on: 'payMaster', result: null });
  await app.signIn();
  app.dispatch(accountAC.receiveAccountStart());
  await app.until(getAccount);
  const { container } = openGateway();
  app.operator.faults.clear();
  press(/Попробовать снова/);
  await waitFor(() => expect(container.querySelector('iframe')).not.toBeNull());
});

// In the second case the operator binds the card but its answer is a 504. Both cases must end
// alike: one request, one navigation and the new card on record.
it.each([
  ['the server says yes', {}],
  ['only its answer is lost', { answer: 504, acts: true }],
])('binds a card once, and shows it above the first screen of the tab, when %s', async (_, fault) => {
  // Puts the card bound so far into the store first, so the new one has to be told apart from it.
  app.dispatch(paymentsAC.loadAutoPaymentCardInfoStart());
  await app.until(getCardInfo);
  app.operator.faults.set({ on: 'autoPaymentAttachCard', ...fault });
  const sent = watchRequests(app);
  const { navigated, returnWith } = openGateway();
  returnWith(`code=${app.operator.enterCard('220000******5678')}`);
  await waitFor(() => expect(navigated).toHaveLength(1));
  // The stack is rebuilt above its root, so going back from the card leads to the settings and not
  // to the gateway.
  expect(navigated[0]).toMatchObject({
    type: 'resetAboveRoot',
    routes: [{ name: 'MainSettings' }, { name: 'MyCards' }],
  });
  expect(sent('autoPaymentAttachCard')).toHaveLength(1);
  // The number comes from the code in the address, while the limit and the period come from the
  // parameters given in openGateway.
  expect(card()).toMatchObject({ cardNum: '220000******5678', limSum: 500, period: 'week' });
});

// Only the refusal has a message to wait for. A cancelled page goes back silently, and in both
// cases one step back is expected though the address is told twice.
it.each([
  ['a card that the server refuses', 'code=used', 'Ошибка при добавлении карты. Попробуйте еще раз'],
  ['a cancelled page', 'RESULT=cancel', undefined],
])('goes back one step after %s', async (_, query, message) => {
  const { navigated, returnWith } = openGateway();
  returnWith(query);
  if (message) await screen.findByText(message);
  expect(navigated).toEqual([expect.objectContaining({ type: 'back' })]);
});

// The merchant is a Cyrillic letter and the sign holds a plus, so both must be escaped: the letter
// becomes %D0%BC and the plus %2B, as a bare plus in a query may be read as a space. The limit of
// 500 stands between two zeros.
it('names the limit in its place, and signs the page that binds a card', () => {
  const page = getCardPage({
    merchantId: 'м',
    chargeLimit: 500,
    selectedPeriod: EPaymentPeriodsCodes.week,
    payMasterAddCardSign: { sign: 'a+b', iat: 7 },
  });
  expect(page).toContain('client_id=%D0%BC&redirect_uri=http');
  expect(page).toContain('&scope=BankCard&limits%5BRUB%5D=0;500;0&type=rest&sign=a%2Bb&iat=7');
});

// The limit and period in the request for the signature must be the same as those passed on to the
// next screen; here both say 700 and month.
it('has a limit signed and bound for the time that was chosen', async () => {
  const sent = watchRequests(app);
  const { navigated } = renderScreen(AddCard, { store: app.store });
  fireEvent.change(screen.getByLabelText('Лимит списаний'), { target: { value: '700' } });
  // Matches the start of the label only, because the row shows the chosen period after its title.
  press(/^Период/);
  press('За месяц');
  press('Продолжить');
  await waitFor(() => expect(navigated).toHaveLength(1));
  expect(sent('payMasterSign')).toEqual([expect.stringMatching(/limit: 700, interval: month,/)]);
  expect(navigated[0]).toMatchObject({ params: { chargeLimit: 700, selectedPeriod: 'month' } });
});

it('grants a promised payment only by the word of the server', async () => {
  const { navigated } = renderScreen(PromisedPayment, { store: app.store });
  // The first request is refused, which must show the error and leave the user where he is.
  app.operator.faults.set({ on: 'promisedPaymentRegister', result: { status: 5005 }, times: 1 });
  press('Подключить');
  await screen.findByText('Произошла ошибка');
  expect(navigated).toEqual([]);

  // Two presses in a row must lead to one navigation. The account in the store then has to show
  // the payment as issued.
  press('Подключить');
  press('Подключить');
  await waitFor(() => expect(navigated).toHaveLength(1));
  await app.until((state) => getAccount(state)?.promised_payment.is_already_issued);
});
