import { OneSignal } from 'react-native-onesignal';
import { expect, it, vi } from 'vitest';
import { localNotifications } from '@/platform/notifications/localNotifications';
import { ConfigService } from '@/services/ConfigService';
import { accountAC } from '@/store/actionCreatorIndex';
import { NavigationService, Navigator } from './NavigationService';
import { PushNotificationService } from './PushNotificationService';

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
  expect(dispatch).toHaveBeenCalledWith({ type: 'navigate', name: 'Dashboard' });
});

it('takes the user and his pushes from the phone also when his sign-in ends before the service was started', () => {
  vi.spyOn(ConfigService, 'getEnvConfig').mockReturnValue({ ONESIGNAL_API_KEY: 'key' } as never);
  const removeAll = vi.spyOn(localNotifications, 'removeAll');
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
  const [, receive] = vi.mocked(OneSignal.Notifications.addEventListener).mock.calls[0];

  const notification = { title: 'Звонок', body: 'Пропущен', additionalData: {} };
  receive({ notification, preventDefault: vi.fn() } as never);
  expect(dispatch).toHaveBeenCalledWith(accountAC.setPushNotificationStart(notification));
});
