import { LocalStore } from '@/app/LocalStore';
import { PushNotificationService } from '@/navigation/PushNotificationService';
import { Reauthorization } from '@/server/pipeline';

/** Leaves nothing of a sign-in on the device. */
export const clearData = () => {
  Reauthorization.clearQueue();
  LocalStore.clearAll();
  PushNotificationService.getInstance().destroy();
};
