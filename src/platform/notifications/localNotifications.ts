/*
 * Shows notifications that the application makes itself and reports taps on them. `show` puts a
 * mark into the data, and `onOpened` uses it to pass over taps on pushes, then strips it before
 * calling the listener.
 */
import * as Notifications from 'expo-notifications';
import type { LocalNotifications } from './localNotifications.types';

/** Marks our own notifications: the system tells taps on pushes here too. */
const OWN = 'isLocalNotification';

const VIBRATION = [0, 300];

// Runs on import: without a handler nothing shows while the application is in the foreground.
Notifications.setNotificationHandler({
  handleNotification: async ({ request }) => ({
    shouldShowBanner: true,
    shouldShowList: true,
    shouldPlaySound: Boolean(request.content.sound),
    shouldSetBadge: false,
  }),
});

export const localNotifications: LocalNotifications = {
  show: async ({ title, body, additionalData, channel }) => {
    // The channel has to exist before Android shows anything in it. Its sound and importance stay
    // as first created, so other settings need another `channel.id`.
    await Notifications.setNotificationChannelAsync(channel.id, {
      name: channel.name,
      importance: Notifications.AndroidImportance.MAX,
      sound: channel.hasSound ? 'default' : null,
      vibrationPattern: VIBRATION,
    });
    await Notifications.scheduleNotificationAsync({
      content: {
        title,
        body,
        data: { ...additionalData, [OWN]: true },
        sound: channel.hasSound,
        vibrate: VIBRATION,
        priority: Notifications.AndroidNotificationPriority.MAX,
      },
      trigger: { channelId: channel.id },
    });
  },

  removeAll: Notifications.dismissAllNotificationsAsync,

  onOpened: (listener) => {
    const subscription = Notifications.addNotificationResponseReceivedListener(({ notification }) => {
      const { title, body, data } = notification.request.content;
      if (!data?.[OWN]) return;
      const { [OWN]: _, ...additionalData } = data;
      listener({ title: title ?? undefined, body: body ?? undefined, additionalData });
    });
    return () => subscription.remove();
  },
};
