import { useEffect, useState, useSyncExternalStore } from 'react';
import { useHandler } from '@/components/hooks';
import type { CallRecording } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp } from '@/services/analytics/events';
import { PlaybackState, type PlayerState, TrackPlayer } from '@/services/player/TrackPlayer';

/** Follows one thing of the player; the component is drawn again only when that changes. */
export const usePlayerState = <T>(select: (state: PlayerState) => T): T =>
  useSyncExternalStore(TrackPlayer.subscribe, () => select(TrackPlayer.getState()));

/** False when the device gives no player. */
export const SetupService = (): Promise<boolean> =>
  TrackPlayer.setUp().then(
    () => true,
    () => false,
  );

/** Whether the player can be used. */
export function useSetupPlayer() {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    SetupService().then(setIsReady);
  }, []);
  return isReady;
}

const REGULAR_RATE = 1;
const DOUBLE_RATE = 2;

/** The buttons of a player. `screen` is the name under which the analytics counts what is played. */
export function usePlayerControls(screen?: string) {
  const playerReady = useSetupPlayer();
  const playbackState = usePlayerState(({ playback }) => playback);
  const [rate, setRate] = useState(REGULAR_RATE);

  const changeRate = (next: number) => {
    TrackPlayer.setRate(next);
    setRate(next);
  };
  const skip = (move: () => void) => {
    const isPlaying = playbackState === PlaybackState.Playing;
    move();
    if (!isPlaying) TrackPlayer.pause();
  };

  return {
    playerReady,
    playbackState,
    isPlaying: playbackState === PlaybackState.Playing,
    isStopped: playbackState === PlaybackState.Paused || playbackState === PlaybackState.Ready,
    isLoadingState: playbackState === PlaybackState.Buffering,
    isRegularRate: rate === REGULAR_RATE,
    onPlay: useHandler(() => {
      AnalyticsService.reportEvent(TEvent.File_Play, { [TEventProp.screen]: screen });
      const { queue, index, position, duration } = TrackPlayer.getState();
      // What was heard to its end starts anew.
      if (index === queue.length - 1 && position > duration - 1) TrackPlayer.seekTo(0);
      TrackPlayer.play();
    }),
    onPause: TrackPlayer.pause,
    onNext: useHandler(() => skip(TrackPlayer.skipToNext)),
    onPrevious: useHandler(() => skip(TrackPlayer.skipToPrevious)),
    onDoubleRate: useHandler(() => changeRate(DOUBLE_RATE)),
    onRegularRate: useHandler(() => changeRate(REGULAR_RATE)),
    setPosition: TrackPlayer.seekTo,
  };
}

export const useCurrentTrack = () => usePlayerState(({ queue, index }) => queue[index]);

/** Its place among these recordings; -1 when it is none of them. */
export function useCurrentCallRecordTrackPosition(records?: readonly CallRecording[]) {
  const track = useCurrentTrack();
  return track && records?.findIndex(({ record_id }) => record_id === track.id);
}

/** Which of these recordings the player has. */
export function useCurrentCallRecordTrack(records?: readonly CallRecording[]) {
  const position = useCurrentCallRecordTrackPosition(records);
  return position === undefined ? undefined : records?.[position];
}
