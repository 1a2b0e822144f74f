import { OneSignal } from 'react-native-onesignal';
import { expect, it, vi } from 'vitest';
import { ConfigService } from '@/services/ConfigService';
import { NavigationService, Navigator } from './NavigationService';
import { PushNotificationService } from './PushNotificationService';

vi.mock('@/platform/push', () => vi.importActual('../platform/push.ts'));
vi.mock('react-native-onesignal', () => ({ OneSignal: { initialize: vi.fn(), logout: vi.fn() } }));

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

it('takes the user from the phone also when his sign-in ends before the push service was started', () => {
  vi.spyOn(ConfigService, 'getEnvConfig').mockReturnValue({ ONESIGNAL_API_KEY: 'key' } as never);
  PushNotificationService.getInstance().destroy();

  expect(OneSignal.logout).toHaveBeenCalledAfter(vi.mocked(OneSignal.initialize));
});
