/*
 * Runs the filter actions against a started test store and checks which requests go out and what
 * ends up in the state. Each test gets a fresh store with a product opened, dispatches a filter,
 * waits for the loaders and then compares the recorded requests. Expected dates are counted back
 * from today, so the tests hold on whatever day they run.
 */
import dayjs from 'dayjs';
import { beforeEach, expect, it } from 'vitest';
import { ILoaderName, RequestState } from '@/server/loaders';
import { openProduct, watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { dateUnit } from '@/texts/DateUtil';
import { accountAC, businessAnalyticsAC, callsAC } from '../actionCreatorIndex';
import { getLoadersRequestState } from '../selectorIndex';

let app: Awaited<ReturnType<typeof startTestStore>>;
let sent: ReturnType<typeof watchRequests>;
// The product has to be open before a filter is dispatched, because a calls report does not start
// without one.
beforeEach(async () => {
  app = await startTestStore();
  await openProduct(app);
  sent = watchRequests(app);
});

const untilLoaded = (...keys: string[]) =>
  app.until((state) => getLoadersRequestState(state, keys) === RequestState.success);
const daysAgo = (days: number, format = 'DD.MM.YYYY') => dayjs().subtract(days, 'day').format(format);

it('both charts follow the period chosen last, whichever report is ready first', async () => {
  // Only the first request is slowed down, so the report for the week is ready after the one for
  // the day that replaced it.
  app.operator.faults.set({ on: 'callMonitoringRequest', delay: 300, times: 1 });
  app.dispatch(callsAC.setFilter({ period: dateUnit.week }));
  app.dispatch(callsAC.setFilter({ period: dateUnit.day }));
  await untilLoaded(ILoaderName.Calls, ILoaderName.Missed);
  // Outlasts the delay of 300 ms, so that a late answer for the week would have shown up by now.
  await new Promise((done) => setTimeout(done, 400));

  const { calls, missed } = app.getState().graphAPI.data;
  expect([calls?.filter, missed?.filter]).toEqual([{ period: 'day' }, { period: 'day' }]);
  // A week counts today, so it starts 6 days ago, and a day starts today.
  expect(sent('callMonitoringRequest')).toEqual([
    expect.stringContaining(`period_group: DAY, product_id: 400100001, start_date: "${daysAgo(6)}"`),
    expect.stringContaining(`period_group: HOUR, product_id: 400100001, start_date: "${daysAgo(0)}"`),
  ]);
});

it('both charts go on waiting when the account is read anew while their reports run', async () => {
  // Keeps both reports running well past the reading of the account.
  app.operator.faults.set({ on: 'callMonitoringRequest', delay: 3000 });
  app.dispatch(callsAC.setFilter({ period: dateUnit.day }));
  await app.until(() => sent('callMonitoringRequest').length);
  app.dispatch(accountAC.receiveAccountStart());
  await untilLoaded(ILoaderName.getAccount);

  // Each loader is checked by itself, so one that was reset cannot hide behind the other.
  const charts = [ILoaderName.Calls, ILoaderName.Missed];
  expect(charts.map((name) => getLoadersRequestState(app.getState(), name))).toEqual([
    RequestState.in_progress,
    RequestState.in_progress,
  ]);
});

it('without a period only the statistics are asked for, for a month', async () => {
  app.dispatch(callsAC.setFilter({}));
  await untilLoaded(ILoaderName.Calls);

  // A month here is 30 days including today, hence 29 days back.
  expect(sent('callMonitoringRequest')).toEqual([expect.stringContaining(daysAgo(29))]);
  expect(sent('missedCallsRequest')).toEqual([]);
});

it('an analytics filter that names nothing covers all numbers and groups', async () => {
  // Empty lists mean no restriction, so the request must name the numbers and groups itself.
  app.dispatch(businessAnalyticsAC.setFilter({ period: dateUnit.week, numbers: [], group_ids: [] }));
  await untilLoaded(ILoaderName.outgoingQualityCallsState, ILoaderName.incomingRecallsState);

  const [quality, recalls] = ['outgoingQualityCallsRequest', 'incomingRecallsRequest'].map(
    (name) => sent(name)[0],
  );
  expect(quality).toMatch(/call_duration: 0.5, lines: \["\d.+ group_ids: \["\d.+ unique_calls: false/);
  expect(quality).toContain(`start_date: "${daysAgo(6, 'YYYY-MM-DD')}`);
  // The recalls are shown by the month, unless the user chose the days himself.
  expect(recalls).toContain(`start_date: "${daysAgo(29, 'YYYY-MM-DD')}`);
});
