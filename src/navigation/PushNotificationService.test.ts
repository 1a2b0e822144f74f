import { expect, it, vi } from 'vitest';
import { NavigationService, Navigator } from './NavigationService';
import { PushNotificationService } from './PushNotificationService';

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
