import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { TAppState } from '@/platform/device/appState';
import { showAlert } from '@/platform/dialogs/dialogs';
import { openProduct, watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { appAC, employeesAC, melodiesAC } from '../actionCreatorIndex';
import { setSearchPhrase } from '../feature/employeesSlice';
import { getAccount, getEmployees, getEmployeesList, getProductId } from '../selectorIndex';

vi.mock('@/platform/dialogs/dialogs', () => ({ showAlert: vi.fn() }));

const MINUTE = 60_000;

let app: Awaited<ReturnType<typeof startTestStore>>;
let company: ReturnType<typeof app.operator.account>;
beforeEach(async () => {
  app = await startTestStore();
  await openProduct(app, 'small');
  company = app.operator.account(String(app.getState().auth.data.account_id));
  vi.useFakeTimers({ toFake: ['Date'] });
});
afterEach(() => {
  vi.useRealTimers();
});

const rest = (ms = 150) => new Promise((resolve) => setTimeout(resolve, ms));

it('reads in one request what the page in front shows and is old, and no more', async () => {
  const sent = watchRequests(app);
  const open = async (...names: Parameters<typeof appAC.pageInFront>[0]) => {
    const before = sent('').length;
    app.dispatch(appAC.pageInFront(names));
    await rest();
    return sent('').slice(before);
  };

  expect(await open('account', 'members')).toEqual([]);
  vi.setSystemTime(Date.now() + 2 * MINUTE);
  expect(await open('account', 'members')).toEqual([expect.not.stringMatching('members')]);
  expect(await open('account', 'members')).toEqual([]);

  vi.setSystemTime(Date.now() + 4 * MINUTE);
  app.dispatch(appAC.setAppState({ appState: TAppState.Active, prevAppState: TAppState.Background }));
  await rest();
  expect(sent('').slice(-2)).toContainEqual(expect.stringMatching(/account.*members/s));
});

it('leaves to a page that opens what that reads by itself', async () => {
  const sent = watchRequests(app);
  vi.setSystemTime(Date.now() + 6 * MINUTE);
  app.dispatch(appAC.pageInFront(['groups', 'melodies']));
  await rest();
  app.dispatch(melodiesAC.receiveMelodiesStart(getProductId(app.getState()) ?? ''));
  await vi.waitFor(() => expect(sent('groups')).toHaveLength(1), { timeout: 3000 });
  expect(sent('melodies')).toHaveLength(1);
});

it('brings what a colleague has changed, and draws nothing anew that is the same', async () => {
  const productId = getProductId(app.getState()) ?? '';
  const before = { account: getAccount(app.getState()), members: getEmployees(app.getState()) };
  const [member] = company.product(productId).members;
  if (!member) throw new Error('The sample has no employees');
  member.name = 'Новое Имя';
  const told: string[] = [];
  const stop = app.store.subscribe(() => told.push('change'));

  app.dispatch(appAC.readShown(['account', 'members']));
  await app.until((state) => getEmployees(state).some(({ name }) => name === 'Новое Имя'));
  stop();
  expect(getAccount(app.getState())).toBe(before.account);
});

it('reads the employees’ tab again as it is searched, and drops the answer once it is searched otherwise', async () => {
  const productId = getProductId(app.getState()) ?? '';
  const { members } = company.product(productId);
  const getNames = () => getEmployeesList(app.getState()).map(({ name }) => name);
  const comeBack = () => {
    vi.setSystemTime(Date.now() + 6 * MINUTE);
    app.dispatch(appAC.setAppState({ appState: TAppState.Active, prevAppState: TAppState.Background }));
  };
  app.dispatch(appAC.pageInFront(['membersList']));
  app.dispatch(setSearchPhrase('Анна'));
  app.dispatch(employeesAC.getEmployees({ productId, isList: true }));
  await app.until(() => getNames().length > 0);
  expect(getNames()).toEqual(['Анна Соколова']);

  Object.assign(members[0], { name: 'Анна Новая' });
  comeBack();
  await app.until(() => getNames().includes('Анна Новая'));
  expect(getNames()).toHaveLength(1);

  Object.assign(members[0], { name: 'Анна Третья' });
  comeBack();
  app.dispatch(setSearchPhrase('Петр'));
  await rest();
  expect(getNames()).toEqual(['Анна Новая']);
});

it.each([
  ['a broken server', { answer: 500 }],
  ['a lost connection', { answer: 'dropped' }],
] as const)('keeps what is there and tells nothing after %s', async (_, fault) => {
  const { data, loaders } = app.getState().graphAPI;
  const { internet } = app.getState().app;
  app.operator.faults.set({ on: '*', ...fault });
  app.dispatch(appAC.readShown(['account', 'groups', 'melodies']));
  await rest(300);
  expect(app.getState().graphAPI).toMatchObject({ data, loaders });
  expect(app.getState().app.internet).toBe(internet);
  expect(showAlert).not.toHaveBeenCalled();
});

it('renews a sign-in that ran out while the page was away', async () => {
  company.topUp(777);
  const { balance = 0 } = getAccount(app.getState()) ?? {};
  app.operator.faults.set({ on: 'account', answer: 401, times: 1 });
  app.dispatch(appAC.readShown(['account']));
  await app.until((state) => getAccount(state)?.balance !== balance);
});
