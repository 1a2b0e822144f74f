import { PushNotificationService } from '@/navigation/PushNotificationService';
import { Reauthorization } from '@/server/pipeline';
import { LocalStore } from '@/services/LocalStore';

/** Leaves nothing of a sign-in on the device. */
export const clearData = () => {
  Reauthorization.clearQueue();
  LocalStore.clearAll();
  PushNotificationService.getInstance().destroy();
};
