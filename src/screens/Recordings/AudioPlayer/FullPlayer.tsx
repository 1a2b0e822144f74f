/*
 * Lays out the opened player: title and details, transcript, play button, seek bar and a row of
 * further buttons. The record and the controls come from outside, while position and duration are
 * read from the player state inside Progress. Sliding changes only the time shown; the sound moves
 * when the slider reports its final value through onSeek.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SoundButton, usePlayerState } from '@/blocks/Player';
import { Slider } from '@/components';
import { TImage } from '@/components/images';
import { ETextColors, textStyles } from '@/components/theme';
import { ETextCategory, VeltoText } from '@/components/VeltoText';
import { getFormattedSecMin } from '@/texts/format';
import { PLAYED_PART } from '@/texts/spoken';
import { ShareIcon } from './ShareIcon';
import { Transcripts } from './Transcripts';
import { TranscriptsIcon } from './TranscriptsIcon';
import type { PlayerProps } from './types';

/** Times and seek bar: what changes as the sound goes on. */
function Progress({ onSeek }: { onSeek: (seconds: number) => void }) {
  // Read here and not in FullPlayer, so that the title, the transcript and the buttons aren't
  // drawn again with every step of the sound.
  const position = usePlayerState((state) => state.position);
  // While this is 0 the slider is disabled, and its maximum is raised to 1 so that its range is
  // never empty.
  const duration = usePlayerState((state) => state.duration);
  // Set only while the user slides. With the sound at 40 seconds and the thumb at 0, the caption
  // shows 0, because ?? lets a zero through and falls back to the position only on undefined.
  const [sought, setSought] = useState<number>();
  const shown = getFormattedSecMin(sought ?? position);
  return (
    <>
      <View style={styles.times}>
        <VeltoText style={styles.caption}>{shown}</VeltoText>
        <VeltoText style={styles.caption}>{getFormattedSecMin(duration)}</VeltoText>
      </View>
      <Slider
        label={PLAYED_PART}
        thumbSize={12}
        keyStep={5}
        value={position}
        maximum={Math.max(duration, 1)}
        valueText={shown}
        disabled={duration === 0}
        onSlide={setSought}
        onChange={(seconds) => {
          // Lets the caption follow the sound again. The player gets whole seconds: 12.7 becomes
          // 12.
          setSought(undefined);
          onSeek(Math.trunc(seconds));
        }}
        style={styles.slider}
      />
    </>
  );
}

interface FullPlayerProps extends PlayerProps {
  isTranscriptOpen: boolean;
  panelHeight: number;
  onOffer: () => void;
}

/**
 * What isn't named here stays in props and goes on to the transcript button as a whole.
 */
export function FullPlayer({ isTranscriptOpen, panelHeight, onOffer, ...props }: FullPlayerProps) {
  const { record, controls, isAvailable } = props;
  // isPlaying and isRegularRate choose both the icon and the handler of their buttons; the two
  // choices must change together, or a button would do the opposite of what it shows.
  const { isPlaying, isRegularRate, onPlay, onPause, onDoubleRate, onRegularRate, setPosition } = controls;
  return (
    <>
      <VeltoText category={ETextCategory.title} numberOfLines={1} style={styles.title}>
        {record.title}
      </VeltoText>
      <VeltoText numberOfLines={1} style={[styles.caption, styles.subTitle]}>
        {record.standardSubTitle}
      </VeltoText>
      <VeltoText numberOfLines={1} style={styles.caption}>
        {`${record.playerDateFormatted} ${record.sizeFormatted}`}
      </VeltoText>
      <Transcripts
        phrases={record.transcripts?.phrases ?? []}
        isOpen={isTranscriptOpen}
        isAvailable={isAvailable}
        height={panelHeight}
        onOffer={onOffer}
      />
      <SoundButton
        icon={isPlaying ? TImage.ic_player_pause : TImage.ic_player_play}
        onPress={isPlaying ? onPause : onPlay}
        style={styles.play}
      />
      <Progress onSeek={setPosition} />
      <View style={styles.buttons}>
        <TranscriptsIcon {...props} />
        <SoundButton
          icon={isRegularRate ? TImage.ic_player_double_speed : TImage.ic_player_double_speed_active}
          onPress={isRegularRate ? onDoubleRate : onRegularRate}
        />
        <ShareIcon record={record} />
      </View>
    </>
  );
}

/**
 * Tabular digits are equally wide, which keeps the running time from shifting as it counts.
 */
const styles = StyleSheet.create({
  title: { marginHorizontal: 16, textAlign: 'center', color: ETextColors.dark },
  subTitle: { marginTop: 2 },
  caption: { ...textStyles.note, marginHorizontal: 16, textAlign: 'center', fontVariant: ['tabular-nums'] },
  play: { alignSelf: 'center', marginTop: 14 },
  times: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 18 },
  slider: { marginTop: -6, marginHorizontal: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 4, paddingHorizontal: 6 },
});
