/*
 * Connects a recording's play button, slider and share button to the one TrackPlayer that all bars
 * share. A press fetches and starts the recording, and after that its id goes to the owner, which
 * makes this bar the current one. Only a bar that is both loaded in the player and current at the
 * owner shows progress and controls playback. At the end of the recording, or when the bar
 * unmounts while the player is still its own, the player is reset and the owner's id cleared.
 * Sharing runs beside this with its own busy state.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Slider, Spinner, ToastService } from '@/components';
import { useChange, useHandler } from '@/components/hooks';
import { TImage } from '@/components/images';
import { EGeneralColors } from '@/components/theme';
import { IFileType } from '@/server/files';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp } from '@/services/analytics/events';
import { PlaybackState, TrackPlayer } from '@/services/player/TrackPlayer';
import texts from '@/texts/catalogue';
import { getFormattedSecMin } from '@/texts/format';
import { PLAYED_PART } from '@/texts/spoken';
import { SoundButton } from './SoundButton';
import { playFile, ShareOutcome, shareSound } from './sounds';
import { usePlayerState, useSetupPlayer } from './useTrackPlayer';

type RecordId = string | number;

export interface PlayerBarViewProps {
  /** The recording's id, `call_record_blob_id` of a call's leg. */
  name: RecordId;
  /** The recording whose bar is current; its owner keeps one for all of its bars. */
  currentTrackID: RecordId | null;
  /**
   * Gets the id once playback has started, and null when this bar stops it.
   */
  handleSetTrackID: (id: RecordId | null) => void;
  productId?: string;
}

/**
 * Plays one recording in a line: 44 high, its buttons reach 10 beyond the sides.
 *
 *     const [currentTrackID, setCurrentTrackID] = useState<string | number | null>(null);
 *
 *     <TrackPlayerView
 *       name={leg.call_record_blob_id}
 *       currentTrackID={currentTrackID}
 *       handleSetTrackID={setCurrentTrackID}
 *       productId={productId}
 *     />
 */
export function PlayerBarView({ name, currentTrackID, handleSetTrackID, productId }: PlayerBarViewProps) {
  // The player's queue is matched by string, while the owner's id is compared with name as it
  // came: the owner has to keep the same type, since 7 and '7' would not match.
  const id = String(name);
  const [isSharing, setIsSharing] = useState(false);
  // Somebody else may have taken the player without telling the owner of the bars.
  const isLoaded = usePlayerState(({ queue, index }) => queue[index]?.id === id);
  const isCurrent = isLoaded && currentTrackID === name;
  // A bar that isn't current gets fixed values here and below, so another recording's progress
  // never shows in it.
  const playback = usePlayerState((state) => (isCurrent ? state.playback : PlaybackState.None));
  const position = usePlayerState((state) => (isCurrent ? state.position : 0));
  const duration = usePlayerState((state) => (isCurrent ? state.duration : 0));
  // Buffering counts as playing: the button shows pause, and a press pauses.
  const isPlaying = playback === PlaybackState.Playing || playback === PlaybackState.Buffering;
  const request = { fileId: name, fileType: IFileType.callRecord, productId };
  useSetupPlayer();

  const stop = useHandler(() => {
    TrackPlayer.reset();
    handleSetTrackID(null);
  });

  /** Nobody else has taken the player since this bar did, also while its recording is still being fetched. */
  const isMine = useRef((): boolean => false);
  // On unmount the player is reset only if this bar still holds it; otherwise that would silence a
  // recording started elsewhere. Before the first press isMine returns false, so a bar never used
  // leaves the player alone.
  useEffect(
    () => () => {
      if (isMine.current()) stop();
    },
    [stop],
  );

  // The length has to be known: with both values still 0, the comparison alone would count as the
  // end.
  const hasEnded = duration > 0 && position >= duration;
  useEffect(() => {
    if (hasEnded) stop();
  }, [hasEnded, stop]);

  useChange(playback, () => {
    if (playback === PlaybackState.Error) ToastService.getInstance().showError();
  });

  // On the current bar a press toggles between pause and play. On another it starts its recording,
  // and the turn is taken before the await, so that isMine already holds during the fetch. If
  // playFile gives a falsy result, the owner's id stays as it was.
  const press = async () => {
    if (isCurrent) return isPlaying ? TrackPlayer.pause() : TrackPlayer.play();
    const track = { id, title: texts.historyDetail.callRecord, artist: '' };
    const playing = playFile(request, track);
    isMine.current = TrackPlayer.takeTurn();
    if (await playing) handleSetTrackID(name);
  };

  // The busy state ends through the callback given to shareSound, not when the outcome arrives. A
  // failed outcome reports no event; others do, with success true for a recording that was shared.
  const share = async () => {
    setIsSharing(true);
    const outcome = await shareSound(request, id, () => setIsSharing(false));
    if (outcome === ShareOutcome.failed) return;
    AnalyticsService.reportEvent(TEvent.History_Share_Record, {
      [TEventProp.success]: outcome === ShareOutcome.shared,
    });
  };

  // The slider works in whole percent: position 30 of 120 gives 25, and dragging to 25 seeks to
  // 30. With nothing loaded 0 / 0 is NaN, which becomes 0.
  return (
    <View style={[styles.bar, isSharing && styles.busy]}>
      <SoundButton
        icon={isPlaying ? TImage.ic_pause : TImage.ic_play}
        disabled={isSharing}
        onPress={press}
        style={styles.play}
      />
      <Slider
        key={id}
        label={PLAYED_PART}
        thumbSize={12}
        keyStep={5}
        disabled={!isCurrent}
        value={Math.trunc((position / duration) * 100) || 0}
        valueText={getFormattedSecMin(position)}
        onChange={(percent) => TrackPlayer.seekTo(Math.trunc((duration * percent) / 100))}
        style={styles.slider}
      />
      {isSharing ? (
        <View style={styles.share}>
          <Spinner color={EGeneralColors.primary} />
        </View>
      ) : (
        <SoundButton icon={TImage.ic_share_call_record} onPress={share} style={styles.share} />
      )}
    </View>
  );
}

/**
 * The spinner sits in the same 44 wide box as the share button it replaces, so the slider keeps
 * its width while sharing.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', height: 44 },
  busy: { opacity: 0.7 },
  play: { marginLeft: -10 },
  slider: { flex: 1, marginLeft: 6, marginRight: 11 },
  share: { justifyContent: 'center', width: 44, height: 44, marginRight: -10 },
});
