import { PushNotificationService } from '@/navigation/PushNotificationService';
import { filePickers } from '@/platform/files/filePickers';
import { FileService } from '@/server/files';
import { Reauthorization } from '@/server/pipeline';
import { LocalStore } from '@/services/LocalStore';
import { TrackPlayer } from '@/services/player/TrackPlayer';

/** Leaves nothing of a sign-in on the device. */
export const clearData = () => {
  Reauthorization.clearQueue();
  LocalStore.clearAll();
  TrackPlayer.reset();
  filePickers.forgetAll();
  FileService.getInstance()
    .clear()
    .catch(() => undefined);
  PushNotificationService.getInstance().destroy();
};
