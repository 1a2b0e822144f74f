// @vitest-environment jsdom
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { productAC } from '@/store/actionCreatorIndex';
import { findOption } from '@/store/product/options';
import { getCurrentProductInfo, getProducts } from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { openProduct, watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { EAlgorithmBanner, EServiceBanner } from '@/texts/enums/offers';
import { AlgorithmSubscribe } from './AlgorithmSubscribe';
import { BusinessAnalyticsUpSale } from './BusinessAnalyticsUpSale';
import { CallTranscriptionUpSale } from './CallTranscriptionUpSale';
import { ExtensionSubscribe } from './ExtensionSubscribe';
import { SpeechAnalyticsUpSale } from './SpeechAnalyticsUpSale';
import { speechLimits } from './speechLimits';

/**
 * Shared by the tests that open ExtensionSubscribe for the black list.
 */
const blackList = { requestType: EServiceBanner.blacklist };

/**
 * Assigned anew before each test. Tests that need other data before the product is opened start
 * another one themselves.
 */
let app: Awaited<ReturnType<typeof startTestStore>>;

/**
 * Reads app when called, so it works only after app has been assigned. It gives the operator's own
 * record of the first product, which tests change directly to set what the server knows.
 */
const demo = () => {
  const account = app.operator.account('demo');
  return account.product(account.profile.products[0].id);
};

// Transcripts and BA_LITE are switched off on the operator before the product is opened, so that
// the screens find them unconnected and have something to sell.
beforeEach(async () => {
  app = await startTestStore();
  const { speech, services } = demo();
  speech.SPEECH_ANLT_TEXTS = false;
  for (const service of services) if (service.code === 'BA_LITE') service.status = null;
  await openProduct(app);
});

/**
 * Waits until the button is enabled, since it may be drawn before it can be pressed. Both clicks
 * fall within one act, like a quick double tap, so a test that counts requests also checks that
 * the second click orders nothing.
 */
const connect = async (name: string | RegExp = 'Подключить') => {
  const button = await screen.findByRole('button', { name });
  await waitFor(() => expect(button.getAttribute('aria-disabled')).not.toBe('true'));
  await act(async () => {
    fireEvent.click(button);
    fireEvent.click(button);
  });
};

it('gives a group its new algorithm once a press, with the price agreed to, and offers it no more', async () => {
  const sent = watchRequests(app);
  const { navigated } = renderScreen(AlgorithmSubscribe, {
    store: app.store,
    params: { algorithmType: EAlgorithmBanner.parallel },
  });
  await connect();
  await waitFor(() => expect(navigated).toContainEqual(expect.objectContaining({ type: 'back' })));
  // The press above was a double one, so a single update shows that the second click was ignored.
  const updates = sent('groupUpdate');
  expect(updates).toHaveLength(1);
  expect(updates[0]).toMatch(/dial_alg_group: parallel,/);
  // The class in brackets can't pass the closing bracket, so ALG_PARALLEL has to stand inside the
  // list of confirmed services, not somewhere later in the request.
  expect(updates[0]).toMatch(/paid_services_confirmation: \[[^\]]*ALG_PARALLEL/);
  expect(app.getState().account.bannerSubmitList).toContain('parallel');
});

it.each([
  [
    'a call back',
    310,
    () =>
      renderScreen(ExtensionSubscribe, {
        store: app.store,
        params: { requestType: EServiceBanner.autocallback },
      }),
  ],
  [
    'a known employee',
    150,
    () =>
      renderScreen(AlgorithmSubscribe, {
        store: app.store,
        params: { algorithmType: EAlgorithmBanner.same_employee },
      }),
  ],
])('names all that %s costs for a group, also what its other settings need', async (_name, fee, open) => {
  app = await startTestStore();
  const account = app.operator.account('groups');
  // Set on all groups, so it doesn't matter which one the screen picks. The random algorithm is
  // the other setting whose price has to be named and charged along.
  for (const group of account.product('417000001').groups) group.dial_alg_group = 'random';
  await openProduct(app, 'groups');
  // Copies the number before the purchase; account.balance goes on changing with the operator.
  const { balance } = account;
  open();
  await screen.findByText(/^Случайный:/);
  await connect();
  await screen.findByText('Услуга подключена');
  // The 50 comes on top of the service's own fee: the call back takes 310 + 50 = 360 from the
  // balance, the known employee 150 + 50 = 200.
  expect(balance - account.balance).toBe(fee + 50);
});

it('sells nothing before the prices are there, and reads them again', async () => {
  // Stands before the change of product, so that reading the second product fails and its prices
  // stay unknown.
  app.operator.faults.set({ on: 'product', answer: 500 });
  const second = getProducts(app.getState())?.[1] ?? null;
  const { services } = app.operator.account('demo').product(String(second?.id));
  // Unconnected on the operator, so that the service is for sale once the second reading succeeds.
  for (const service of services) if (service.code === 'BW_LIST') service.status = null;
  act(() => app.dispatch(productAC.setProduct(second)));
  renderScreen(ExtensionSubscribe, { store: app.store, params: blackList });
  const retry = await screen.findByRole('button', { name: /Попробовать снова/ });
  // A query returns null where a find would throw. The retry button awaited above makes sure that
  // the failed state is already drawn.
  expect(screen.queryByRole('button', { name: 'Подключить' })).toBeNull();

  app.operator.faults.clear();
  fireEvent.click(retry);
  await screen.findByRole('button', { name: 'Подключить' });
  // Needs a digit from 1 to 9 before the currency, so a bare 0 in place of the price wouldn't
  // pass.
  expect(screen.getByText(/[1-9][\d.]*\sруб.\/.?день/)).toBeTruthy();
});

it.each([
  [
    'BW_LIST',
    () =>
      renderScreen(ExtensionSubscribe, {
        store: app.store,
        params: blackList,
      }),
  ],
  ['BA_LITE', () => renderScreen(BusinessAnalyticsUpSale, { store: app.store })],
])('names no price for %s where the exchange lacks it, and sells nothing', async (code, open) => {
  const [chosen] = getProducts(app.getState()) ?? [];
  const product = app.operator.account('demo').product(String(chosen.id));
  // Takes the service out of the list altogether, which differs from a null status: that one means
  // it exists and can be bought.
  product.services = product.services.filter((service) => service.code !== code);
  act(() => app.dispatch(productAC.setProduct(chosen)));
  // The screen opens only after the store has lost the option; otherwise the price read earlier
  // could still be shown.
  await app.until((state) => !findOption(getCurrentProductInfo(state), code).code);
  open();
  // The button is still drawn, but disabled, and no currency sign appears anywhere on the screen.
  expect((await screen.findByRole('button', { name: 'Подключить' })).ariaDisabled).toBe('true');
  expect(screen.queryByText(/₽|руб/)).toBeNull();
});

it.each([
  ['the black list', () => renderScreen(ExtensionSubscribe, { store: app.store, params: blackList })],
  ['the analytics', () => renderScreen(BusinessAnalyticsUpSale, { store: app.store })],
  ['transcripts', () => renderScreen(CallTranscriptionUpSale, { store: app.store })],
  ['the speech analytics', () => renderScreen(SpeechAnalyticsUpSale, { store: app.store })],
])('sells %s only once', async (_name, open) => {
  // The store from beforeEach has already opened the product with services switched off, so a new
  // one is started and its data changed before opening.
  app = await startTestStore();
  const { speech, services } = demo();
  Object.assign(speech, { SPEECH_ANLT_PAY2: true, SPEECH_ANLT_TEXTS: true, limit_minutes: 1000 });
  // Fills in a status only where there is none, so services that were already connected keep
  // theirs.
  for (const service of services) service.status ??= 900;
  await openProduct(app);
  open();
  await screen.findByText('Услуга подключена');
  expect(screen.queryByRole('button', { name: /^Подключить/ })).toBeNull();
});

it('leaves the limit of minutes alone where a colleague has connected the speech analytics meanwhile', async () => {
  const { speech } = demo();
  renderScreen(SpeechAnalyticsUpSale, { store: app.store });
  await screen.findByRole('button', { name: /^Подключить/ });
  // Changed only after the screen has been drawn, so the screen still offers what the operator
  // already counts as connected.
  Object.assign(speech, { SPEECH_ANLT_PAY2: true, limit_minutes: 1000 });
  await connect(/^Подключить/);
  await screen.findByText('Данные изменились, проверьте их');
  await screen.findByText('Услуга подключена');
  // The screen would have ordered its own starting limit of 10; the colleague's 1000 has to
  // survive the press.
  expect(speech.limit_minutes).toBe(1000);
});

it('keeps the offer of a call back open when the server refuses it', async () => {
  // The answer arrives normally but carries a refusing status, unlike the fault with answer 500
  // used for the prices.
  app.operator.faults.set({ on: 'groupUpdate', result: { status: 5000 } });
  const { navigated } = renderScreen(ExtensionSubscribe, {
    store: app.store,
    params: { requestType: EServiceBanner.autocallback },
  });
  await connect();
  await screen.findByText('Произошла ошибка');
  // Looks at steps back alone, since closing the offer is what a refusal must not do.
  expect(navigated.filter(({ type }) => type === 'back')).toEqual([]);
});

it('connects transcripts without switching off the recognition that is on, and tells a refusal', async () => {
  const sent = watchRequests(app);
  // Limited to one time, so the first order is refused and the next press on the same screen
  // succeeds.
  app.operator.faults.set({ on: 'switchSpeechToText', result: { status: 5000 }, times: 1 });
  const { navigated } = renderScreen(CallTranscriptionUpSale, { store: app.store });
  await connect();
  await screen.findByText('Что-то пошло не так. Попробуйте позднее');
  expect(navigated).toEqual([]);

  await connect();
  await waitFor(() => expect(navigated).toContainEqual(expect.objectContaining({ name: 'RequestSuccess' })));
  const orders = sent('switchSpeechToText');
  // Two double presses make four clicks but only two orders: the refused one and the accepted one.
  expect(orders).toHaveLength(2);
  // The s flag lets the dot cross line breaks. The order has to repeat SPEECH_ANLT_PAY1 as true,
  // or connecting transcripts would switch the recognition off.
  expect(orders[1]).toMatch(/SPEECH_ANLT_PAY1: true.*SPEECH_ANLT_TEXTS: true/s);
  // Transcripts have no limit of their own to choose, so the order must not touch the one already
  // set.
  expect(orders[1]).not.toContain('limit_minutes');
});

it('opens the analytics only once they are connected', async () => {
  // Refuses the first order only; the second press then shows that the same screen can still
  // connect.
  app.operator.faults.set({ on: 'switchBALite', result: { status: 5000 }, times: 1 });
  const { navigated } = renderScreen(BusinessAnalyticsUpSale, { store: app.store });
  await connect(/Подключить за/);
  await screen.findByText('Произошла ошибка');
  // Checked between the two presses, as a list read only at the end couldn't tell which press had
  // navigated.
  expect(navigated).toEqual([]);
  await connect(/Подключить за/);
  await waitFor(() =>
    expect(navigated).toContainEqual(expect.objectContaining({ name: 'BusinessAnalytics' })),
  );
});

it('lets the daily limit stop at single minutes, tens, hundreds and all', () => {
  // Positions 0 to 99 hold 1 to 100 in single minutes, 100 to 189 hold 110 to 1000 in tens, and
  // the last 90 go on in hundreds up to 9999: 100 + 90 + 90 = 280.
  expect(speechLimits).toHaveLength(280);
  expect([99, 100, 189, 279].map((at) => speechLimits[at])).toEqual([100, 110, 1000, 9999]);
});
