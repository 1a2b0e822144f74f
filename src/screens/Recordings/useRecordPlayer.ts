/*
 * Keeps the record chosen in a list beside the state of the shared player, and derives from both
 * what the list shows as playing. play replaces the player's queue with one record, and the queue
 * then decides whether that record still counts as current. share lets one request run at a time
 * and hands its outcome to the caller's callback.
 */
import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { type ShareOutcome, shareSound, usePlayerState } from '@/blocks/Player';
import { ToastService } from '@/components';
import { useChange, useHandler } from '@/components/hooks';
import { IFileType } from '@/server/files';
import type { AudioItem } from '@/server/operations/models';
import { PlaybackState, TrackPlayer } from '@/services/player/TrackPlayer';
import { getAuthToken, getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';

/** Plays the records of a list, one at a time, and shares them. */
export function useRecordPlayer<Item extends AudioItem>(onShared: (outcome: ShareOutcome) => void) {
  const { getState } = useStore<RootState>();
  const [chosen, setChosen] = useState<Item>();
  const [sharedId, setSharedId] = useState<string>();
  // A ref, not state: two taps before the next render would both read the old state, while the ref
  // is already true for the second.
  const isSharing = useRef(false);
  // Whoever takes the player, another page of the list included, takes it from this record.
  const isLoaded = usePlayerState(({ queue, index }) => queue[index]?.id === chosen?.record_id);
  // With nothing chosen and an empty queue both ids are undefined and compare equal, yet current
  // is still undefined because chosen is.
  const current = isLoaded ? chosen : undefined;
  const playback = usePlayerState((state) => state.playback);

  useChange(playback, () => {
    if (current && playback === PlaybackState.Error) {
      ToastService.getInstance().showError();
    }
  });

  const play = useHandler((item: Item) => {
    setChosen(item);
    TrackPlayer.reset();
    TrackPlayer.add({
      id: item.record_id,
      url: item.recordUrl,
      title: item.mediaTitle,
      artist: item.remoteSubTitle,
      // A function, so the token is read from the store when the headers are asked for and not
      // when the record is queued.
      getHeaders: () => ({ 'X-AUTH-TOKEN': getAuthToken(getState()) ?? '' }),
    });
    TrackPlayer.play();
  });

  const share = useHandler(async (item: Item) => {
    if (isSharing.current) return;
    isSharing.current = true;
    setSharedId(item.blob_id);
    const request = {
      fileId: item.blob_id,
      fileType: IFileType.callRecord,
      productId: getProductId(getState()),
    };
    const outcome = await shareSound(request, item.mediaTitle, () => {
      isSharing.current = false;
      setSharedId(undefined);
    });
    onShared(outcome);
  });

  return {
    current,
    isBuffering: Boolean(current) && playback === PlaybackState.Buffering,
    play,
    share,
    sharedId,
  };
}
