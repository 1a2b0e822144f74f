import { ToastService } from '@/components';
import { shareFile } from '@/platform/files/shareFile';
import { type FileRequest, FileService } from '@/server/files';
import { type Track, TrackPlayer } from '@/services/player/TrackPlayer';

const getFile = async (request: FileRequest) => {
  try {
    return await FileService.getInstance().getFile(request);
  } catch {
    ToastService.getInstance().showError();
    return null;
  }
};

/**
 * Plays a sound from its kept file, fetched before when needed. True when it plays; false when it failed, which the
 * user is told, or when something else was started or the player reset meanwhile.
 */
export async function playFile(request: FileRequest, track: Omit<Track, 'url'>): Promise<boolean> {
  TrackPlayer.reset();
  const isMine = TrackPlayer.takeTurn();
  const file = await getFile(request);
  if (!file || !isMine()) return false;
  TrackPlayer.add({ ...track, url: file.path });
  TrackPlayer.play();
  return true;
}

export enum ShareOutcome {
  shared = 'shared',
  /** The share sheet failed. */
  refused = 'refused',
  /** Another download has taken the place of this one. */
  dropped = 'dropped',
  /** No file came, and the user was told. */
  failed = 'failed',
}

/** Opens the share sheet with a sound; a browser saves it. */
export async function shareSound(
  request: FileRequest,
  title: string,
  onFetched?: () => void,
): Promise<ShareOutcome> {
  const file = await getFile(request);
  onFetched?.();
  if (file === null) return ShareOutcome.failed;
  if (!file) return ShareOutcome.dropped;
  try {
    await shareFile({ path: file.path, type: 'audio/mpeg', title, name: `${title}.mp3` });
    return ShareOutcome.shared;
  } catch {
    return ShareOutcome.refused;
  }
}
