// @vitest-environment jsdom
import { fireEvent, screen, waitFor, within } from '@testing-library/react';
import dayjs from 'dayjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { LocalStore } from '@/services/LocalStore';
import { appAC, businessAnalyticsAC } from '@/store/actionCreatorIndex';
import { getGroups, getNumbers } from '@/store/filters/pickerSelectors';
import {
  getBusinessAnalyticFilters,
  getLoadersRequestState,
  getMissedCallsReasonsReportChartData,
  getProductId,
  getQualityCallsReportChartData,
} from '@/store/selectorIndex';
import { renderScreen } from '@/testing/renderScreen';
import { watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import texts from '@/texts/catalogue';
import { BusinessAnalytics } from './BusinessAnalytics';
import { QualityCallsDetails } from './QualityCallsDetails';

/**
 * Replaced before each test, so filters and requests of one test don't reach the next through the
 * store.
 */
let app: Awaited<ReturnType<typeof startTestStore>>;
beforeEach(async () => {
  app = await startTestStore();
  await app.signIn('analytics');
  await app.chooseProduct();
  // The filters are built from numbers and groups, so no test starts before both lists have
  // arrived.
  await app.until((state) => getNumbers(state).numbers.length > 0 && getGroups(state).numbers.length > 0);
});

// One test below fakes the date; without this the tests after it would run on that date too.
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Finds the control by role and accessible name, waiting up to five seconds for it to appear, and
 * then clicks it. A string has to match the whole name, so "Месяц" doesn't hit a longer label that
 * merely contains it.
 */
const press = async (name: string | RegExp, role = 'button') =>
  fireEvent.click(await screen.findByRole(role, { name }, { timeout: 5000 }));

/** Opens the analytics and waits for what the kept period brings. */
async function open() {
  const view = renderScreen(BusinessAnalytics, { store: app.store });
  await screen.findByText('Все номера', undefined, { timeout: 5000 });
  // The text above only proves that the filters are shown. Counting requests needs the reports to
  // be answered as well, hence the wait for two of their loaders.
  await app.until(
    (state) =>
      getLoadersRequestState(state, ['outgoingQualityCallsState', 'incomingRecallsState']) === 'success',
  );
  return view;
}

// The counts are running totals since the watch began: quality goes 1, 2, 3 with day, month and
// week, while recalls stay at the single request made on opening.
it('asks for the quality of calls alone with each other period', async () => {
  await LocalStore.storeData('BA_FILTERS', 'day');
  // The watch starts before the page opens, so the first requests are part of the counts.
  const sent = watchRequests(app);
  await open();
  // A day is one row of the chart, and the month chosen below makes thirty, which shows that the
  // new answer has been stored.
  expect(getQualityCallsReportChartData(app.getState())).toHaveLength(1);

  await press('День');
  await press('Месяц', 'radio');
  await waitFor(() => expect(getQualityCallsReportChartData(app.getState())).toHaveLength(30), {
    timeout: 5000,
  });
  screen.getByText(/^Месяц, /);
  expect(sent('outgoingQualityCallsRequest')).toHaveLength(2);
  expect(sent('incomingRecallsRequest')).toHaveLength(1);

  await press('Месяц');
  await press('Неделя', 'radio');
  screen.getByText(/^Неделя, /);
  expect(sent('outgoingQualityCallsRequest')).toHaveLength(3);
  expect(sent('incomingRecallsRequest')).toHaveLength(1);
  // The choice is also kept on the device, where it replaces the day that the test stored at the
  // start.
  expect(await LocalStore.retrieveData('BA_FILTERS')).toBe('week');
});

// The first page is opened only to load the reports and is then closed; the details page shows
// what it left in the store.
it('shows no figures of the former period while the new ones are on their way', async () => {
  (await open()).unmount();
  renderScreen(QualityCallsDetails, { store: app.store });
  // Counts texts that are a bare number, such as 12 or 3.5. Labels and dates with other characters
  // don't match.
  const countFigures = () => screen.queryAllByText(/^\d+(\.\d)?$/).length;
  await waitFor(() => expect(countFigures()).toBeGreaterThan(20));
  await press('Месяц');
  await press('День', 'radio');
  // Checked without waiting, because the old figures have to be gone as soon as the period changes
  // and not when the answer comes.
  expect(countFigures()).toBe(0);
  await waitFor(() => expect(countFigures()).toBeGreaterThan(20), { timeout: 5000 });
});

it('renews a report that was left open overnight', async () => {
  await LocalStore.storeData('BA_FILTERS', 'day');
  (await open()).unmount();
  renderScreen(QualityCallsDetails, { store: app.store });
  // Started after the reports have loaded, so the one request expected below can only come from
  // the page's return to view.
  const sent = watchRequests(app);
  const tomorrow = dayjs().add(1, 'day');
  // Only Date is faked. Timers stay real, or waitFor and the delayed answers would stand still.
  vi.useFakeTimers({ toFake: ['Date'], now: tomorrow.toDate() });
  fireEvent(document, new Event('visibilitychange'));
  await waitFor(() => expect(sent('outgoingQualityCallsRequest')).toHaveLength(1), { timeout: 5000 });
  // The closing quote is left out since a time follows the date in the query.
  expect(sent('outgoingQualityCallsRequest')[0]).toContain(`start_date: "${tomorrow.format('YYYY-MM-DD')}`);
});

it('covers the groups that there are now, unless some were chosen', async () => {
  const company = app.operator.account(String(app.getState().auth.data.account_id));
  const { groups } = company.product(getProductId(app.getState()) ?? '');
  // Gives the first group another id on the operator's side, has the app read the groups again,
  // and waits until the new id is in the store.
  const replace = async (id: string) => {
    Object.assign(groups[0], { id });
    app.dispatch(appAC.readShown(['groups']));
    await app.until((state) => getGroups(state).numbers.includes(id));
  };
  await open();
  const { numbers, group_ids } = getBusinessAnalyticFilters(app.getState());
  await replace('700001');
  // All groups were covered before, so the filter has to take the new id in place of the old one
  // and keep the rest in order.
  await waitFor(() =>
    expect(getBusinessAnalyticFilters(app.getState()).group_ids).toEqual(['700001', ...group_ids.slice(1)]),
  );
  screen.getByText('Все группы');

  // Now only the second group is chosen. Replacing the first one again must leave this choice
  // alone, where the full set followed the change.
  app.dispatch(businessAnalyticsAC.setFilter({ numbers, group_ids: group_ids.slice(1, 2) }));
  await replace('700002');
  await waitFor(() => screen.getByText('1 группа'));
  expect(getBusinessAnalyticFilters(app.getState()).group_ids).toEqual(group_ids.slice(1, 2));
});

// The unique numbers tab exists on the details page only. Closing that page has to reset the flag
// at once and ask for the figures again without it.
it('ends with a report the filters that only its own page names', async () => {
  (await open()).unmount();
  const page = renderScreen(QualityCallsDetails, { store: app.store });
  await press('Уникальные номера', 'tab');
  expect(getBusinessAnalyticFilters(app.getState()).isUnique).toBe(true);
  // Watching begins after the tab was pressed, so the request that the press caused isn't counted.
  const sent = watchRequests(app);
  page.unmount();
  expect(getBusinessAnalyticFilters(app.getState()).isUnique).toBe(false);
  await waitFor(() => expect(sent('unique_calls: false')).toHaveLength(1));
});

it('takes up the range that was chosen before a restart', async () => {
  // The range is stored as ISO moments of local midnight, which is why the requests below carry
  // the same days at 00:00:00 in any time zone.
  const day = (text: string) => dayjs(text).toISOString();
  await LocalStore.storeData('BA_FILTERS', 'period');
  await LocalStore.storeData(
    'BA_PERIOD_RANGE',
    JSON.stringify({ fromDate: day('2024-03-02'), toDate: day('2024-03-05') }),
  );
  const sent = watchRequests(app);
  await open();
  screen.getByText('Период, 2.03.24 — 5.03.24');
  for (const report of [
    'outgoingQualityCalls',
    'incomingRecalls',
    'incomingMissedTime',
    'missedCallsReasons',
  ]) {
    // The last request of each report counts, as an earlier one may have gone out before the
    // stored range was read.
    const last = sent(`${report}Request`).at(-1);
    expect(last).toContain('start_date: "2024-03-02 00:00:00", end_date: "2024-03-05 00:00:00"');
  }
});

it('sends only the ticks that were confirmed', async () => {
  await open();
  const { numbers, group_ids } = getBusinessAnalyticFilters(app.getState());

  // The first half ticks a number and leaves with Escape; the second unticks a group and confirms.
  // Only the second may change the filter.
  await press('Все номера');
  fireEvent.click((await screen.findAllByRole('checkbox'))[1]);
  fireEvent.keyDown(screen.getByRole('dialog'), { key: 'Escape' });
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull());

  await press('Все группы');
  const groups = within(await screen.findByRole('dialog'));
  fireEvent.click(groups.getAllByRole('checkbox')[1]);
  fireEvent.click(groups.getByRole('button', { name: 'Готово' }));
  // The numbers are as before. The checkbox at index 1 was the first group, so the filter keeps
  // the groups from the second one on.
  expect(getBusinessAnalyticFilters(app.getState())).toMatchObject({
    numbers,
    group_ids: group_ids.slice(1),
  });
});

it('says that the last figures could not be renewed, and asks again', async () => {
  await open();
  await app.until((state) => getLoadersRequestState(state, 'missedCallsReasonsState') === 'success');
  // Read anew on each call, so the same function gives the month's total now and the day's total
  // later.
  const total = () => getMissedCallsReasonsReportChartData(app.getState()).total;
  const ofMonth = total();

  // Set after the month has loaded and before the period changes, so that only the request for the
  // day fails.
  app.operator.faults.set({ on: 'missedCallsReasonsRequest', answer: 500 });
  await press('Месяц');
  await press('День', 'radio');
  const retry = await screen.findByRole('button', { name: /Попробовать снова/ }, { timeout: 5000 });
  // The month's total stays on the page next to the offer to try again.
  screen.getByText(String(ofMonth));

  app.operator.faults.clear();
  fireEvent.click(retry);
  // A day has fewer missed calls than the month, so a smaller total proves that the retry was
  // answered. If the month's total were missing, the comparison with 0 would fail instead of
  // passing by chance.
  await waitFor(() => expect(total()).toBeLessThan(ofMonth ?? 0), { timeout: 5000 });
  await waitFor(() => expect(screen.queryByText(/Попробовать снова/)).toBeNull());
});

it('closes before it shows the home screen, and still tells when the service could not be switched off', async () => {
  const { navigated } = await open();
  // The request itself is answered here, and the refusal is in the status of its result.
  app.operator.faults.set({ on: 'switchBALite', result: { status: 3000 } });
  await press('Настройки');
  await press('Отключить');
  // The last two steps are compared in order: this screen goes back first, then the home screen
  // opens. The error text is awaited after that, when the page has already asked to close.
  expect(navigated.slice(-2)).toMatchObject([{ type: 'back', key: 'screen' }, { name: 'Dashboard' }]);
  await screen.findByText(texts.global.errorMessage, undefined, { timeout: 5000 });
});
