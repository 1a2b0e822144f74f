/*
 * Shows nothing in a browser and never calls an `onOpened` listener.
 */
import type { LocalNotifications } from './localNotifications.types';

export const localNotifications: LocalNotifications = {
  show: async () => undefined,
  onOpened: () => () => undefined,
};
