/*
 * Passes pushes from OneSignal to the application's handlers, which are held at module level. The
 * first startPush with an id opens the gate that the other operations check. The listeners look up
 * the handlers at each event, so a later set takes over without being attached again. startPush
 * has to come before the first handlePushes, because only that call attaches the listeners.
 */
import {
  type NotificationClickEvent,
  type NotificationWillDisplayEvent,
  OneSignal,
  type OSNotification,
} from 'react-native-onesignal';
import type { PushFacility, PushHandlers, PushMessage } from './push.types';

let isStarted = false;
let handlers: PushHandlers | undefined;

const toMessage = ({ title, body, additionalData }: OSNotification): PushMessage => ({
  title,
  body,
  additionalData: additionalData as PushMessage['additionalData'],
});

const receive = (event: NotificationWillDisplayEvent) => {
  // Prevented, OneSignal leaves the display to the application; with no handlers, or on false, it
  // shows the push itself.
  if (handlers?.onReceived(toMessage(event.notification))) event.preventDefault();
};
const open = ({ notification }: NotificationClickEvent) => handlers?.onOpened(toMessage(notification));

const facility: PushFacility = {
  getsPushes: true,

  startPush: (appId) => {
    if (isStarted || !appId) return;
    isStarted = true;
    OneSignal.initialize(appId);
  },

  // Answers false without asking while nothing is started; the argument keeps OneSignal from
  // offering the settings after an earlier refusal.
  askPushPermission: async () => isStarted && OneSignal.Notifications.requestPermission(false),

  handlePushes: (given) => {
    const isFirst = !handlers;
    handlers = given;
    if (!isFirst || !isStarted) return;
    OneSignal.Notifications.addEventListener('foregroundWillDisplay', receive);
    OneSignal.Notifications.addEventListener('click', open);
  },

  getPushState: async () => {
    if (!isStarted) return undefined;
    const [id, isAllowed] = await Promise.all([
      OneSignal.User.pushSubscription.getIdAsync(),
      OneSignal.Notifications.getPermissionAsync(),
    ]);
    return { id: id ?? undefined, isAllowed };
  },

  setPushUser: (id) => {
    if (isStarted) OneSignal.login(id);
  },

  removePushUser: () => {
    if (!isStarted) return;
    OneSignal.logout();
    // The service would show them again after the phone's next start.
    OneSignal.Notifications.clearAll();
  },
};

export const {
  getsPushes,
  startPush,
  askPushPermission,
  handlePushes,
  getPushState,
  setPushUser,
  removePushUser,
} = facility;
