/*
 * Runs the history epics inside a started test store and checks both the requests they send and
 * the state they leave. Each test gets its own store with an opened product, dispatches actions
 * and mostly waits until the state or the list of sent requests shows the outcome. Where requests
 * are counted, the watching starts before the first dispatch, so that none is missed.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { getCallbackServiceStatusLoader, ILoaderName, Loader, RequestState } from '@/server/loaders';
import type { AnyAction } from '@/server/requestOptions';
import { LocalStore } from '@/services/LocalStore';
import { openProduct, watchRequests } from '@/testing/requests';
import { startTestStore } from '@/testing/startTestStore';
import { dateUnit } from '@/texts/DateUtil';
import { IHistoryScreensNames, TCallStatus } from '@/texts/enumIndex';
import { callRecordListAC, filtersAC, historyAC, voiceMailAC } from '../actionCreatorIndex';
import { getDateRangeByPeriod, getLoadersRequestState, getPhoneCallbackTo } from '../selectorIndex';
import { EHistoryFilterListItemType } from './filter';

let app: Awaited<ReturnType<typeof startTestStore>>;
let productId: string;
beforeEach(async () => {
  app = await startTestStore();
  productId = await openProduct(app);
});

const { History, CallRecordList, VoiceMailList } = IHistoryScreensNames;
const data = () => app.getState().graphAPI.data;
/**
 * Waits for the joint state of all the given loaders, so one that is still loading holds the test
 * back.
 */
const untilLoaded = (...keys: ILoaderName[]) =>
  app.until((state) => getLoadersRequestState(state, keys) === RequestState.success);
/**
 * A function, because the dates are counted from the moment of the call. The unit is added by
 * hand: getDateRangeByPeriod returns only the two dates, and without a unit renewDates could not
 * tell which period to renew.
 */
const week = () => ({ ...getDateRangeByPeriod(dateUnit.week), unit: dateUnit.week });

it("the dashboard's short lists and the lists themselves load side by side", async () => {
  const list = { productId, offset: 0, limit: 100, dateRange: week() };
  // The first round asks for the three cards and the second for the three full lists, with no wait
  // between them, so the loads overlap. If a card and its list shared one place in the state, one
  // of the six checks below could find nothing.
  for (const isWidget of [true, false]) {
    // A list empties itself before it loads.
    app.dispatch(callRecordListAC.clearCallRecordList());
    app.dispatch(voiceMailAC.clearVoiceMailList());
    app.dispatch(historyAC.stopLoadHistoryFilter());
    app.dispatch(filtersAC.setFilters({ ...list, screen: VoiceMailList, isWidget }));
    app.dispatch(filtersAC.setFilters({ ...list, screen: CallRecordList, isWidget }));
    app.dispatch(historyAC.setPeriodFilter({ dateRange: week(), isWidget }));
  }
  // Inside this test History is the loader's name and hides the screen of the same name from
  // above.
  const { History, HistoryWidget, voiceMailList, VoiceMailWidget, callRecordList, CallRecordWidget } =
    ILoaderName;
  await untilLoaded(History, HistoryWidget, voiceMailList, VoiceMailWidget, callRecordList, CallRecordWidget);

  const { widgetsWATSCalls, widgetsWATSVoiceMail, widgetsWATSCallRecords } = data();
  const lists = [
    data().History?.callsHistoryResult.data,
    widgetsWATSCalls?.callsHistoryResult.data,
    data().voiceMailListData.voiceMailListResult.data,
    widgetsWATSVoiceMail?.voiceMailListResult.data,
    data().callRecordListData.callRecordListResult.data,
    widgetsWATSCallRecords?.callRecordListResult.data,
  ];
  // A list that never arrived fails here too, since undefined is not greater than 0.
  for (const sections of lists) expect(sections?.length).toBeGreaterThan(0);
});

const { INCOMING_SUCCESSFUL, OUTGOING_FAILED } = TCallStatus;
const { status, duration } = EHistoryFilterListItemType;
/**
 * With 100 entries to a page, offset 100 is the second page. An offset of 0 in the later request
 * can therefore come only from the epic that narrowed the list.
 */
const secondPage = () => ({ dateRange: week(), offset: 100, limit: 100 });
const calls = () =>
  historyAC.setFilter({ ...secondPage(), screen: History, statuses: [INCOMING_SUCCESSFUL, OUTGOING_FAILED] });

// Each row gives a list already on its second page, the action that narrows it, and what the next
// request must look like. In the first row two statuses less OUTGOING_FAILED leave
// INCOMING_SUCCESSFUL alone.
it.each<[change: string, list: () => AnyAction, narrow: () => AnyAction, request: RegExp]>([
  [
    'without a removed chip',
    calls,
    () => historyAC.deleteFilterItemStart({ id: OUTGOING_FAILED, text: '', type: status, screen: History }),
    /callsHistoryRequest.* offset: 0, call_statuses: \[INCOMING_SUCCESSFUL\]/,
  ],
  [
    'for another period',
    calls,
    () => historyAC.setPeriodFilter({ dateRange: week() }),
    /callsHistoryRequest.* offset: 0,/,
  ],
  [
    'of recordings without a removed chip',
    () => filtersAC.setFilters({ ...secondPage(), screen: CallRecordList, durationMin: 60 }),
    () => filtersAC.resetFilter({ id: '', text: '', type: duration, screen: CallRecordList }),
    /callRecordListRequest.* offset: 0,/,
  ],
])('a list %s is read again from its first page', async (_, list, narrow, request) => {
  const sent = watchRequests(app);
  app.dispatch(list());
  app.dispatch(narrow());
  await app.until(() => sent('\\w+Request').length === 2);

  // Index 1 is the request caused by narrowing; index 0 belongs to the list as it was first
  // opened.
  expect(sent('\\w+Request')[1]).toMatch(request);
});

it('a callback that was ordered leaves its number for the next time', async () => {
  const loader = new Loader(ILoaderName.placeCallbackRequest);
  const call = { productId, callTo: '79161112233', callbackTo: '79164445566', loader };
  app.dispatch(historyAC.placeCallbackRequestStart({ ...call, saveCallbackTo: true }));
  await untilLoaded(ILoaderName.placeCallbackRequest);

  expect(await LocalStore.retrieveData('PHONE_CALLBACK_TO')).toBe(app.getState().history.phoneCallbackTo);
  // The pattern fits the bare digits as well as the spaced form, 79164445566 or +7 916 444-55-66,
  // so this test does not depend on how the number is written.
  expect(app.getState().history.phoneCallbackTo).toMatch(/444/);
  expect(await LocalStore.retrieveData('CHECKED_SAVE_CALLBACK_TO')).toBe('yes');
});

// 101 is a short number and must be gone after the product changes, while a full number stays
// valid everywhere and is kept.
it.each([
  ['101', ''],
  ['79164445566', '+7 916 444-55-66'],
])('of the own numbers %s is remembered in the next exchange as "%s"', async (callbackTo, remembered) => {
  const loader = new Loader(ILoaderName.placeCallbackRequest);
  const order = { productId, callTo: '79161112233', callbackTo, saveCallbackTo: true, loader };
  app.dispatch(historyAC.placeCallbackRequestStart(order));
  // The number has to be in the state before the product changes, or there would be nothing to
  // forget.
  await app.until(getPhoneCallbackTo);
  await app.chooseProduct(1);
  expect(getPhoneCallbackTo(app.getState())).toBe(remembered);
  expect(await LocalStore.retrieveData('PHONE_CALLBACK_TO')).toBe(remembered);

  // The answer to this one comes after the choice.
  app.dispatch(historyAC.placeCallbackRequestStart(order));
  // The order still names the product opened at the start, though another is chosen by now. That
  // difference is what makes the epic drop the short number a second time.
  await untilLoaded(ILoaderName.placeCallbackRequest);
  expect(getPhoneCallbackTo(app.getState())).toBe(remembered);
});

it('the callback service is asked only about the chosen product', async () => {
  const sent = watchRequests(app);
  const ask = (id: string) =>
    app.dispatch(
      historyAC.getCallbackServiceStatusStart({ productId: id, loader: getCallbackServiceStatusLoader }),
    );
  // The foreign product is asked about first and must send nothing, so the single request counted
  // below belongs to the chosen one.
  ask('another');
  ask(productId);
  await untilLoaded(ILoaderName.getCallbackServiceStatus);

  expect(sent('getCallbackServiceStatus')).toHaveLength(1);
});

it('means the day of the refresh by "today", and the day of the first page by further ones', () => {
  // Only Date is faked, so real timers go on working for the store. The range is made ten minutes
  // before midnight on the 17th and used on the morning of the 18th.
  vi.useFakeTimers({ now: new Date('2026-06-17T23:50:00'), toFake: ['Date'] });
  const today = { ...getDateRangeByPeriod(dateUnit.day), unit: dateUnit.day };
  const getDay = () => app.getState().history.filters[History]?.filter?.dateRange?.toDate?.date();
  vi.setSystemTime(new Date('2026-06-18T08:00:00'));

  // A page with an offset keeps the 17th, so that it continues the same list; offset 0 starts the
  // list anew and moves the range to the 18th.
  app.dispatch(historyAC.setFilter({ screen: History, dateRange: today, offset: 100, limit: 100 }));
  expect(getDay()).toBe(17);
  app.dispatch(historyAC.setFilter({ screen: History, dateRange: today, offset: 0, limit: 100 }));
  expect(getDay()).toBe(18);
  vi.useRealTimers();
});
