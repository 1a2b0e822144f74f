/*
 * Runs the real AnalyticsService against a hand-made store state and reads through a spy what it
 * hands to Amplitude. The service is a single object whose default properties outlast a test, and
 * the state keeps the last sign-in too. The order of the tests therefore matters: the first one
 * expects that no account is known yet.
 */
import type { Store } from 'redux';
import { beforeEach, expect, it, vi } from 'vitest';
import { Amplitude } from '@/platform/builds/analytics';
import { TAppState } from '@/platform/device/appState';
import type { RootState } from '@/store/state';
import { AnalyticsService } from './AnalyticsService';
import { TEvent, TEventPropValue } from './events';

const planInfo = { plan_name: 'Базовая' };
const tariffInfo = { tariff_id: '2', available_tariffs: [{ tariff_id: '2', tariff_name: 'Безлимит' }] };

let state = { graphAPI: { data: {} }, product: {} };
const signIn = (control: string, id: string) => {
  state = {
    graphAPI: { data: { account: { control }, planInfo, tariffInfo } },
    product: { product: { id } },
  } as typeof state;
};

const sent = () => vi.mocked(Amplitude.logEventWithProperties).mock.calls.map(([event]) => event);

beforeEach(() => {
  vi.spyOn(Amplitude, 'logEventWithProperties');
  // Reads the variable at each call, so a later signIn is seen without setting the store again.
  AnalyticsService.setStore({ getState: () => state } as unknown as Store<RootState>);
});

it('tells whose event it is, and never under the name of who signed in before', async () => {
  await AnalyticsService.reportEvent(TEvent.StartApp);
  signIn('111', '1');
  // The event's own debug replaces the default one, as its properties are spread last.
  await AnalyticsService.reportEvent(TEvent.Show_Balance, { screen: 'home', debug: 'own' });
  signIn('222', '2');
  await AnalyticsService.reportEvent(TEvent.Show_Balance);
  expect(sent()).toMatchObject([
    { name: 'StartApp', account_id: undefined, product_type: 'ruv' },
    { account_id: '111', profile_id: '1', vats_version: 'Базовая + Безлимит', screen: 'home', debug: 'own' },
    { account_id: '222', profile_id: '2' },
  ]);
});

it('reports a change of the product or of the way to sign in once', () => {
  // The repeated id and the missing one report nothing, nor do the missing and the repeated type
  // below. Nothing is awaited here, since reportEvent logs before it returns.
  for (const id of ['7', '7', undefined]) AnalyticsService.setProduct(id);
  for (const type of [TEventPropValue.mobile, undefined, TEventPropValue.mobile]) {
    AnalyticsService.setLoginType(type);
  }
  expect(sent()).toMatchObject([
    { name: 'VATS_Changed', profile_id: '7' },
    { name: 'VATS_Changed', profile_id: '7', login_type: 'mobile' },
  ]);
});

it('reports the screens, pushes and departures that matter', async () => {
  await AnalyticsService.onChangeScreen('HistoryDetail');
  // Privacy has no entry in the screen table, commercial is entered as undefined, and a push may
  // be missing altogether: none of them yields an event.
  await AnalyticsService.onChangeScreen('Privacy');
  await AnalyticsService.onNotification({ type: 'missed_call' });
  await AnalyticsService.onNotificationOpen({ type: 'critical_balance' });
  await AnalyticsService.onNotificationOpen({ type: 'commercial' });
  await AnalyticsService.onNotification();
  AnalyticsService.onChangeAppState(TAppState.Background);
  AnalyticsService.onChangeAppState(TAppState.Active);
  expect(sent().map(({ name }) => name)).toEqual([
    'History_OpenCallDetails',
    'Push_Received_Missed_Calls',
    'Push_Opened_Critical',
    'FinishApp',
  ]);
});

it('loses a failed report without a word to its caller', async () => {
  vi.mocked(Amplitude.logEventWithProperties).mockImplementation(() => {
    throw new Error('The service is broken');
  });
  await expect(AnalyticsService.reportEvent(TEvent.StartApp)).resolves.toBeUndefined();
});
