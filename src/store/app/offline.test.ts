import { beforeEach, expect, it, vi } from 'vitest';
import { TAppState } from '@/platform/device/appState';
import { ILoaderName, Loader } from '@/server/loaders';
import { ECallRecordModeType, type GroupSettings, ICallRecTariffMode } from '@/server/operations/models';
import { openProduct, watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { IServices } from '@/texts/enums/services';
import { accountAC, accountCostsAC, appAC, authAC, employeesAC, paymentsAC } from '../actionCreatorIndex';
import type { GroupSaving } from '../employees/actions';
import { getCardInfo, getLoadersRequestError, getLoadersRequestState } from '../selectorIndex';

let app: Awaited<ReturnType<typeof startTestStore>>;
let productId: string;
let sent: (field: string) => string[];

beforeEach(async () => {
  app = await startTestStore();
  productId = await openProduct(app);
  sent = watchRequests(app);
});

/** The mode is also read again after each change. */
const savings = () => sent('callRecMode').filter((document) => document.includes('mutation'));
const breakOff = (on: string) => app.operator.faults.set({ on, answer: 'dropped', times: 1 });
/** The next sign of life that the application asks for stays out, too. */
const lose = (on: string) => {
  breakOff(on);
  breakOff('appVersionCheck');
};
const stateOf = (loader: Loader) => getLoadersRequestState(app.getState(), loader.key);
const isOffline = () => app.until((state) => !state.app.internet);
const retry = async () => {
  app.dispatch(appAC.networkErrorsRetryStart());
  await app.until((state) => state.app.internetRetryState === 'success');
};

const save = (mode: ECallRecordModeType, loader = new Loader(ILoaderName.SetCallRecMode)) => {
  app.dispatch(accountAC.setCallRecModeStart({ productId, loader, mode }));
  return loader;
};

it('one request that breaks off while the server answers others covers nothing', async () => {
  const internet: boolean[] = [];
  app.store.subscribe(() => internet.push(app.getState().app.internet));
  breakOff('callRecMode');
  const change = save(ECallRecordModeType.rule);
  await app.until(() => stateOf(change) === 'success');
  expect(savings()).toHaveLength(2);

  const reading = new Loader(ILoaderName.getBanner);
  breakOff('getBannerInfo');
  app.dispatch(accountAC.getBannerStart(reading));
  await app.until(() => stateOf(reading) === 'error');
  expect(internet).not.toContain(false);
});

it('what was loading when the user turned to another application is asked for again once he is back', async () => {
  const turnTo = (appState: TAppState) => app.dispatch(appAC.setAppState({ appState }));
  const reading = new Loader(ILoaderName.getBanner);
  app.operator.faults.set({ on: 'getBannerInfo', answer: 'dropped', delay: 50, times: 1 });
  app.dispatch(accountAC.getBannerStart(reading));
  turnTo(TAppState.Background);
  await new Promise((resolve) => setTimeout(resolve, 20));
  turnTo(TAppState.Active);
  await app.until(() => stateOf(reading) !== 'in_progress');
  expect(stateOf(reading)).toBe('success');
  expect(sent('getBannerInfo')).toHaveLength(2);
});

it('a change that was lost is sent once more when the server answers again, and only once', async () => {
  lose('callRecMode');
  const loader = save(ECallRecordModeType.rule);
  await isOffline();
  expect(stateOf(loader)).toBe('in_progress');
  await retry();
  await app.until(() => stateOf(loader) === 'success');
  await retry();

  expect(savings()).toHaveLength(2);
  expect(app.getState().app.internet).toBe(true);
});

it('the costs that a payment form suggests are asked for again too', async () => {
  lose('expensesReportRequest');
  app.dispatch(accountCostsAC.receiveWeekAccountCostsStart());
  await isOffline();
  await retry();
  await app.until((state) => state.accountCosts.week.currentState === 'success');
});

it('of two lost changes that share a loader both are saved, in their order, before success is told', async () => {
  lose('callRecMode');
  save(ECallRecordModeType.manual);
  const loader = save(ECallRecordModeType.rule);
  await isOffline();
  breakOff('callRecMode');
  await retry();
  await app.until(() => stateOf(loader) === 'success');

  const modes = savings().map((document) => /manual|rule/.exec(document)?.[0]);
  expect(modes).toEqual(['manual', 'manual', 'manual', 'rule']);
});

it('one refused change among several that share a loader is told', async () => {
  app.operator.faults.set({ on: 'callRecMode', result: { status: 5005 }, times: 1 });
  save(ECallRecordModeType.manual);
  const loader = save(ECallRecordModeType.rule);
  await app.until(() => stateOf(loader) !== 'in_progress');

  expect(getLoadersRequestError(app.getState(), loader.key)).toBe(5005);
  expect(sent('mode: rule')).toHaveLength(1);
});

it('two employees whose moves into a group were lost are both moved once there is a connection', async () => {
  const { groups, members } = app.operator.account('demo').product(productId);
  const group = groups[0];
  const movers = members.filter(({ id }) => !group.members.some((member) => member.id === id)).slice(0, 2);
  lose('memberUpdateGroups');
  for (const { id } of movers)
    app.dispatch(employeesAC.moveMemberToNewGroup({ productId, memberId: id, groupIds: [group.id] }));
  await isOffline();
  await retry();

  const isMoved = ({ id }: { id: string }) => group.members.some((member) => member.id === id);
  await vi.waitFor(() => expect(movers.map(isMoved)).toEqual([true, true]));
});

it('a payment whose answer was lost is told as failed and not sent again', async () => {
  app.dispatch(paymentsAC.loadAutoPaymentCardInfoStart());
  await app.until(getCardInfo);
  app.operator.faults.set({ on: 'autoPaymentFastpay', answer: 'dropped', acts: true, times: 1 });
  app.dispatch(paymentsAC.autoPaymentStart(100));
  await app.until(() => stateOf(new Loader(ILoaderName.AutoPayment)) === 'error');
  await retry();

  expect(sent('autoPaymentFastpay')).toHaveLength(1);
});

it('options that were ordered without a connection are told as failed, while a new name waits', async () => {
  const [group] = app.operator.account('demo').product(productId).groups;
  const opened = { name: group.name, auto_dial: group.auto_dial };
  const edit = (
    name: ILoaderName,
    settings: GroupSettings,
    paidServices: GroupSaving['paidServices'] = [],
  ) => {
    const loader = new Loader(name);
    const change = { settings: { ...opened, ...settings }, paidServices, loader };
    app.dispatch(employeesAC.editGroup({ productId, groupId: group.id, opened, ...change }));
    return loader;
  };
  app.operator.faults.set({ on: '*', answer: 'dropped' });
  const renamed = edit(ILoaderName.CreateGroup, { name: 'Новая' });
  await isOffline();
  const order = edit(ILoaderName.EditGroup, { auto_dial: !group.auto_dial }, [
    { code: IServices.GROUP_AUTO_CALLBACK, isHidden: false },
  ]);
  const tariff = new Loader(ILoaderName.SetCallRecTariff);
  app.dispatch(
    accountAC.setCallRecTariffStart({ productId, loader: tariff, mode: ICallRecTariffMode.standart }),
  );
  await app.until(() => [order, tariff].every((loader) => stateOf(loader) === 'error'));
  app.operator.faults.clear();
  await retry();
  await app.until(() => stateOf(renamed) === 'success');

  expect(sent('GROUP_AUTO_CALLBACK')).toEqual([]);
  expect(app.operator.account('demo').product(productId).recording.tariff).toBe('all');
  expect(group.name).toBe('Новая');
});

it.each([
  { acts: true, end: 'success' },
  { acts: false, end: 'error' },
])(
  'a change that waits for over five minutes is not sent any more: what stands there tells ($end)',
  async ({ acts, end }) => {
    const [group] = app.operator.account('demo').product(productId).groups;
    const loader = new Loader(ILoaderName.EditGroup);
    app.operator.faults.set({ on: 'groupUpdate', answer: 'dropped', acts, times: 1 });
    app.operator.faults.set({ on: 'appVersionCheck', answer: 'dropped', times: 1 });
    const opened = { name: group.name };
    app.dispatch(
      employeesAC.editGroup({ productId, groupId: group.id, opened, settings: { name: 'Новая' }, loader }),
    );
    await isOffline();
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 6 * 60_000 });
    await retry();
    await app.until(() => stateOf(loader) !== 'in_progress');
    vi.useRealTimers();

    expect(stateOf(loader)).toBe(end);
    expect(sent('groupUpdate')).toHaveLength(1);
  },
);

it('a log-off without a connection does not pretend that there is one', async () => {
  app.operator.faults.set({ on: '*', answer: 'dropped' });
  save(ECallRecordModeType.rule);
  await isOffline();
  app.dispatch(authAC.logoffStart());
  await app.until(({ auth }) => auth.currentState === 'logoffError');

  expect(app.getState().app.internet).toBe(false);
});

it('what one user left waiting is not sent for the next', async () => {
  lose('callRecMode');
  save(ECallRecordModeType.rule);
  await isOffline();
  app.dispatch(authAC.logoffStart());
  await app.until(({ auth }) => auth.currentState === 'logoffSuccess');
  app.visited.length = 0;
  await app.signIn('small');
  await retry();

  expect(savings()).toHaveLength(1);
});

it('a request that loses the connection each time is given up, so that the rest can be used', async () => {
  app.operator.faults.set({ on: 'callRecMode', answer: 'dropped' });
  const loader = save(ECallRecordModeType.rule);
  await app.until(() => stateOf(loader) === 'error');

  expect(savings()).toHaveLength(4);
});
