/*
 * Runs PushNotificationService with the real push module on top of a faked OneSignal, and checks
 * what a push or the end of a sign-in sets off. Screens are observed through the container given
 * to NavigationService, store actions through the dispatch given to setStore. The service and
 * Navigator are single objects shared by the tests, so what one test leaves in them is there for
 * the next.
 */
import { OneSignal } from 'react-native-onesignal';
import { expect, it, vi } from 'vitest';
import { localNotifications } from '@/platform/notifications/localNotifications';
import { ConfigService } from '@/services/ConfigService';
import { accountAC } from '@/store/actionCreatorIndex';
import { NavigationService, Navigator } from './NavigationService';
import { PushNotificationService } from './PushNotificationService';

// Loads push.ts by its full file name, so its own code runs and its calls end in the OneSignal
// fake below.
vi.mock('@/platform/notifications/push', () => vi.importActual('../platform/notifications/push.ts'));
vi.mock('react-native-onesignal', () => ({
  OneSignal: {
    initialize: vi.fn(),
    login: vi.fn(),
    logout: vi.fn(),
    Notifications: {
      addEventListener: vi.fn(),
      clearAll: vi.fn(),
      requestPermission: async () => true,
      getPermissionAsync: async () => true,
    },
    User: { pushSubscription: { getIdAsync: async () => 'player' } },
  },
}));

it('leads a tapped push into the application only for who is signed in', () => {
  const dispatch = vi.fn();
  NavigationService.setContainer({ dispatch });
  const tap = () =>
    PushNotificationService.getInstance().changeNavigation({ additionalData: { type: 'payment_accepted' } });

  for (const stack of [undefined, 'startStack', 'Login']) {
    Navigator.stack = stack;
    tap();
  }
  expect(dispatch).not.toHaveBeenCalled();
  Navigator.stack = 'HistoryStack';
  tap();
  // A paid bill has no case of its own in changeNavigation and takes the default one, which leads
  // to the Dashboard.
  expect(dispatch).toHaveBeenCalledWith({ type: 'navigate', name: 'Dashboard' });
});

it('takes the user and his pushes from the phone also when his sign-in ends before the service was started', () => {
  vi.spyOn(ConfigService, 'getEnvConfig').mockReturnValue({ ONESIGNAL_API_KEY: 'key' } as never);
  const removeAll = vi.spyOn(localNotifications, 'removeAll');
  // Nothing has called init yet, so the initialize call expected below can come from destroy
  // alone.
  PushNotificationService.getInstance().destroy();

  expect(OneSignal.logout).toHaveBeenCalledAfter(vi.mocked(OneSignal.initialize));
  expect(OneSignal.Notifications.clearAll).toHaveBeenCalled();
  expect(removeAll).toHaveBeenCalled();
});

it('shows a push also before the user has left the application for the first time', async () => {
  vi.spyOn(ConfigService, 'getEnvConfig').mockReturnValue({ ONESIGNAL_API_KEY: 'key' } as never);
  const dispatch = vi.fn();
  const service = PushNotificationService.getInstance();
  service.setStore({ dispatch, getState: () => ({ app: { pushToken: 'token' } }) } as never);
  await service.init();
  // The first listener registered is taken for the one that receives pushes, so this test depends
  // on the order in which handlePushes adds them.
  const [, receive] = vi.mocked(OneSignal.Notifications.addEventListener).mock.calls[0];

  const notification = { title: 'Звонок', body: 'Пропущен', additionalData: {} };
  receive({ notification, preventDefault: vi.fn() } as never);
  expect(dispatch).toHaveBeenCalledWith(accountAC.setPushNotificationStart(notification));
});

// changeNavigation needs a signed-in stack; here it is the 'HistoryStack' that the first test left
// in Navigator.
it('reads what a push is about when it comes and when it is tapped', () => {
  const dispatch = vi.fn();
  const service = PushNotificationService.getInstance();
  const graphAPI = { data: { calls: {} }, filters: { calls: { period: 'day' } } };
  service.setStore({ dispatch, getState: () => ({ product: { product: { id: '7' } }, graphAPI }) } as never);
  const tap = (additionalData: object) => {
    dispatch.mockClear();
    service.changeNavigation({ additionalData: { ...additionalData } });
    // A missed call opens its preview from a timer even when the delay is 0, so that action comes
    // after this return and isn't in the list.
    return dispatch.mock.calls.map(([{ type, payload }]) => [type, payload]);
  };
  expect(tap({ type: 'account_status_change', newStatus: 200 })).toEqual([['ReadShown', ['account']]]);
  // product_id is turned into a string before it is compared, so the number 7 matches the store's
  // '7'; the 8 below doesn't, and no calls are read again.
  expect(tap({ type: 'missed_call', product_id: 7 })).toEqual([['SetCallsFilter', { period: 'day' }]]);
  expect(tap({ type: 'missed_call', product_id: 8 })).toEqual([]);
});
