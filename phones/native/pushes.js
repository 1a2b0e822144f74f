// Pushes: their service, and the system's list of notices, where the application's own notes stand as well.
(function installPushes(phone) {
  const { host, opening } = phone;
  /** What can be tapped, the newest last. */
  const notices = [];
  const listeners = {};
  const listen = (event) => (listener) => {
    listeners[event] = listener;
    return { remove: () => delete listeners[event] };
  };
  const known = new Map();
  const prevented = new Set();
  let received = 0;
  const toNotification = (push) => {
    received += 1;
    const notification = { notificationId: String(received), rawPayload: '', ...push };
    known.set(notification.notificationId, notification);
    return notification;
  };

  let isHeard = false;
  /** A tap that starts the application waits until somebody listens. */
  const clicked = opening?.push ? [toNotification(opening.push)] : [];
  const tellClicks = () => {
    if (isHeard) for (const notification of clicked.splice(0)) listeners.click({ notification, result: {} });
  };
  const show = (notification) =>
    notices.push(() => {
      clicked.push(notification);
      phone.later(tellClicks);
    });

  phone.pushService = {
    initialize: () => {},
    onNotificationWillDisplay: listen('display'),
    onNotificationClicked: listen('click'),
    addNotificationClickListener: () => {
      isHeard = true;
      phone.later(tellClicks);
    },
    preventDefault: (id) => prevented.add(id),
    displayNotification: (id) => prevented.has(id) || show(known.get(id)),
    getPushSubscriptionId: async () => 'device',
    hasNotificationPermission: async () => true,
    requestNotificationPermission: async () => true,
  };
  phone.ownNotes = {
    scheduleNotificationAsync: async (identifier, content) => {
      const notification = { date: host.now(), request: { identifier, content, trigger: null } };
      const response = { actionIdentifier: 'expo.modules.notifications.actions.DEFAULT', notification };
      notices.push(() =>
        globalThis.expo.modules.ExpoNotificationsEmitter.emit('onDidReceiveNotificationResponse', response),
      );
      return identifier;
    },
  };

  /** The application is asked about a push only while it is in front. */
  phone.receivePush = (push, isInFront) => {
    const notification = toNotification(push);
    if (isInFront) phone.guarded(() => listeners.display(notification))();
    else show(notification);
  };
  phone.tapNotice = () => {
    if (notices.length !== 1) throw new Error(`There are ${notices.length} notices in place of one`);
    phone.guarded(notices.pop())();
  };
});
