/*
 * Shows the playing record as a single row with a thin progress line above it. Pressing the title
 * calls onOpen; the transcript and play buttons lie beside that area, so pressing them doesn't
 * open the player. Only the progress line listens to the position, and the rest depends on the
 * props.
 */
import { StyleSheet, View } from 'react-native';
import { SoundButton, usePlayerState } from '@/blocks/Player';
import { Pressable } from '@/components';
import { TImage } from '@/components/images';
import { EGeneralColors, ETextColors, StylesHelper } from '@/components/theme';
import { ETextCategory, VeltoText } from '@/components/VeltoText';
import { ownColors } from '@/platform/drawing/ownColors';
import { Device } from '@/services/Device';
import { MINI_HEIGHT } from './heights';
import { TranscriptsIcon } from './TranscriptsIcon';
import type { PlayerProps } from './types';

/** The part that has been heard; it alone is drawn again as the sound goes on. */
function PlayedLine() {
  // The selector returns the finished width, so the component depends on that one value and not on
  // position and duration separately.
  const width = usePlayerState(({ position, duration }) =>
    StylesHelper.progressPlayerBar(position, duration),
  );
  return (
    <View style={styles.line}>
      <View style={[styles.played, { width }]} />
    </View>
  );
}

/** One line under the list. */
export function MiniPlayer({ onOpen, ...props }: PlayerProps & { onOpen: () => void }) {
  const { record, controls } = props;
  // One button serves both: while the sound plays it shows the pause icon and calls onPause,
  // otherwise the play icon and onPlay.
  const { isPlaying, onPlay, onPause } = controls;
  return (
    <View style={styles.player}>
      <PlayedLine />
      <View style={styles.row}>
        <Pressable onPress={onOpen} style={styles.title}>
          <VeltoText
            category={Device.isSE ? ETextCategory.headline : ETextCategory.title}
            numberOfLines={1}
            style={styles.text}
          >
            {/* A caller who hides his number has no title. */}
            {record.title || record.listSubTitle}
          </VeltoText>
        </Pressable>
        <TranscriptsIcon {...props} />
        <SoundButton
          icon={isPlaying ? TImage.ic_pause : TImage.ic_play}
          iconSize={32}
          onPress={isPlaying ? onPause : onPlay}
        />
      </View>
    </View>
  );
}

/**
 * The line takes 3 of MINI_HEIGHT and the row fills the rest through flex, so a thicker line makes
 * the row lower and leaves the whole height as it is.
 */
const styles = StyleSheet.create({
  player: { height: MINI_HEIGHT },
  line: { ...ownColors, height: 3, backgroundColor: EGeneralColors.secondary },
  played: { height: 3, backgroundColor: EGeneralColors.primary },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: 16, paddingRight: 10 },
  title: { flex: 1, justifyContent: 'center', minHeight: 44 },
  text: { color: ETextColors.dark },
});
