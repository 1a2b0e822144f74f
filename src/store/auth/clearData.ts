import { PushNotificationService } from '@/navigation/PushNotificationService';
import { filePickers } from '@/platform/files/filePickers';
import { FileService } from '@/server/files';
import { Reauthorization } from '@/server/pipeline';
import { LocalStore } from '@/services/LocalStore';
import { TrackPlayer } from '@/services/player/TrackPlayer';

/** What others could read, hear or be told on this device. */
export const forgetUser = () => {
  LocalStore.clearAll();
  TrackPlayer.reset();
  FileService.getInstance()
    .clear()
    .catch(() => undefined);
  PushNotificationService.getInstance().destroy();
};

/** Leaves nothing of a sign-in on the device. */
export const clearData = () => {
  Reauthorization.clearQueue();
  filePickers.forgetAll();
  forgetUser();
};
