/*
 * Plays the marked melody through the shared player and silences it for the choice of none.
 * TrackPlayerInstance.track remembers the id that was started here; comparing it with the player's
 * own track decides between resuming and fetching.
 */
import { useEffect, useRef } from 'react';
import { useSelector } from 'react-redux';
import { playFile, usePlayerState, useSetupPlayer } from '@/blocks/Player';
import { ToastService } from '@/components';
import { useChange, useHandler } from '@/components/hooks';
import { IFileType, TrackPlayerInstance } from '@/server/files';
import type { MelodyChoice } from '@/server/operations/models';
import { PlaybackState, TrackPlayer } from '@/services/player/TrackPlayer';
import { getProductId } from '@/store/selectorIndex';
import { isNoMelody } from './melodyChoice';

/** Lets a melody be heard when it is marked; after `delay`, so that marking one after the other fetches only the last. */
export function useMelodyPreview(delay: number) {
  const productId = useSelector(getProductId);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const playback = usePlayerState((state) => state.playback);
  useSetupPlayer();

  useChange(playback, () => {
    const isMine = TrackPlayer.getTrack()?.id === TrackPlayerInstance.track;
    if (isMine && playback === PlaybackState.Error) ToastService.getInstance().showError();
  });

  const play = async (melody: MelodyChoice) => {
    const { id, name = '' } = melody;
    if (id === null || isNoMelody(melody)) {
      TrackPlayer.reset();
      TrackPlayerInstance.clearTrack();
      return;
    }
    const { position, duration } = TrackPlayer.getState();
    // Both ids must match, since the player may meanwhile hold another track.
    const isLoaded = TrackPlayerInstance.track === id && TrackPlayer.getTrack()?.id === id;
    if (isLoaded && playback !== PlaybackState.Error) {
      // A melody heard to its end starts over: position 30 of duration 30 seeks to 0. A duration
      // of 0 skips this.
      if (duration && position >= duration) TrackPlayer.seekTo(0);
      TrackPlayer.play();
      return;
    }
    TrackPlayerInstance.clearTrack();
    const request = { fileId: id, fileType: IFileType.melody, productId };
    // The id is recorded only after playFile has succeeded.
    if (await playFile(request, { id, title: name, artist: '' })) TrackPlayerInstance.track = id;
  };

  useEffect(
    () => () => {
      // The timer goes first, or a waiting melody would start after the screen is gone.
      clearTimeout(timer.current);
      TrackPlayer.reset();
      TrackPlayerInstance.clearTrack();
      TrackPlayerInstance.clearTrackRequest();
      TrackPlayerInstance.trackRequests.clear();
    },
    [],
  );

  return useHandler((melody: MelodyChoice) => {
    clearTimeout(timer.current);
    // With a delay of 0 the melody plays within the press itself, without a timer.
    if (delay) timer.current = setTimeout(() => play(melody), delay);
    else play(melody);
  });
}
