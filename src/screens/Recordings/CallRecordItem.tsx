/*
 * Draws one row of the recordings or of the voice messages: a wide area that plays the item, and a
 * share button laid over its right side. The parent holds the ids of the playing and the shared
 * item; the row compares them with its own blob_id to show the player icon or a spinner. The
 * screen decides whether a length or a transcript icon stands under the time.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { SoundButton } from '@/blocks/Player';
import { Pressable, Spinner, VeltoImage } from '@/components';
import { useFittingLine } from '@/components/hooks';
import { TImage } from '@/components/images';
import { markTextInclusion } from '@/components/search';
import { EFontWeight, EGeneralColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { AudioItem, CallRecording } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { IHistoryScreensNames } from '@/texts/enumIndex';

const { voiceMail } = texts.dashboard.settings;

export interface CallRecordItemProps {
  item: AudioItem & Pick<CallRecording, 'transcripts'>;
  /** Messages show their length and no transcript. */
  screen: IHistoryScreensNames;
  playingId?: string;
  /**
   * While it equals the row's blob_id a spinner replaces the button, so the same row can't be
   * shared twice at once.
   */
  sharedId?: string;
  /** Coloured where it occurs, but not in the row that plays. */
  searchText?: string;
  /**
   * Both callbacks receive the item, so the parent can give all rows the same two functions and
   * memo can skip rows whose props are unchanged.
   */
  onPlay: (item: AudioItem) => void;
  handleShare: (item: AudioItem) => void;
}

/** A recording or a voice message in its list. */
export const CallRecordItem = memo(function CallRecordItem(props: CallRecordItemProps) {
  const { item, screen, playingId, sharedId, searchText, onPlay, handleShare } = props;
  const { title, listSubTitle, time, blob_id, duration, transcripts } = item;
  const lineFit = useFittingLine();
  const isMessage = screen === IHistoryScreensNames.VoiceMailList;
  const isPlaying = playingId === blob_id;
  // Undefined sends both texts below to their plain branch, and the playing colour then covers the
  // whole title.
  const search = isPlaying ? undefined : searchText;
  // A message's subtitle goes through voiceMail.toNumber, but a running search marks the raw
  // listSubTitle instead. This value is therefore seen without a search, or in the row that plays.
  const plainSubTitle = isMessage && listSubTitle ? voiceMail.toNumber(listSubTitle) : listSubTitle;
  // The share button is a sibling of the Pressable, so pressing it doesn't play the item as well.
  // It reaches 48 points in from the right edge (4 + 44), and the margin of 36 with the padding of
  // 16 keeps 52 clear.
  return (
    <View style={styles.row}>
      <Pressable onPress={() => onPlay(item)} style={styles.main}>
        <View style={styles.icon}>{isPlaying && <VeltoImage name={TImage.ic_player} />}</View>
        <View style={styles.column}>
          <VeltoText numberOfLines={1} {...lineFit} style={[styles.title, isPlaying && styles.playing]}>
            {search && title ? markTextInclusion(title, search) : title}
          </VeltoText>
          <VeltoText numberOfLines={1} {...lineFit} style={styles.caption}>
            {search && listSubTitle ? markTextInclusion(listSubTitle, search) : plainSubTitle}
          </VeltoText>
        </View>
        <View style={[styles.side, isMessage && styles.besideShare]}>
          <VeltoText style={styles.caption}>{time}</VeltoText>
          {isMessage ? (
            <VeltoText style={styles.caption}>{voiceMail.seconds(duration)}</VeltoText>
          ) : (
            <View style={styles.transcript}>
              {transcripts?.names && <VeltoImage name={TImage.ic_call_transcripts} style={styles.small} />}
            </View>
          )}
        </View>
      </Pressable>
      <View style={[styles.share, isMessage && styles.middle]}>
        {sharedId === blob_id ? (
          <Spinner size="small" color={EGeneralColors.secondary} />
        ) : (
          <SoundButton icon={TImage.ic_share_call_record} iconSize={20} onPress={() => handleShare(item)} />
        )}
      </View>
    </View>
  );
});

/**
 * With a height of 43, a marginTop of -22 sets the share box from 22 above the middle to 21 below
 * it; -11 sets it from 11 above to 32 below.
 */
const styles = StyleSheet.create({
  row: { height: '100%' },
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  icon: { width: 50, paddingLeft: 10 },
  column: { flex: 1 },
  title: { ...textStyles.paragraph, fontWeight: EFontWeight.medium },
  playing: { color: EGeneralColors.primary },
  caption: { ...textStyles.caption, fontVariant: ['tabular-nums'] },
  side: { alignItems: 'flex-end', gap: 3, marginLeft: 8 },
  besideShare: { marginRight: 36 },
  transcript: { height: 20, marginRight: 36 },
  small: { width: 20, height: 20 },
  /**
   * Its icon is in line with the second line of a recording, and with the middle of a message: counted from the
   * middle, as larger texts get higher rows.
   */
  share: {
    position: 'absolute',
    top: '50%',
    right: 4,
    marginTop: -11,
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 43,
  },
  middle: { marginTop: -22 },
});
