/*
 * Checks what the navigation service sends out, not what a navigator makes of it. Store actions
 * and container operations land in one array, so a single comparison also proves their order.
 * Timers are faked before each test, so delays pass only when a test advances them, and the
 * container, which the service keeps in module state, is removed afterwards.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { Device } from '@/services/Device';
import { alertAC } from '@/store/actionCreatorIndex';
import { EStackNames, NavigationService, Navigator } from './NavigationService';

const steps: unknown[] = [];
const record = (step: unknown) => steps.push(step);

beforeEach(() => {
  vi.useFakeTimers();
  // Emptied in place, as record keeps writing to this same array.
  steps.length = 0;
  Navigator.setStore({ dispatch: record } as never);
  NavigationService.setContainer({ dispatch: record });
});
afterEach(() => {
  vi.useRealTimers();
  NavigationService.setContainer(null);
});

it('closes the alerts, navigates, and calls back once after 300 ms whatever happens meanwhile', () => {
  const callback = vi.fn();
  NavigationService.navigate('HistoryDetail', { id: '1' }, 'key', callback);
  expect(steps).toEqual([
    alertAC.closeAllAlerts(),
    { type: 'navigate', name: 'HistoryDetail', params: { id: '1' }, key: 'key' },
  ]);
  // @ts-expect-error A misspelt parameter must not compile.
  NavigationService.navigate('HistoryDetail', { ident: '1' });
  // Not yet due at 299 ms; by 1299 ms it has run once, and the second navigation has neither
  // cancelled nor repeated it.
  vi.advanceTimersByTime(299);
  expect(callback).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1000);
  expect(callback).toHaveBeenCalledOnce();
});

it('does nothing at all without a container', () => {
  NavigationService.setContainer(null);
  const callback = vi.fn();
  NavigationService.navigate('History', undefined, undefined, callback);
  NavigationService.goBack();
  vi.runAllTimers();
  // Not even the alerts are closed: navigate checks for the container before it touches the store.
  expect(steps).toEqual([]);
  expect(callback).not.toHaveBeenCalled();
});

it('takes a press event for no key', () => {
  NavigationService.goBack({ nativeEvent: {} });
  NavigationService.goBack('ATSSettings');
  // An event leaves the key undefined, which toEqual treats like a missing one.
  expect(steps).toEqual([{ type: 'back' }, { type: 'back', key: 'ATSSettings' }]);
});

it('opens the second screen in the next turn when asked to', () => {
  NavigationService.resetScreenAngNavigate('MainSettings', 'HistoryDetail', true, { id: '5' });
  // Only the first step is sent at once; the second waits for a timer and alone carries the
  // parameters.
  expect(steps).toEqual([{ type: 'navigate', name: 'MainSettings' }]);
  vi.runAllTimers();
  expect(steps[1]).toEqual({ type: 'navigate', name: 'HistoryDetail', params: { id: '5' } });

  steps.length = 0;
  NavigationService.resetScreenAngNavigate(undefined, 'Dashboard');
  expect(steps).toEqual([{ type: 'navigate', name: 'Dashboard' }]);
});

it('hides the tab bar on Android, and on iOS only when forced', () => {
  const { isAndroid } = Device;
  const hide = (isForced?: boolean) =>
    NavigationService.switchShowTabBar(EStackNames.EmployeesStack, true, isForced)();
  try {
    Device.isAndroid = false;
    hide();
    expect(steps).toEqual([]);
    hide(true);
    Device.isAndroid = true;
    hide();
    // One step from the forced call on iOS, one from the plain call on Android.
    expect(steps).toHaveLength(2);
    expect(steps[1]).toEqual({ type: 'setParams', key: 'EmployeesStack', params: { isHideTabBar: true } });
  } finally {
    // Device is shared, so its value is put back even when an expectation fails.
    Device.isAndroid = isAndroid;
  }
});

it('reports a screen to analytics when another one shows, not when its parameters change', async () => {
  const report = vi.spyOn(AnalyticsService, 'onChangeScreen').mockResolvedValue(undefined);
  const at = (routeName: string, params = {}) => ({
    index: 0,
    routes: [{ key: 'Login', routeName: 'Login', index: 0, routes: [{ key: 'a', routeName, params }] }],
  });
  // Both states end in Auth and differ only in id, so nothing is reported.
  await NavigationService.onNavigationStateChange(at('Auth'), at('Auth', { id: 1 }));
  expect(report).not.toHaveBeenCalled();
  await NavigationService.onNavigationStateChange(at('Auth'), at('Verification'));
  expect(report).toHaveBeenCalledWith('Verification');
});
