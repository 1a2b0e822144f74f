/*
 * Runs the sign-in, token, log-off and password recovery flows through a whole test store and
 * checks what is left in the state, in the device's storage and on the simulated server. A test
 * sets faults on `app.operator` to refuse or delay a request, dispatches actions, and waits with
 * `app.until` for the state it needs. Many tests let two flows overlap: one answer is delayed, the
 * user moves on, and a pause longer than the delay makes sure that the late answer has come before
 * anything is expected. `app` is shared by the helpers and replaced before each test.
 */
import { firstValueFrom } from 'rxjs';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { NavigationOperation } from '@/navigation/nextState';
import { PushNotificationService } from '@/navigation/PushNotificationService';
import { showAlert } from '@/platform/dialogs/dialogs';
import { filePickers } from '@/platform/files/filePickers';
import { api } from '@/server/auth/api';
import { FileService } from '@/server/files';
import { ILoaderName, Loader, optimisticLoader } from '@/server/loaders';
import { newPassword } from '@/server/operations/queryBuilderIndex';
import { LocalStore } from '@/services/LocalStore';
import { TrackPlayer } from '@/services/player/TrackPlayer';
import { startTestStore } from '@/testing/startTestStore';
import {
  abonentAC,
  accountAC,
  authAC,
  historyAC,
  IVRAC,
  passwordRecoveryAC,
  selfPurchaseAC,
} from '../actionCreatorIndex';
import { getProductId } from '../selectorIndex';
import { readRole } from './role';

// Vitest lifts this above the imports, so the epics get the mock too. It lives as long as the
// file, and its calls add up over the tests unless they are cleared.
vi.mock('@/platform/dialogs/dialogs', () => ({ showAlert: vi.fn() }));

let app: Awaited<ReturnType<typeof startTestStore>>;
beforeEach(async () => {
  app = await startTestStore();
});

const { names } = LocalStore;
/**
 * Presses "skip" on the PIN code offer by calling the callback in the params of its first route.
 * An operation other than a reset has no such params here, so the call throws and the test fails.
 */
const skip = (offer: NavigationOperation) => {
  const params = offer.type === 'reset' ? offer.routes[0].params : undefined;
  (params as { onSkip: () => void }).onSkip();
};
/**
 * Read anew at each call. A result that is kept in a constant serves as a snapshot to compare
 * later states with.
 */
const auth = () => app.getState().auth;
/**
 * With nothing stored, the text 'null' is parsed and gives null, so a missing token can be
 * compared like a kept one.
 */
const token = async () => JSON.parse((await LocalStore.retrieveData('TOKEN')) ?? 'null');

describe('a sign-in', () => {
  // The title uses the first two columns; the third is the role that must be in storage
  // afterwards. In these rows the role ruk_GR goes with the tabs without finance, and admin with
  // the full ones.
  it.each([
    ['demo', 'innerStack', 'admin'],
    ['leader', 'innerStackWithoutFinance', 'ruk_GR'],
    ['owner', 'innerStack', 'admin'],
    ['guest', 'innerStackWithoutFinance', 'ruk_GR'],
  ])('of %s offers a PIN code and leads to %s', async (login, tabs, role) => {
    await app.signIn(login);

    // The offer has to come first: the tabs are reached only through its skip callback, so their
    // navigation is looked for at the end of the list.
    const [offer] = app.visited;
    expect(offer).toMatchObject({ type: 'reset', routes: [{ name: 'CreateShortCodeLogin' }] });
    skip(offer);
    expect(app.visited.at(-1)).toMatchObject({ type: 'navigate', name: tabs });
    expect(await LocalStore.retrieveData('ROLE')).toBe(role);
    expect(await token()).toEqual(auth().data);
    // The product's details must load as well, which the navigation alone wouldn't show.
    await app.until(({ graphAPI }) => graphAPI.loaders?.ProductInfo?.state === 'success');
  });

  it('into an empty exchange starts its set-up on this device once', async () => {
    await app.signIn('new');
    const { product } = app.getState().product;
    expect(product).toMatchObject({ count_members: 0 });
    expect(await LocalStore.retrieveData('SELECTED_PRODUCT_ID')).toBe(product?.id);
    // The next start goes on with it, also one before the PIN code was made or skipped.
    expect(await LocalStore.retrieveData('INITIAL_CONFIGURATION_STEP')).toBe('step1');

    // Signs off and in again with the same account. This time no product may be chosen, which
    // shows that the set-up doesn't begin a second time.
    app.dispatch(authAC.logoffStart());
    await app.until(({ auth }) => auth.currentState === 'logoffSuccess');
    app.visited.length = 0;
    await app.signIn('new');
    expect(app.getState().product.product).toBeNull();
  });

  // The refusals differ in where their words go: under the form, into a window or into an alert.
  // Result 1120 asks for a second factor; it also ends in the state 'error', but withWords lets it
  // pass without words, so its row names none.
  it.each([
    ['r1102d30', { result: 1102, delay: 30 }, { inBody: 'Неверный лицевой счет или пароль' }],
    [
      'r1121',
      { result: 1121 },
      { inModal: { icon: 'Lock', title: 'Учетная запись заблокирована', isLink: false } },
    ],
    ['2fa', { result: 1120, token: expect.any(String) }, {}],
    ['foreign', { result: 'noActiveProducts' }, { inAlert: expect.stringContaining('ZEDI') }],
  ])('of %s is refused and leaves nothing on the device', async (username, data, error) => {
    app.dispatch(authAC.login({ username, password: 'demo' }));
    await app.until(({ auth }) => auth.currentState === 'error');

    expect(auth()).toMatchObject({ data, error });
    expect(await LocalStore.retrieveData('TOKEN')).toBeNull();
    expect(app.visited).toEqual([]);
  });

  it('that fails behind the accepted password says so', async () => {
    // The fault hits a request that follows the password check. The token has been granted by
    // then, and still none may stay in storage.
    app.operator.faults.set({ on: 'abonent', answer: 502 });
    app.dispatch(authAC.login({ username: 'demo', password: 'demo' }));
    await app.until(({ auth }) => auth.currentState === 'error');

    expect(auth().error.inAlert).toBe('Произошла ошибка при получении данных сервера.');
    expect(await LocalStore.retrieveData('TOKEN')).toBeNull();
  });

  it('that fails leaves nothing of a sign-up under way that waited for its token', async () => {
    // The times make the overlap: the plans are refused with 401 at once and wait for a renewal
    // that takes 1000 ms, while the sign-in breaks off after about 100 ms. The waiting request
    // therefore outlives the sign-in it belongs to, unless it is dropped.
    app.operator.faults.set({ on: 'abonent', answer: 502, delay: 100 });
    app.operator.faults.set({ on: 'getListAvailablePlans', answer: 401 });
    app.operator.faults.set({ on: '/refresh', delay: 1000 });
    app.dispatch(authAC.login({ username: 'demo', password: 'demo' }));
    // The plans must be asked for after the token has arrived but before the sign-in fails;
    // without this wait the request would go out without a sign-in.
    await app.until(({ auth }) => Boolean(auth.data.auth_token));
    app.dispatch(selfPurchaseAC.getListAvailablePlansStart());
    await app.until(({ auth }) => auth.currentState === 'error');

    // No plans ever came, as their request is always answered with 401. Here 'success' only says
    // that the loader has ended and no longer keeps a screen waiting.
    expect(app.getState().graphAPI.loaders?.listAvailablePlans?.state).toBe('success');
  });

  it('to a broken server says so too', async () => {
    // This time the password check itself breaks. The server gives no reason, and the words appear
    // in the form's body, where withWords puts its general ones.
    app.operator.faults.set({ on: '/auth/vpbx', answer: 500 });
    app.dispatch(authAC.login({ username: 'demo', password: 'demo' }));
    await app.until(({ auth }) => auth.currentState === 'error');

    expect(auth().error.inBody).toBe('Не удалось выполнить действие, попробуйте позже.');
  });

  // The same results as in the table above, now inside an answer with status 400. The words must
  // not depend on the status, which is what toAnswer is for.
  it.each([
    [1102, { inBody: 'Неверный лицевой счет или пароль' }],
    [1121, { inModal: { title: 'Учетная запись заблокирована' } }],
  ])('that is refused with %s and an error status is told why', async (result, error) => {
    app.operator.faults.set({ on: '/auth/vpbx', answer: 400, result: { result } });
    app.dispatch(authAC.login({ username: 'demo', password: 'demo' }));
    await app.until(({ auth }) => auth.currentState === 'error');

    expect(auth()).toMatchObject({ data: { result }, error });
  });

  it.each([
    [
      '/auth/code/account/step2',
      passwordRecoveryAC.PasswordRecoveryStep2Start({
        account: 'other',
        email: 'other@example.ru',
        code: '1234',
      }),
    ],
    ['/auth/code/mobile/step2', authAC.mobileAuthStep2Start({ mobile: '+7 900 000-00-05', code: '1234' })],
  ])('keeps its account when a code given up before is accepted late: %s', async (on, checkCode) => {
    // The code is accepted after 300 ms, when 'small' is already signed in. The pause of 400 ms
    // below lets that answer arrive before the account is compared.
    app.operator.faults.set({ on, delay: 300 });
    app.dispatch(checkCode);
    await app.signIn('small');
    const { account_id } = auth().data;
    await new Promise((done) => setTimeout(done, 400));

    // Without this line the next one would also hold if both ids were missing.
    expect(account_id).toBeTruthy();
    expect(auth().data.account_id).toBe(account_id);
    expect(await token()).toMatchObject({ account_id });
    expect(app.getState().passwordRecovery.step2.currentState).toBe('initial');
  });

  it.each([
    ['another number', authAC.mobileAuthStep1Start({ mobile: '+7 900 000-00-04' })],
    [
      'a forgotten password',
      passwordRecoveryAC.PasswordRecoveryStep1Start({ account: 'small', email: 'small@example.ru' }),
    ],
  ])('is not finished by a late answer once the user goes on with %s', async (_, goOn) => {
    // The answer to the code takes 300 ms, and the user turns to something else right after
    // sending it. When it comes it must neither store a token nor fill the slice; `step2` here is
    // the mobile one of the auth slice, not that of the password recovery.
    app.operator.faults.set({ on: '/auth/code/mobile/step2', delay: 300 });
    app.dispatch(authAC.mobileAuthStep2Start({ mobile: '+7 900 000-00-05', code: '1234' }));
    app.dispatch(goOn);
    await new Promise((done) => setTimeout(done, 400));

    expect(auth()).toMatchObject({ currentState: 'initial', data: {}, step2: { currentState: 'initial' } });
    expect(await token()).toBeNull();
  });

  describe('begun while another account still opens, whose token the server has to renew,', () => {
    // Brings the first account to a chosen point of its opening. The single 401 on '/check' forces
    // a renewal, and `slow` names the request that then hangs for 300 ms. Both faults work once,
    // so the second sign-in meets neither. Waiting for `state` makes sure that the first account
    // really is at that point.
    const openAnother = async (slow: string, state: string) => {
      app.operator.faults.set({ on: '/check', answer: 401, times: 1 });
      app.operator.faults.set({ on: slow, delay: 300, times: 1 });
      app.dispatch(authAC.mobileAuthStep2Start({ mobile: '+7 900 000-00-05', code: '1234' }));
      await app.until(({ auth }) => auth.currentState === state);
    };

    it('keeps its own token', async () => {
      // Here the renewal itself is under way. Its token arrives after the second sign-in has
      // finished and must not replace the newer one, in the slice or in storage.
      await openAnother('/refresh', 'updatingToken');
      app.dispatch(authAC.login({ username: 'small', password: 'demo' }));
      await app.until(({ auth }) => auth.currentState === 'authorised');
      const { data } = auth();
      await new Promise((done) => setTimeout(done, 400));

      expect(auth().data).toEqual(data);
      expect(await token()).toEqual(data);
    });

    it('opens nothing when it is refused', async () => {
      // Here the renewal is done and the first account waits for its data. Although the second
      // sign-in is refused, the delayed data may not open the first account: the user had given it
      // up by trying another.
      await openAnother('abonent', 'updateTokenSuccess');
      app.dispatch(authAC.login({ username: 'r1102', password: 'demo' }));
      await new Promise((done) => setTimeout(done, 400));

      expect(auth().currentState).toBe('error');
      expect(app.visited).toEqual([]);
    });
  });

  it('goes on with the second factor', async () => {
    app.dispatch(authAC.login({ username: '2fa', password: 'demo' }));
    await app.until(({ auth }) => auth.data.token);
    // The refusal works once, so the first code is wrong and the next one is judged by the
    // simulated server itself.
    const wrongCode = { answer: 400, result: { result: 1102 } };
    app.operator.faults.set({ on: '/auth/vpbx-two-factor-code', ...wrongCode, times: 1 });
    app.dispatch(authAC.authTwoFaStart({ code: '99999', token: auth().data.token ?? '' }));
    await app.until(({ auth }) => auth.twoFA?.currentState === 'error');
    const right = authAC.authTwoFaStart({ code: '12345', token: auth().data.token ?? '' });
    // Sent twice, as by a double press: the second check must not spoil the success of the first.
    app.dispatch(right);
    app.dispatch(right);
    await app.until(() => app.visited.length > 0);

    expect(auth()).toMatchObject({
      data: { account_id: expect.anything() },
      twoFA: { currentState: 'success' },
    });
  });

  it("isn't told that its second factor is wrong when that was corrected before the answer came", async () => {
    app.dispatch(authAC.login({ username: '2fa', password: 'demo' }));
    await app.until(({ auth }) => auth.data.token);
    const check = (code: string) =>
      app.dispatch(authAC.authTwoFaStart({ code, token: auth().data.token ?? '' }));
    // The delay is used up by the first check, so the order of the next two lines matters. The
    // right code is answered first, and the refusal of the wrong one comes about 200 ms later,
    // when the user is already in.
    app.operator.faults.set({ on: '/auth/vpbx-two-factor-code', delay: 200, times: 1 });
    check('54321');
    check('12345');
    await app.until(() => app.visited.length > 0);
    await new Promise((done) => setTimeout(done, 300));

    expect(auth().twoFA?.currentState).toBe('success');
  });

  // The limit can be told by status 429 alone or by result 1105 under another status. Both must
  // give the same alert and leave the second factor's state free of an error, since the code
  // itself may be right.
  it.each([
    ['by its status', { answer: 429 }],
    ['by its result', { answer: 403, result: { result: 1105 } }],
  ])('with too many second factors is told to wait, not that the code is wrong: %s', async (_, refusal) => {
    // Calls from earlier tests would otherwise satisfy the expectation below.
    vi.mocked(showAlert).mockClear();
    app.operator.faults.set({ on: '/auth/vpbx-two-factor-code', ...refusal });
    app.dispatch(authAC.authTwoFaStart({ code: '12345', token: 'token' }));

    // The alert isn't part of the store's state, so the mock is polled instead of waiting with
    // `app.until`.
    await vi.waitFor(() =>
      expect(showAlert).toHaveBeenCalledWith(expect.objectContaining({ title: 'Превышен лимит попыток' })),
    );
    expect(auth().twoFA?.currentState).not.toBe('error');
  });
});

describe('a kept sign-in', () => {
  beforeEach(() => app.signIn());
  // Hands over the present sign-in the way a start of the application does with a kept one.
  const check = () => app.dispatch(authAC.initToken({ data: auth().data, error: {} }));

  it('is refreshed when its token has expired', async () => {
    const former = auth().data.auth_token;
    // One 401 is enough to start the renewal. The new token has to reach both the slice and the
    // storage, or the next start would go on with the expired one.
    app.operator.faults.set({ on: '/check', answer: 401, times: 1 });
    check();
    await app.until(({ auth }) => auth.currentState === 'updateTokenSuccess');

    expect(auth().data.auth_token).not.toBe(former);
    expect(await token()).toEqual(auth().data);
  });

  // Each row is a final refusal, told by the status, by the result or by both. All of them must
  // end the sign-in, in contrast to result 1107 further down, after which it stays.
  it.each([
    ['with HTTP 401', { answer: 401 }],
    ['with an invalid token', { result: { result: 1103 } }],
    ['with an invalid token and an error status', { answer: 400, result: { result: 1103 } }],
    ['with a token that is too old', { result: { result: 1114 } }],
    ['with a blocked account and an error status', { answer: 403, result: { result: 1121 } }],
  ])('ends when the refresh is refused %s', async (_, refusal) => {
    app.operator.faults.set({ on: '/check', answer: 401 });
    app.operator.faults.set({ on: '/refresh', ...refusal });
    check();
    await app.until(({ auth }) => auth.currentState === 'logoffSuccess');

    expect(await LocalStore.retrieveData('TOKEN')).toBeNull();
  });

  it('has the tabs that its rights allow at the next start, whatever they were at the sign-in', async () => {
    expect(await readRole()).toBe('admin');
    // Answers as if all rights had been taken away since the sign-in. The role is written to
    // storage some time after the answer, hence the polling.
    app.operator.faults.set({ on: 'abonent', result: { id: '1', permissions: [] } });
    app.dispatch(abonentAC.getAbonent());
    await vi.waitFor(async () => expect(await readRole()).toBe('ruk_GR'));
  });

  it('goes on as another tab of the browser has renewed it, though its own refresh is refused', async () => {
    // The storage now holds a newer token than the slice. The refusal of '/refresh' would end the
    // sign-in, as in the table above, if the stored token weren't taken over instead.
    const renewed = { ...auth().data, auth_token: 'renewed' };
    await LocalStore.storeData('TOKEN', JSON.stringify(renewed));
    app.operator.faults.set({ on: '/refresh', answer: 401 });
    app.dispatch(authAC.updateToken(auth()));
    await app.until(({ auth }) => auth.currentState === 'updateTokenSuccess');

    expect(auth().data).toEqual(renewed);
  });

  it("isn't put back by a late answer once it was renewed", async () => {
    const { data } = auth();
    // The check was sent with the former token and is answered 200 ms later, after the renewal.
    // Taking over its answer would bring the former token back.
    app.operator.faults.set({ on: '/check', delay: 200 });
    app.dispatch(authAC.checkToken({ data }));
    app.dispatch(authAC.updateToken({ data }));
    await app.until(({ auth }) => auth.currentState === 'updateTokenSuccess');
    const renewed = auth().data.auth_token;
    await new Promise((done) => setTimeout(done, 300));

    expect(auth().data.auth_token).toBe(renewed);
  });

  it('stays when the server only has a bad day', async () => {
    app.operator.faults.set({ on: '/check', answer: 401 });
    app.operator.faults.set({ on: '/refresh', result: { result: 1107 } });
    check();
    // getIsCutOff reads this flag too, so the user sees the panel for servers that can't be
    // reached. The token stays in storage and the sign-in isn't lost.
    await app.until(({ auth }) => auth.updateTokenError);

    expect(await token()).toMatchObject({ auth_token: auth().data.auth_token });
  });
});

describe('a log-off', () => {
  beforeEach(() => app.signIn());
  // Lists the names under which something is still stored. The values are read together and
  // matched to their names by index, which works because both lists come from the same object in
  // the same order.
  const getKeptKeys = async () => {
    const kept = await Promise.all(Object.values(names).map((name) => LocalStore.retrieveData(name)));
    return Object.values(names).filter((_name, index) => kept[index] !== null);
  };

  // The last column is the state in which the log-off ends. An error status on the removal of the
  // push token gives 'logoffError', an error inside a normal answer doesn't, and the user is out
  // either way.
  it.each([
    ['is agreed with the servers', {}, 'logoffSuccess'],
    ['meets a server that is down', { answer: 500 }, 'logoffError'],
    ['comes with an expired token', { answer: 401 }, 'logoffError'],
    ['only fails to stop the pushes', { result: new Error('No such device') }, 'logoffSuccess'],
  ])('that %s leaves the user out, also on the server', async (_, fault, state) => {
    // Taken beforehand, because the log-off empties the slice. At the end it is offered to the
    // server, whose 401 proves that the sign-in has ended there too.
    const { refresh_token } = auth().data;
    // Both are reset by clearData. The look at the stored keys below can't show whether that
    // happened.
    const ends = [vi.spyOn(filePickers, 'forgetAll'), vi.spyOn(TrackPlayer, 'reset')];
    app.operator.faults.set({ on: 'pushNotificationTokenDelete', ...fault });
    // Puts something of the user into another slice, to see that the log-off empties more than the
    // auth state.
    app.dispatch(
      historyAC.saveFormPlaceCallbackRequest({ phoneCallbackTo: '1', checkedSaveCallbackTo: true }),
    );
    app.dispatch(authAC.logoffStart());
    await app.until(({ auth }) => auth.currentState === state);

    expect(app.visited.at(-1)).toMatchObject({ name: 'Welcome' });
    expect(app.getState().history.phoneCallbackTo).toBe('');
    expect(await getKeptKeys()).toEqual(['LOGGED_IN_EARLIER']);
    for (const end of ends) expect(end).toHaveBeenCalled();
    await expect(firstValueFrom(api.users.refreshToken({ refresh_token }))).rejects.toMatchObject({
      response: { status: 401 },
    });
  });

  it("isn't undone by a restart before the servers have answered", async () => {
    const pushes = vi.spyOn(PushNotificationService.getInstance(), 'destroy');
    const recordings = vi.spyOn(FileService.getInstance(), 'clear');
    // The server answers after 200 ms and the test looks after 50 ms. The device must be cleared
    // already while the state is still 'logoffing', so that closing the application in between
    // leaves no sign-in to go on with.
    app.operator.faults.set({ on: 'pushNotificationTokenDelete', delay: 200 });
    app.dispatch(authAC.logoffStart());
    await new Promise((done) => setTimeout(done, 50));

    expect(auth().currentState).toBe('logoffing');
    for (const end of [pushes, recordings]) expect(end).toHaveBeenCalledOnce();
    expect(await getKeptKeys()).toEqual(['LOGGED_IN_EARLIER']);
    // Its end would reach the next test.
    await app.until(({ auth }) => auth.currentState === 'logoffSuccess');
  });

  it('waits for what was changed just before, in its order, as long as the sign-in is good for it', async () => {
    await app.chooseProduct();
    const productId = getProductId(app.getState()) ?? '';
    const { black } = app.operator.account('demo').product(productId);
    const handle = vi.spyOn(app.operator, 'handle');
    const allow = (allowUnknownNumber: boolean) =>
      app.dispatch(
        IVRAC.setAllowUnknownNumberStart({ productId, loader: optimisticLoader, allowUnknownNumber }),
      );
    // Starts at true and is set to false, then to true. In the wrong order it would end as false.
    // Since a log-off that dropped both changes would leave true as well, the requests are counted
    // too.
    black.allow_unknown_number = true;
    // Keeps the changes under way when the log-off is dispatched, so it really has something to
    // wait for.
    app.operator.faults.set({ on: 'changeBlackWhiteListMode', delay: 100 });
    allow(false);
    allow(true);
    app.dispatch(authAC.logoffStart());
    await app.until(({ auth }) => auth.currentState === 'logoffSuccess');

    expect(handle.mock.lastCall?.[0].path).toBe('/logoff');
    expect(handle.mock.calls.filter(([{ body }]) => String(body).includes('changeBlack'))).toHaveLength(2);
    expect(black.allow_unknown_number).toBe(true);
  });

  it('lets the next user in while a slow server still ends the former sign-in', async () => {
    // Lets the delay of 30 seconds pass without really waiting for it.
    vi.useFakeTimers();
    const former = auth().data.auth_token;
    const handle = vi.spyOn(app.operator, 'handle');
    // Collects the tokens that '/logoff' was called with; other requests add an empty list and so
    // disappear.
    const getEnded = () =>
      handle.mock.calls.flatMap(([{ path, body }]) =>
        path === '/logoff' ? [JSON.parse(String(body)).auth_token] : [],
      );
    app.operator.faults.set({ on: 'pushNotificationTokenDelete', delay: 30_000 });
    app.dispatch(authAC.logoffStart());
    // After five seconds the user is let go although the server is still silent. The former
    // sign-in hasn't been ended there yet: '/logoff' follows the removal of the push token.
    await vi.advanceTimersByTimeAsync(5000);
    expect(auth().currentState).toBe('logoffError');
    expect(app.visited.at(-1)).toMatchObject({ name: 'Welcome' });

    app.visited.length = 0;
    await app.signIn('small');
    const state = auth();
    expect(getEnded()).toEqual([]);
    // Now the slow answer arrives and '/logoff' goes out. It must carry the former token, not that
    // of 'small', and leave the new sign-in untouched in the slice and in storage.
    await vi.advanceTimersByTimeAsync(30_000);
    expect(getEnded()).toEqual([former]);
    expect(auth()).toEqual(state);
    expect(await token()).toEqual(state.data);
    // Later tests pause with setTimeout and would never go on with fake timers.
    vi.useRealTimers();
  });

  it('of somebody who lost his rights tells why', async () => {
    app.visited.length = 0;
    await app.signIn('expelled');
    // The request during which the server tells that this account has lost its rights. The alert
    // must outlive the log-off that follows, and there must be exactly one.
    app.dispatch(accountAC.getBannerStart(new Loader(ILoaderName.getBanner)));
    await app.until(({ alert }) => alert.alerts.length > 0);

    expect(auth()).toMatchObject({ currentState: 'logoffSuccess', data: {} });
    expect(app.getState().alert.alerts).toEqual([
      expect.objectContaining({ title: expect.stringContaining('Вход возможен только для владельца') }),
    ]);
  });

  it("isn't undone by a token that arrives late", async () => {
    // The renewal is under way when the log-off starts. Its token comes after 100 ms and must not
    // be stored, or the next start would find a sign-in again.
    app.operator.faults.set({ on: '/refresh', delay: 100 });
    app.dispatch(authAC.updateToken(auth()));
    app.dispatch(authAC.logoffStart());
    await app.until(({ auth }) => auth.currentState === 'logoffSuccess');
    await new Promise((done) => setTimeout(done, 150));

    expect(auth()).toMatchObject({ currentState: 'logoffSuccess', data: {} });
    expect(await LocalStore.retrieveData('TOKEN')).toBeNull();
  });
});

describe('a new password', () => {
  // Has the code accepted first and then sends the new password, without waiting for it to be
  // saved. Tests that let something else happen in between use this instead of `recover`.
  const send = async (password: string) => {
    app.dispatch(
      passwordRecoveryAC.PasswordRecoveryStep2Start({
        account: 'demo',
        email: 'demo@example.ru',
        code: '1234',
      }),
    );
    await app.until(({ passwordRecovery }) => passwordRecovery.step2.currentState === 'success');
    app.dispatch(passwordRecoveryAC.SetPasswordStart(newPassword(password), { username: 'demo', password }));
  };
  // Waits for the end of the saving and returns how it went, success or error. It relies on
  // SetPasswordStart setting 'in_progress' at once: the initial state would end the wait too
  // early.
  const recover = async (password: string) => {
    await send(password);
    await app.until(({ passwordRecovery }) => passwordRecovery.setPassword.currentState !== 'in_progress');
    return app.getState().passwordRecovery.setPassword;
  };

  it('signs the user in', async () => {
    expect(await recover('novyj-parol-1')).toMatchObject({ currentState: 'success', data: { result: 1000 } });
    await app.until(() => app.visited.length > 0);
  });

  it("isn't let through for one account by the code of another", async () => {
    // The code for 'demo' is accepted only after the recovery for 'small' has begun. If that
    // counted, the second step would stand open for 'small' without a code of its own.
    app.operator.faults.set({ on: '/auth/code/account/step2', delay: 300 });
    const demo = { account: 'demo', email: 'demo@example.ru' };
    app.dispatch(passwordRecoveryAC.PasswordRecoveryStep2Start({ ...demo, code: '1234' }));
    app.dispatch(
      passwordRecoveryAC.PasswordRecoveryStep1Start({ account: 'small', email: 'small@example.ru' }),
    );
    await new Promise((done) => setTimeout(done, 400));

    expect(app.getState().passwordRecovery).toMatchObject({
      step1: { currentState: 'success' },
      step2: { currentState: 'initial' },
    });
  });

  it('is prepared for the account that was entered last, though the answer for another comes later', async () => {
    // Only the first request is slow, so the answer for 'r1102' comes after that for 'small' and
    // must not replace it.
    app.operator.faults.set({ on: '/auth/code/account/step1', delay: 300, times: 1 });
    for (const account of ['r1102', 'small'])
      app.dispatch(
        passwordRecoveryAC.PasswordRecoveryStep1Start({ account, email: `${account}@example.ru` }),
      );
    await new Promise((done) => setTimeout(done, 400));

    expect(app.getState().passwordRecovery.step1.currentState).toBe('success');
  });

  it('that is saved late leaves the user with the recovery that he has begun since', async () => {
    // The password is saved after 300 ms, when the user has already begun to recover another
    // account. Neither the sign-in that usually follows nor the state of the saving may appear
    // then.
    app.operator.faults.set({ on: 'accountPasswordUpdate', delay: 300 });
    await send('novyj-parol-1');
    app.dispatch(
      passwordRecoveryAC.PasswordRecoveryStep1Start({ account: 'small', email: 'small@example.ru' }),
    );
    await new Promise((done) => setTimeout(done, 400));

    expect(auth().currentState).toBe('initial');
    expect(app.getState().passwordRecovery.setPassword.currentState).toBe('initial');
  });

  it("that is saved late doesn't take the place of the account opened meanwhile", async () => {
    app.operator.faults.set({ on: 'accountPasswordUpdate', delay: 300 });
    await send('novyj-parol-1');
    // Another account is opened while the password is still being saved; the automatic sign-in
    // that would follow must not push it out.
    await app.signIn('small');
    const { account_id } = auth().data;
    await new Promise((done) => setTimeout(done, 400));

    expect(auth().data.account_id).toBe(account_id);
    expect(app.getState().passwordRecovery.setPassword.currentState).toBe('initial');
  });

  // The first answer has no details, so the words come from the application. The second brings its
  // own, and these are shown as they are.
  it.each([
    [{ status: 3130, details: [] }, 'Придумайте другой пароль'],
    [{ status: 9999, details: ['Слишком похож на старый'] }, 'Слишком похож на старый'],
  ])('that the server refuses is told, and nobody signs in with it', async (result, text) => {
    app.operator.faults.set({ on: 'accountPasswordUpdate', result });

    expect(await recover('demo')).toMatchObject({ currentState: 'error', error: { inBody: text } });
    expect(auth().currentState).toBe('initial');
  });
});
