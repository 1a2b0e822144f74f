// @vitest-environment jsdom
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ILoaderName, RequestState } from '@/server/loaders';
import { accountAC, costsAC } from '@/store/actionCreatorIndex';
import { getAccount, getCostSections, getCostsOffset, getPaymentSections } from '@/store/selectorIndex';
import { renderScreen, surround } from '@/testing/renderScreen';
import { watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { Bill } from './Bill';
import { Finance } from './Finance';
import { Payments } from './Payments';
import { useMonthPages } from './useMonthPages';

let app: Awaited<ReturnType<typeof startTestStore>>;
// Each test gets its own store and operator, so faults, payments and letters do not carry over.
beforeEach(async () => {
  app = await startTestStore();
});
// One test replaces `Date`; without this the tests after it would run on the shifted day.
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Returns only when the account is in the store, which the screens are rendered with.
 */
const signIn = async (login?: string) => {
  await app.signIn(login);
  app.dispatch(accountAC.receiveAccountStart());
  await app.until(getAccount);
};

/**
 * Takes the first match, as the same name may occur more than once on a page.
 */
const press = (name: string | RegExp, role = 'button') =>
  fireEvent.click(screen.getAllByRole(role, { name })[0]);

it('opens the current month by itself, once, and asks for the days of a month when somebody wants them', async () => {
  await signIn();
  const sent = watchRequests(app);
  renderScreen(Finance, { store: app.store });
  await screen.findByRole('tab', { name: 'По дням' });
  // Months and days come through the same operation, so only queries containing 'DAY' are counted.
  const asked = () => sent('expensesReportRequest').filter((query) => query.includes('DAY')).length;
  expect(asked()).toBe(0);

  // A single request is answered with 404: the first one for the days fails and brings up the
  // retry, whose own request goes through.
  app.operator.faults.set({ on: 'expensesReportRequest', answer: 404, times: 1 });
  press('По дням', 'tab');
  fireEvent.click(await screen.findByText('Попробовать снова?'));
  await waitFor(() => expect(screen.getAllByText(/^1 [а-я]+$/)).toBeTruthy());
  press('Весь месяц', 'tab');
  press('По дням', 'tab');
  expect(asked()).toBe(2);

  // Closing the month must last. `Costs` opens the first month once only, so the tabs may not come
  // back by themselves.
  const [open] = screen.getAllByRole('button', { expanded: true });
  fireEvent.click(open);
  expect(screen.queryByRole('tab', { name: 'По дням' })).toBeNull();
});

it('asks for further months until the account began, for a page that failed only when told to, and for all anew on another day', async () => {
  // This account has exactly as many months as a page.
  await signIn('frozen');
  // `count` and `lastPage` are read from the store whenever the hook renders, as `Costs` does with
  // selectors.
  const { result } = renderHook(
    () =>
      useMonthPages({
        loaderName: ILoaderName.Costs,
        toAction: costsAC.loadCostsByMonthStart,
        count: getCostSections(app.getState())?.length ?? 0,
        lastPage: getCostsOffset(app.getState()),
      }),
    { wrapper: surround({ store: app.store }).wrapper },
  );
  const ended = (state: RequestState) => waitFor(() => expect(result.current.state).toBe(state));
  await ended(RequestState.success);
  // A full page does not tell whether another follows, so there has to be one more request to find
  // out.
  expect(result.current.hasMore).toBe(true);

  app.operator.faults.set({ on: 'expensesReportRequest', answer: 404, times: 1 });
  act(result.current.loadMore);
  await ended(RequestState.error);
  // `Costs` covers its list while `isLoadingAnew` is true; a failed further page must leave the
  // months in view.
  expect(result.current.isLoadingAnew).toBe(false);

  // Watching starts after the failure, so the one request counted is the retry.
  const sent = watchRequests(app);
  act(result.current.retry);
  await ended(RequestState.success);
  expect(sent('expensesReportRequest')).toHaveLength(1);
  // Pages count from 0: offset 1 is the second page, and it ends the list.
  expect(getCostsOffset(app.getState())).toBe(1);
  expect(result.current.hasMore).toBe(false);

  // Moves the clock on by 24 hours. Only `Date` is faked, because `waitFor` needs real timers to
  // go on polling.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 86_400_000 });
  // `void` drops the boolean that `dispatchEvent` returns, so the callback gives `act` nothing.
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  expect(result.current).toMatchObject({ state: RequestState.in_progress, isLoadingAnew: false });
  await waitFor(() => expect(getCostsOffset(app.getState())).toBe(0));
});

it('shows a payment that was made while it was open behind another screen', async () => {
  await signIn();
  renderScreen(Payments, { store: app.store });
  await app.until(getPaymentSections);

  // Only the account is read again after the top-up. The open list has to notice the payment from
  // that.
  app.operator.account('demo').topUp(1_234_567);
  app.dispatch(accountAC.receiveAccountStart());
  // `\s` also matches the non-breaking spaces that may group the digits.
  await waitFor(() => expect(screen.getAllByText(/^1\s234\s567/)).toBeTruthy(), { timeout: 10_000 });
});

it('orders an invoice once, and keeps the form with its refused address until that is mended', async () => {
  await signIn();
  renderScreen(Bill, { store: app.store });
  const type = (label: string, value: string) =>
    fireEvent.change(screen.getAllByLabelText(label)[0], { target: { value } });
  const { letters } = app.operator.account('demo');

  // '0' is turned into an empty amount, so the button is disabled and the first press sends
  // nothing. '0150' then counts as 150 and is sent, and the address is refused.
  type('Сумма платежа', '0');
  type('Email для получения счета', 'r3114@example.ru');
  press('Отправить счет');
  type('Сумма платежа', '0150');
  press('Отправить счет');
  await screen.findByText('Неверный формат');
  // Another amount does not lift the refusal. The press after it has no effect, as the form is
  // incomplete while the address error stands.
  type('Сумма платежа', '200');
  press('Отправить счет');
  expect(screen.getByText('Неверный формат')).toBeTruthy();

  type('Email для получения счета', 'boss@example.ru');
  press('Отправить счет');
  press('Отправить счет');
  await screen.findByText('Счет успешно отправлен!');
  // One letter despite two presses in a row, and with the last amount, 200.
  expect(letters).toEqual([
    expect.objectContaining({ amount_payment: 200, invoice_type: 'VAT', email: 'boss@example.ru' }),
  ]);
});
