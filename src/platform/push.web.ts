/*
 * Fills the push operations with ones that do nothing: the permission is answered with false, the
 * state with undefined.
 */
import type { PushFacility } from './push.types';

/** Pushes come to phones alone. */
const facility: PushFacility = {
  startPush: () => undefined,
  askPushPermission: async () => false,
  handlePushes: () => undefined,
  getPushState: async () => undefined,
  setPushUser: () => undefined,
  removePushUser: () => undefined,
};

export const { startPush, askPushPermission, handlePushes, getPushState, setPushUser, removePushUser } =
  facility;
