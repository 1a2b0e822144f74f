import { LocalStore } from '@/app/LocalStore';
import { PushNotificationService } from '@/navigation/PushNotificationService';
import { ErrorHandler, Reauthorization } from '@/server/pipeline';

/** Leaves nothing of a sign-in on the device. */
export const clearData = () => {
  Reauthorization.clearQueue();
  ErrorHandler.networkErrorsQueue.clear();
  LocalStore.clearAll();
  PushNotificationService.getInstance().destroy();
};
